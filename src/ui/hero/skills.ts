/*
 * Shows the hero's active or passive skills as cards and lets silver raise them. For each skill a
 * card gets either a button with its price or a short reason why there is none. A press goes to
 * the rules through `raised`, which tells the outcome and, on success, reopens the hero centre, so
 * cards are built anew and not updated in place. The chosen tab is kept in `UI._skillSub` to
 * outlive that rebuild.
 */
import { fmt, round } from '../../core'
import { DATA } from '../../data'
import type { SkillDefinition } from '../../data/skills/skill'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { Outcome } from '../../rules/outcome'
import type { PlayerRecord } from '../../rules/records'
import { button, h, heading } from '../parts/elements'
import { skillIcon } from '../parts/icon'
import { row } from '../parts/row'
import { tabs } from '../parts/tabs'
import { type Refusals, tell } from '../parts/tell'
import { UI } from '../ui'
import './skills.css'

const PAGES = [
  { id: 'active', label: '主动技能' },
  { id: 'passive', label: '被动技能' },
] as const

/** What each level adds, in per cent. */
const SECT_STEP = round(100 * E.SKILL_GROW)
const PASSIVE_STEP = round(100 * E.HERO_PASSIVE_STEP)

/** The hero's skills, which silver raises. The tabs stand above what scrolls, where there is a place for them. */
export function buildSkillView(stage: HTMLElement, subHead: HTMLElement | null = null): void {
  const { player } = YT.Game
  if (!player) return
  const current = UI._skillSub === 'passive' ? 'passive' : 'active'
  const turn = (to: typeof current) => {
    // The tab has to be stored before the reopening, since the new build reads it from there.
    UI._skillSub = to
    UI.openHeroCenter('skill')
  }
  const strip = tabs(PAGES, current, turn, { again: false })
  ;(subHead ?? stage).append(strip)
  if (current === 'passive') buildPassiveView(stage, player)
  else buildActiveView(stage, player)
}

export function buildActiveView(stage: HTMLElement, player: PlayerRecord): void {
  const { name, desc, skills } = DATA.sect(player.sect)
  stage.append(
    h('div', { class: 'sect-banner' }, [heading(name), h('div', { text: desc })]),
    tip(`技能可消耗银两养成：每升 1 级威力 +${SECT_STEP}%，等级上限=角色等级。`),
    ...known(skills).map((skill) => sectSkill(player, skill)),
  )
}

function sectSkill(player: PlayerRecord, skill: SkillDefinition): HTMLElement {
  // Three levels meet here: `lv` is how far the skill has been raised, `skill.lv` the hero's level
  // that unlocks it, and `player.lv` both the measure for unlocking and the cap for raising.
  const lv = E.skillLv(player, skill)
  const isLocked = player.lv < skill.lv
  const mana = skill.cost > 0 ? `${skill.cost} MP` : '无消耗'
  // Without an action the card is drawn as disabled; the facts name the level to reach.
  if (isLocked) return card(skill, [mana, `${skill.lv} 级解锁`], `升至 ${skill.lv} 级后可修炼`)
  const facts = [mana, `Lv.${lv}/${player.lv}`]
  // Asked without a level, `gainsByLevel` tells whether levels matter to this skill at all; asked
  // with one, whether they still do from there on. Both come before the price, so silver isn't
  // asked for a level that would change nothing.
  if (!E.gainsByLevel(skill)) return card(skill, facts, '一学即精，技能等级不影响效果', end('无需升级'))
  if (!E.gainsByLevel(skill, lv)) return card(skill, facts, '已能让队友满血复活，再升级也不会更强', end('无需升级'))
  const refusals = { max: '已达当前等级上限', other: '银两不足' }
  const raise = () => raised(E.upSectSkill(player, skill.id), (to) => `${skill.name} 升至 Lv.${to}`, refusals)
  const action = lv < player.lv ? raising(player, skill, E.skillUpCost(lv), raise) : end('★ 已达上限')
  // Level 1 is the base and adds nothing. With a step of 5, level 4 reads 5 * (4 - 1) = 15%.
  return card(skill, facts, `当前威力加成 +${SECT_STEP * (lv - 1)}%`, action)
}

