/*
 * Opens the game's screens one after another and measures the page as the browser lays it out, so
 * it depends on real styles and sizes. A hook builds a well-supplied hero before each test, an
 * opener brings up one screen, and `tooSmall` lists whatever falls short. Two further tests
 * stretch names and a question to extreme lengths and check the edges of what stands beside or
 * below them.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import '../../src/shell'
import { Fest } from '../../src/activities'
import { DATA } from '../../src/data'
import type { DynamicNpc } from '../../src/data/people/person'
import { Maps } from '../../src/map'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import type { EquipInstance } from '../../src/rules/records'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { openRename } from '../../src/ui/hero/rename'
import { World } from '../../src/world'
import { pet, piece, wholeStory } from '../rules/characters'
import { at, click, play } from './playing'

// The hero has unspent points, an achievement to collect, an enhanced weapon, things in his bag
// and two pets, so the panels have rows and buttons to measure. Openers that call `play` again
// replace him.
beforeEach(() => {
  UI.init(Game)
  const player = play({ lv: 20, points: 3, visited: { jianye: true }, ach: { firstblood: 'ready' } })
  player.equip.weapon = piece(player, 'w_blade_1', { enh: 3, sock: 2, aff: [{ k: 'hp', v: 4 }] }) as EquipInstance
  E.bagAdd(player, 'jc1', 3)
  E.bagAdd(player, 'mj_soul')
  player.pets = [pet({ mid: 'paopao', lv: 30 }), pet({ uid: 'p2' })]
  Object.assign(World, { map: Maps.get('jianye'), target: { x: 0, y: 0 } })
  UI.updateWorldUI()
})

// The target and the festival date live in shared objects and would otherwise carry over into the
// next screen.
afterEach(() => {
  UI.closePanel()
  World.target = null
  Fest._today = null
})

function celebrate(): void {
  Fest._today = '10-03'
  UI.openFest()
}

/** The smith sells, and has a quest to give. */
function talkToSmith(): void {
  play({ quests: at('q52') })
  UI.openDialog(DATA.npc('wu') as DynamicNpc)
}

/** What has less room than it needs says so beside its rule. */
const EXCEPTIONS = '.qt-row-side *, .hud-lv, .dotted span, .map-mark'

/** Whatever is in view with letters, or as a button, that a phone would show too small. */
function tooSmall(): string[] {
  // Hidden elements and the exceptions drop out here, before both checks, so an exception is
  // excused from the button height as well as from the letter size.
  const shown = [...document.querySelectorAll<HTMLElement>('body *')].filter(
    (one) => one.checkVisibility({ visibilityProperty: true }) && !one.matches(EXCEPTIONS),
  )
  // Only an element with text directly inside it counts. Otherwise a container would be blamed for
  // the letters of its children.
  const isSaying = ({ childNodes }: Element) => [...childNodes].some((one) => one instanceof Text && one.data.trim())
  const letters = (one: Element) => Number.parseFloat(getComputedStyle(one).fontSize)
  // A button may be drawn smaller than the area that takes the finger, when its `::after` reaches
  // beyond it. One that is 40 high with an `::after` of 60 counts as 60 and passes the limit of
  // 58. Without a height in pixels the parse gives NaN, which becomes 0.
  const height = (one: HTMLElement) =>
    Math.max(one.offsetHeight, Number.parseFloat(getComputedStyle(one, '::after').height) || 0)
  // The result names class and text, so a failed comparison shows the culprits. A button that is
  // too low and has small letters of its own appears twice. Letters of size 0 are not seen and
  // don't count.
  return [
    ...shown.filter((one) => isSaying(one) && letters(one) > 0 && letters(one) < 17),
    ...shown.filter((one) => one instanceof HTMLButtonElement && height(one) < 58),
  ].map(({ className, textContent }) => `${className}: ${textContent}`)
}

function openBounty(): void {
  play({ bounty: { mid: 'yezhu', need: 8, done: 3, reward: { money: 1000, item: { id: 'yaogu', n: 1 } } } })
  UI.openBounty()
}

function openFirst(): void {
  UI.openBag()
  document.querySelector<HTMLElement>('.cell')?.click()
}

function openWare(): void {
  UI.openShop('fu')
  document.querySelector<HTMLElement>('.ware')?.click()
}

/** At a page, with the hero's weapon on the bench. */
function openForge(page: string): void {
  // The bag gets something for the furnace, gem and line pages to show, and the weapon holds one
  // gem, before the forge opens. The page is chosen last because its tab exists only then.
  const { player } = YT.Game
  if (!player) return
  for (const id of ['ess_dh', 'g_yaogu1', 'a_0']) E.bagAdd(player, id)
  const weapon = player.equip.weapon as EquipInstance
  weapon.gems = [{ id: 'g_yaogu1' }]
  UI.openForge({ uid: weapon.uid })
  click(page)
}

