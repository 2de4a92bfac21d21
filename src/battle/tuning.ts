/** The numbers of the battle's rules. */
// biome-ignore format: a table
export const BAL = {
  /** The chance to hit stays between these. */
  hitMin: 0.55, hitMax: 0.99,
  critMul: 1.65,
  /** Each further strike of a skill has this share of the one before. */
  hitFade: 0.82,
  /** Random factors of ordinary and of fixed damage, and of healing. */
  dmgRandMin: 0.92,   dmgRandMax: 1.08,
  fixedRandMin: 0.95, fixedRandMax: 1.05,
  healRandMin: 0.95,  healRandMax: 1.08,
  /** From so many levels of difference, the stronger presses the weaker. */
  pressLv: 10, pressUp: 1.12, pressDown: 0.9,
  guardMul: 0.5,
  counterMul: 0.6,
  /** Chance of a seal: its base, per level and per point of spirit above the target, its limits, and what lowers it. */
  sealBase: 0.62, sealLv: 0.012, sealSpr: 0.0012, sealMin: 0.12, sealMax: 0.92, sealBoss: 0.4, sealDup: 0.5,
  poisonOdds: 0.82,
  /** Chance to flee: its base, per point of speed, per earlier try, and its limits. */
  fleeBase: 0.45, fleeSpd: 0.012, fleeTry: 0.18, fleeMin: 0.15, fleeMax: 0.95,
  /** Chance to catch: by health, level and difference of levels, and its limits. */
  capHp: 0.72, capLv: 0.006, capLvDiff: 0.012, capMin: 0.04, capMax: 0.95,
  /** Below this share of health a boss gathers power, once in so many rounds, for a blow this much stronger. */
  bossChargeGate: 0.5, bossChargeCd: 4, chargeMul: 2,
  elemAdv: 0.30, elemDis: 0.15,
}
