import type { Growth, MonsterDefinition } from '../../data/monsters/monster'
import type { Attributes } from '../../data/words'
import { K } from '../stats'

/** The attributes that give a species its figures at its own level, not rounded and without a floor. */
export function attributesOf({ lv, hp, spr, atk, def, spd }: MonsterDefinition): Attributes {
  return {
    con: (hp - K.hpBase - K.hpLv * lv) / K.hpCon,
    mag: (spr - K.sprBase - K.sprLv * lv) / K.sprMag,
    str: (atk - K.atkBase - K.atkLv * lv) / K.atkStr,
    end: (def - K.defBase - K.defLv * lv) / K.defEnd,
    agi: (spd - K.spdBase - K.spdLv * lv) / K.spdAgi,
  }
}

/** What a level adds to the attributes: only the growth beyond what the level itself gives. */
export function growthDelta({ hp, spr, atk, def, spd }: Growth): Attributes {
  return {
    con: Math.max(0, hp - K.hpLv) / K.hpCon,
    mag: Math.max(0, spr - K.sprLv) / K.sprMag,
    str: Math.max(0, atk - K.atkLv) / K.atkStr,
    end: Math.max(0, def - K.defLv) / K.defEnd,
    agi: Math.max(0, spd - K.spdLv) / K.spdAgi,
  }
}