function openWell(): void {
  play({ quests: wholeStory() })
  UI.openTower()
}

function openTools(page: string): void {
  // The toolbox reads the remembered tab while opening, so it has to be set first.
  UI._gmTab = page
  UI.openGM()
}

// Each opener is wrapped in a function so that it runs inside the test, after the hook has made
// the hero. The first opens nothing and measures the world view itself.
test.each<[string, () => void]>([
  ['the world', () => {}],
  ['the title', () => UI.setState('title')],
  ['the making of a hero', () => UI.showCreate()],
  ['the settings', () => UI.openFxOpts()],
  ['the help', () => UI.openHelp()],
  ['the list of games', () => UI.openSlots({ mode: 'new' })],
  ['the map', () => UI.openMap()],
  ['a talk with a choice', talkToSmith],
  ['the quests', () => UI.openQuestLog()],
  ['the errands', () => UI.openQuestLog('side')],
  ['the messages', () => UI.openSysMsgLog()],
  ['who the hero is', () => UI.openStatus()],
  ['what he wears and carries', () => UI.openBag()],
  ['a piece that he wears', () => UI.openEquip('weapon')],
  ['a thing in his bag', () => openFirst()],
  ['his new name', () => openRename()],
  ['his defeat', () => UI.openDeath()],
  ['his skills', () => UI.openSkill()],
  ['his pets', () => UI.openPets('mypets')],
  ['the book of creatures', () => UI.openPets('dex')],
  ['a creature in it', () => UI.openDexDetail(DATA.monster('paopao'), 1, false)],
  ['what a pet can learn', () => UI.openSkillBook()],
  ['a skill', () => UI.openSkillDetail('gqiangli')],
  ['a lesson', () => UI.openScrollPicker(pet())],
  ['a festival', celebrate],
  ['the altar', () => UI.openFuseModal(YT.Game.player?.pets[0])],
  ['a hunt', () => UI.openGhost()],
  ['what the sect asks for', () => UI.openSectTasks()],
  ['the choice of another sect', () => UI.openSectChange()],
  ['a bounty', () => openBounty()],
  ['the well', () => openWell()],
  ['the floors for testers', () => UI.openTowerJump()],
  ['what he has achieved', () => UI.openAchievements()],
  ['the days of a week', () => UI.openCheckin()],
  ['a field for gift codes', () => UI.openRedeem()],
  ['a gift', () => UI.openRedeemReward({ label: '礼包', money: 500 })],
  ['what testers hand out', () => openTools('item')],
  ['what else they do', () => openTools('time')],
  ['a question', () => UI.confirm('？', () => {})],
  ['a shop', () => UI.openShop('wu')],
  ['goods in it', () => openWare()],
  ['the forge', () => UI.openForge()],
  ['the making of gems', () => openForge('宝石')],
  ['the gems of a piece', () => openForge('镶嵌')],
  ['the lines of a piece', () => openForge('改造')],
  ['the furnace', () => openForge('回收')],
])('a phone shows %s large enough to read and to press', (_, open) => {
  open()
  expect(tooSmall()).toEqual([])
})

/** The right edge of what lies furthest to the right among these. */
function rightmost(selector: string): number {
  // The maximum of an empty list is -Infinity, so the selector has to match something for the
  // comparison to mean anything.
  return Math.max(...[...document.querySelectorAll(selector)].map((one) => one.getBoundingClientRect().right))
}

// A hundred letters without a space give the browser no place to break the line, which is the
// hardest case for the layout.
test('a name of any length leaves room for what stands beside it', () => {
  const player = play({ name: 'w'.repeat(100), pets: [pet({ name: 'w'.repeat(100) })] })
  const { right } = document.body.getBoundingClientRect()
  UI.openStatus()
  expect(rightmost('.identity-name > *')).toBeLessThan(right)
  UI.openFuseModal(player.pets[0])
  expect(rightmost('.altar > *')).toBeLessThan(right)
})

// The text is far taller than the screen, so it has to scroll inside the panel while the buttons
// stay above 960. Missing buttons fail as well, since undefined can't be compared.
test('a question of any length leaves its answers in view', () => {
  UI.confirm('岚'.repeat(3000), () => {})
  const answers = document.querySelector('.confirm-btns')?.getBoundingClientRect()
  expect(answers?.bottom).toBeLessThan(960)
})
