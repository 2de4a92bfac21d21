/*
 * Follows the bubble that offers better equipment or points to spend. The rules change the hero,
 * the bubble shows an offer a moment later, and offered reads it. In battle offers are held back
 * until Game.setState returns to the world, so the order of gains and changes of state decides
 * what is seen. A last test sends an event for a talk.
 */
import { expect, test, vi } from 'vitest'
import { emit } from '../../src/core'
import type { DynamicNpc } from '../../src/data/people/person'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { piece } from '../rules/characters'
import { buildScreens, play, texts } from './playing'

buildScreens()

/** What the bubble offers; nothing while it is hidden. */
function offered(): string[] {
  // The bubble doesn't follow at once, so the clock is moved on before reading.
  vi.advanceTimersByTime(30)
  return texts('#gain-bubble.on > *')
}
const tapBubble = () => document.getElementById('gain-bubble')?.click()

test('a better piece is offered once, and a tap puts it on', () => {
  const p = play({ lv: 20 })
  E.bagAdd(p, 'w_fan_2')
  E.bagAdd(p, 'w_blade_7')
  expect(offered(), 'of another sect, or of a higher level').toEqual([])

  E.bagAdd(p, 'w_blade_1')
  const score = Math.round(E.equipScoreOf('w_blade_1'))
  expect(offered()).toEqual(['获得更强的武器', `玄铁刀（评分 ${score}）`, '一键装备 ▸'])
  expect(texts('.smb-line')[0]).toBe('获得更强的武器：玄铁刀')
  tapBubble()
  expect([E.eqInst(p, 'weapon')?.id, texts('.toast').at(-1), offered()]).toEqual(['w_blade_1', '一键装备：玄铁刀', []])

  const again = E.eqInst(p, 'weapon')
  E.unequip(p, 'weapon')
  // Puts the very same piece back into the bag after it was taken off; that is no gain to tell of.
  E.bagAddInst(p, again)
  expect(offered(), 'the same piece').toEqual([])
  // Wears the blade again, so the second one has an equal score and isn't better.
  E.equipBestAll(p)
  E.bagAdd(p, 'w_blade_1')
  expect(offered(), 'an equal piece').toEqual([])
})

test('what a battle brings is offered afterwards: points first, equipment at the next return', () => {
  const p = play({ lv: 10 })
  Game.setState('battle')
  E.bagAdd(p, 'h_0')
  E.bagAdd(p, 'b_0')
  // Exactly the experience that level 10 needs. The toast tells of level 11 during the battle,
  // while the bubble waits.
  E.gainExp(p, E.expNeed(10))
  expect([offered(), texts('.toast').at(-1)]).toEqual([[], '阿岚 升到 11 级！'])
  Game.setState('world')
  expect(offered()).toEqual(['升到 Lv.11！获得 5 属性点', '去加点 ▸'])
  vi.advanceTimersByTime(10000)
  expect(offered(), 'it goes by itself').toEqual([])
  // One notice is shown at each return. The equipment waited behind the points and comes with the
  // next one, the shoes because they were gained last.
  Game.setState('battle')
  Game.setState('world')
  expect(offered()[0], 'the later of two pieces').toBe('获得更强的鞋子')
})

test('an offer makes room for a battle and comes back after it; the title drops it', () => {
  const p = play({ lv: 10 })
  // Gives what is offered while away, then the first line of the offer after the return.
  const leaveFor = (state: 'battle' | 'title') => {
    Game.setState(state)
    const meanwhile = offered()
    Game.setState('world')
    return [meanwhile, offered()[0]]
  }
  E.bagAdd(p, 'h_0')
  expect(leaveFor('battle')).toEqual([[], '获得更强的头盔'])
  E.gainExp(p, E.expNeed(10))
  // The points had replaced the helmet in the bubble, yet after the battle it is the helmet that
  // is offered again.
  expect(leaveFor('battle'), 'what the points took the place of').toEqual([[], '获得更强的头盔'])
  tapBubble()
  E.gainExp(p, E.expNeed(11))
  // The 5 points of level 11 were never spent, so level 12 makes 10.
  expect(leaveFor('battle')).toEqual([[], '升到 Lv.12！获得 10 属性点'])
  expect(leaveFor('title')).toEqual([[], undefined])
})

test('of two new pieces, the one that is weaker than what the hero has put on isn’t offered any more', () => {
  const p = play({ lv: 20 })
  Game.setState('battle')
  const strong = piece(p, 'h_1', { enh: 5 })
  E.bagAdd(p, 'h_1')
  // Looked up by identity, since the bag also holds a plain piece of the same kind. With the
  // enhanced one on, the plain one is weaker and its notice lapses.
  E.equipAt(p, p.bag.indexOf(strong))
  Game.setState('world')
  expect(offered()).toEqual([])
})

test('another game inherits no notices', () => {
  const p = play({ lv: 10 })
  Game.setState('battle')
  E.bagAdd(p, 'h_0')
  E.gainExp(p, E.expNeed(10))
  // Starts anew while two notices wait. Neither comes over, and the 5 points the new hero already
  // has aren't announced.
  play({ points: 5 })
  expect(offered()).toEqual([])
})

test('who is talked to answers', () => {
  const [sfx, openDialog] = [vi.spyOn(YT, 'sfx'), vi.spyOn(UI, 'openDialog').mockReturnValue()]
  const npc = { id: 'afu' } as DynamicNpc
  emit('npc:talk', npc)
  expect([sfx.mock.calls, openDialog.mock.calls]).toEqual([[['talk']], [[npc]]])
  sfx.mockRestore()
  openDialog.mockRestore()
})