/**
 * The hint describes the required hero level as the gate of level 1 times N. That wording holds
 * only as long as `E.heroPassiveGate` grows in proportion to the level.
 */
export function buildPassiveView(stage: HTMLElement, player: PlayerRecord): void {
  stage.append(
    tip(
      `被动技能常驻生效，无需施放：初始 1 级为基准，每升 1 级对应属性 +${PASSIVE_STEP}%，上限 ${E.HERO_PASSIVE_MAX} 级；升到第 N 级需角色等级 ≥ ${E.heroPassiveGate(1)}×N（${E.heroPassiveGate(E.HERO_PASSIVE_MAX)} 级封顶）。6 级起耗银巨大，是后期积攒银两的好去处。`,
    ),
    ...known(DATA.HERO_PASSIVES).map((skill) => passiveSkill(player, skill)),
  )
}

function passiveSkill(player: PlayerRecord, skill: SkillDefinition): HTMLElement {
  // One that was never learnt begins below the first level, as it does for the rules.
  const lv = player.skills?.[skill.id] || 0
  const isLast = lv >= E.HERO_PASSIVE_MAX
  // Levels 0 and 1 both give +0%; without the lower bound an unlearnt skill would show a negative
  // bonus. With a step of 2, level 3 gives +4%.
  const gain = (at: number) => `+${PASSIVE_STEP * Math.max(0, at - 1)}%`
  const refusals: Refusals = { level: ({ need }) => `需角色等级 ${need} 级`, other: '银两不足' }
  const raise = () =>
    raised(E.upHeroPassive(player, skill.id), (to) => `${skill.name} 升至 Lv.${to}（${gain(to)}）`, refusals)
  // The gate belongs to the level to be reached, not to the present one.
  const gate = E.heroPassiveGate(lv + 1)
  // The button is the default, and two cases replace it. The last level is tested before the gate,
  // because no further level is left to wait for.
  let action = raising(player, skill, E.heroPassiveCost(lv), raise)
  if (isLast) action = end('★ 已满级')
  else if (player.lv < gate) action = end(`${gate} 级可升`)
  const gains = isLast ? `当前加成 ${gain(lv)}` : `当前加成 ${gain(lv)}，下一级 ${gain(lv + 1)}`
  return card(skill, [`Lv.${lv}/${E.HERO_PASSIVE_MAX}`], gains, action)
}

/**
 * Ids without a definition are dropped, so the card builders can rely on a complete skill.
 */
function known(ids: readonly string[]): SkillDefinition[] {
  return ids.flatMap((id) => DATA.SKILLS[id] ?? [])
}

function tip(text: string): HTMLElement {
  return h('p', { class: 'note skill-tip', text })
}

/** A skill that can't be raised yet has no action. */
function card({ id, name, desc }: SkillDefinition, facts: string[], gain: string, action?: HTMLElement): HTMLElement {
  return row({
    icon: skillIcon(id, 52),
    name: [h('b', { text: name }), ...facts.map((text) => h('span', { class: 'skill-fact', text }))],
    text: [h('div', { text: desc }), h('div', { class: 'skill-gain', text: gain })],
    actions: action ? [action] : [],
    style: action ? 'skill-card' : 'skill-card disabled',
  })
}

/** The button that raises a skill, over its price. */
function raising({ money }: PlayerRecord, skill: SkillDefinition, cost: number, raise: () => void): HTMLElement {
  // Too little silver changes just the button's style. A press still reaches the rules, and their
  // refusal tells the player why.
  return h('div', { class: 'skill-action' }, [
    button(money >= cost ? 'btn primary' : 'btn', '升 级', raise, '', ['raise', skill]),
    h('div', { text: `${fmt(cost)} 银两` }),
  ])
}

function end(text: string): HTMLElement {
  return h('div', { class: 'skill-action', text })
}

/**
 * A refusal leaves the page as it stands. After a success the page must be rebuilt, because
 * levels, prices and the buttons' handlers were fixed when the cards were made.
 */
function raised(outcome: Outcome<{ lv: number }>, success: (lv: number) => string, refusals: Refusals): void {
  if (!tell(outcome, ({ lv }) => success(lv), 'learn', refusals)) return
  UI.updateHUD()
  UI.openHeroCenter('skill')
}
