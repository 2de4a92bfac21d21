/*
 * Drives the autopilot in small steps of time and checks where it sends the hero, what it asks of
 * the UI and what it tells the player. abroad places a new hero on a map with a mock UI whose
 * methods a test replaces; World.startAutoQuest or startAutoDaily begins a run, and decide lets it
 * think. Nobody walks here: World.target shows where the hero would go, and stand puts him there.
 * said empties the list of messages, so each check sees what came since the last call.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { off, on } from '../../src/core'
import { DATA } from '../../src/data'
import type { NpcDefinition } from '../../src/data/people/person'
import type { QuestDefinition, QuestState } from '../../src/data/quests/quest'
import type { MapId } from '../../src/data/words'
import { Maps } from '../../src/map'
import { E } from '../../src/rules'
import { World } from '../../src/world'
import { chance } from '../harness'
import { abroad, stand } from './abroad'

const quest = (id: string) => DATA.quest(id) as QuestDefinition
const npc = (id: string) => DATA.npc(id) as NpcDefinition
const active = (prog = 0): QuestState => ({ state: 'active', prog })
const done: QuestState = { state: 'done', prog: 0 }

afterEach(() => {
  vi.restoreAllMocks()
})

/** Some decisions of the autopilot, eight a second. */
function decide(times = 1): void {
  // An eighth adds up without rounding error, so the tests may expect exact times.
  while (times-- > 0) World.updateAutoQuest(1 / 8)
}

test('a run plays the story link by link and waits while a talk lasts', () => {
  const { player, ui, said } = abroad('jianye', 17, 20, { quests: { q1: active() } })
  let isPanelOpen = false
  const openDialog = vi.fn()
  Object.assign(ui, { openDialog, isPanelOpen: () => isPanelOpen })
  World.startAutoQuest()
  decide()
  // Tiles are 32 wide: the middle of column 26 is 848, and 28 down in row 31 is 1020.
  expect(World.target).toEqual({ x: 26 * 32 + 16, y: 31 * 32 + 28 })
  stand('jianye', 26, 30)
  World.autoActed()
  isPanelOpen = true
  decide()
  expect(openDialog, 'in place of what the player reads').not.toHaveBeenCalled()
  isPanelOpen = false
  decide()
  expect(openDialog.mock.lastCall).toEqual([npc('chen'), undefined])
  expect(World.autoQuest?.dialogNpc).toBe('chen')
  isPanelOpen = true
  // Thirty decisions under the open panel, nearly four seconds, must neither repeat the talk nor
  // end the run.
  decide(30)
  isPanelOpen = false
  player.quests.q1 = done
  decide(2)
  expect(openDialog.mock.calls.slice(1)).toEqual([[npc('chen'), 'q16']])
  expect(said()).toEqual(['开始自动执行：初入江湖'])
})

test('an errand is settled without a talk and ends the run', () => {
  const { player, ui, said } = abroad('jianye', 32, 23)
  const runQuestAtNPC = vi.fn((_: unknown, id = '') => {
    player.quests[id] = player.quests[id] ? done : active()
  })
  ui.runQuestAtNPC = runQuestAtNPC
  World.startAutoQuest(quest('s1'))
  decide(2)
  expect(World.target?.portal?.to, 'off to the turtles').toBe('donghai')
  player.quests.s1 = active(5)
  // After eight decisions at most 7/8 of a second has passed since the first errand; the two that
  // follow bring the full second.
  decide(6)
  expect(runQuestAtNPC, 'one action a second').toHaveBeenCalledTimes(1)
  decide(2)
  expect(runQuestAtNPC.mock.calls).toEqual(Array(2).fill([npc('yufu'), 's1']))
  expect([World.autoQuest, said()]).toEqual([
    null,
    ['开始自动执行：渔家的烦恼（先去 NPC 处接取）', '任务已完成：渔家的烦恼'],
  ])
})

test('a run takes the place of every other walk, and a treasure’s map stays', () => {
  const { said } = abroad('jianye', 17, 20)
  const cancel = vi.spyOn(World, 'cancelTreasureHunt')
  for (const start of [() => World.startAutoQuest(), () => World.startAutoDaily('sect')]) {
    World.travelMap = 'changan'
    start()
    expect([World.travelMap, cancel.mock.calls.length]).toEqual([null, 1])
    // Clears the count but keeps the spy, so that each start must cancel once.
    cancel.mockClear()
    said()
  }
  World.startAutoDaily('ghost')
  expect([World.autoQuest?.sys, said()]).toEqual(['ghost', ['已停止自动执行', '开始自动执行：除祟令 · 钟馗']])
  // The same daily round again means stop; a different one, as above, stops the old run and starts
  // its own.
  World.startAutoDaily('ghost')
  expect([World.autoQuest, said()]).toEqual([null, ['已停止自动执行']])
  World.startAutoQuest(quest('q2'))
  expect([World.autoQuest, said()]).toEqual([null, ['前置任务「码头看雾」未完成，暂不能接取']])
})

test('a weakened hero rests first, where somebody heals', () => {
  const { player, game, ui, said } = abroad('jianye', 17, 20, { quests: { q2: active() } })
  let shown = 0
  // Notes the mp at the moment the HUD is drawn, so a HUD updated before the healing would show
  // the old value.
  ui.updateHUD = () => {
    shown = player.mp
  }
  World.startAutoQuest()
  said()
  // A defeat leaves half, rounded.
  player.mp = Math.round(player.mp / 2)
  // A full 63 halves to 31.5 and rounds to 32, just over half, and still has to count as weakened.
  decide()
  expect(World.target).toEqual({ x: 7 * 32 + 16, y: 10 * 32 + 28 })
  stand('jianye', 7, 10)
  decide()
  expect([player.mp, shown, said(), vi.mocked(game.saveGame).mock.calls.length]).toEqual([
    63,
    63,
    ['已在客栈老板处恢复，继续自动任务'],
    1,
  ])
  // The decision that healed him has already set the next target; no further one was needed.
  expect(World.target?.portal?.to, 'on with the quest').toBe('donghai')
  player.hp = 1
  stand('guojing', 20, 20)
  decide(20)
  expect(said()).toEqual(['本图没有可恢复血蓝的NPC，继续自动任务'])
})

test('the shortest way counts portals', () => {
  const way = (map: MapId, to: MapId) => {
    const maps: string[] = []
    // portalStep names just the next portal, so the way is followed map by map until it returns
    // nothing, which on the goal's own map is at once.
    for (let next = World.portalStep(map, to); next; next = World.portalStep(next.to, to)) maps.push(next.to)
    return maps.join(' ')
  }
  expect(way('jianye', 'huaguo')).toBe('donghai guojing huaguo')
  expect(way('jianye', 'guixu')).toBe('changan dayanta kunlun guixu')
  expect(way('jianye', 'jianye')).toBe('')
})

test('items come from the nearest shop, else from the monsters that carry most', () => {
  const source = (id: string) => {
    const route = World.collectRoute(quest(id), quest(id).target.item ?? '')
    // A shop is told by its keeper's id, a hunt by map, monster and its min, and null passes
    // through when there is no source.
    return route?.type === 'shop' ? route.npc.id : route && `${route.map} ${route.mid} ${route.min}`
  }
  expect(['q16', 'q28', 'q31', 'q4', 'q45'].map(source)).toEqual([
    'yao',
    'changyao',
    'donghai haiturtle 2',
    'huaguo houjing 19',
    'yuegong yutu 48',
  ])
  expect(World.collectRoute(quest('q16'), 'gone')).toBeNull()

  const { player } = abroad('jianye', 27, 10, { quests: { q16: active() }, money: 1e4 })
  World.startAutoQuest()
  decide()
  expect([E.bagCount(player, 'guiwan'), player.quests.q16?.prog]).toEqual([2, 2])
  decide()
  expect(World.target, 'back to the giver').toEqual({ x: 26 * 32 + 16, y: 31 * 32 + 28 })
})

test('a spot is searched in one go, with or without the autopilot', () => {
  const { player, said } = abroad('donghai', 28, 22, { quests: { q21: active() } })
  const found = vi.fn()
  on('spot:done', found)
  const search = (times: number) => {
    while (times-- > 0) World.updateChannel(1 / 8)
    return World.channeling?.t
  }
  expect(search(8)).toBe(1)
  // At 68 px the hero is out of reach, at 60 he is within it. The search then starts from nothing:
  // 23 steps of 1/8 give 2.875, without the second gained before.
  World.px += 68
  expect(search(1), 'too far away').toBeUndefined()
  World.px -= 8
  expect(search(23)).toBe(2.875)
  World.pending = { type: 'boss', id: 'guiwang' }
  expect(search(1), 'a fight').toBeUndefined()
  World.pending = null
  search(24)
  // One message for each of the three beginnings, since leaving and the fight both broke the
  // search off; the event comes once.
  expect([found.mock.calls, said()]).toEqual([[['q21']], Array(3).fill('正在挖掘：沉船遗沙……')])
  player.quests.q21 = active(1)
  expect(search(1), 'already dug up').toBeUndefined()
  off('spot:done', found)
})

test('the player decides about a fight with a guardian', () => {
  const { ui, said } = abroad('huaguo', 20, 12, { quests: { q6: active() } })
  let isPanelOpen = false
  // Opens the panel as the real question would, which makes the run wait for an answer.
  const openBossConfirm = vi.fn(() => {
    isPanelOpen = true
  })
  Object.assign(ui, { openBossConfirm, isPanelOpen: () => isPanelOpen })
  World.startAutoQuest()
  decide()
  // 656 is 20 × 32 + 16, the boss's own column, while 198 lies in row 6, one below him.
  const boss = { x: 20, y: 5, id: 'meihouwang' }
  expect(World.target).toEqual({ x: 656, y: 198, boss })
  stand('huaguo', 20, 6)
  decide(20)
  expect(openBossConfirm.mock.calls).toEqual([[boss]])
  expect(World.startEncounter(), 'nobody attacks below the question').toBe(false)
  isPanelOpen = false
  decide()
  expect([World.autoQuest, said().at(-1)]).toEqual([null, '已取消挑战 BOSS'])
})

test('a hunter walks about. Behind an open panel the story waits, and daily rounds go on as steadily', () => {
  const { ui } = abroad('donghai', 20, 10, { quests: { q2: active() } })
  World.startAutoQuest()
  /** How many places the hero sets out for in five seconds. */
  const hunt = (isPanelOpen: boolean) => {
    ui.isPanelOpen = () => isPanelOpen
    // Targets are told apart by identity: a place handed out again as the same object counts once.
    // The range checked below leaves room for chance, as the places are random.
    const goals = new Set<unknown>()
    for (let i = 0; i < 40; i++) {
      if (isPanelOpen) World.target = null // as the frame loop does
      decide()
      if (isPanelOpen) {
        expect(World.target).toBeNull()
        // The story run sets no target behind a panel, so the walk of the daily rounds is driven
        // directly.
        World.autoHunt(undefined, 1 / 8)
      }
      goals.add(World.target)
    }
    return goals.size
  }
  expect([hunt(false), hunt(true)].map((goals) => goals > 2 && goals < 7)).toEqual([true, true])
})

test('who has no room for a pet, or nothing to catch it with, doesn’t hunt for it', () => {
  const { player, said } = abroad('donghai', 20, 10, { quests: { s20: active() }, bag: [{ id: 'p_net', n: 1 }] })
  const hunt = () => {
    World.startAutoQuest(quest('s20'))
    decide()
    return [World.autoQuest?.q?.id, said().at(-1)]
  }
  expect(hunt()[0]).toBe('s20')
  World.stopAutoQuest()
  player.bag = []
  expect(hunt()).toEqual([undefined, '没有捕捉道具，自动执行停止——杂货铺有捕兽索出售'])
  // The bag is still empty here, yet the message is about room, so room is looked at before tools.
  for (let i = 0; i < E.PET_ROOM; i++) E.addPet(player, E.newPet('juwa', 1, player))
  expect(hunt()).toEqual([undefined, expect.stringContaining('灵宠栏已满（6/6）')])
})

test('a hunter never sets out for a portal', () => {
  const portal = Maps.get('donghai').def.portals?.[0]
  if (!portal) throw new Error('no portal')
  // With the portal's tile drawn every time, the hero's own position is what remains.
  abroad('donghai', portal.x - 1, portal.y - 1)
  // One tile to the right and down, at every try.
  expect(chance(0.55, () => World.randomWanderTarget())).toEqual({ x: World.px, y: World.py })
})

test('ghost hunts follow one another until one is refused', () => {
  const { player, ui, said } = abroad('jianye', 17, 20)
  // player.ghost gets this very object, so setting done on it later also changes what the player
  // holds.
  const hunt = { map: 'difu' as MapId, monster: 'guiwang', done: false }
  let accepted: typeof hunt | null = hunt
  let quota = 10
  let isInBand = true
  const claimGhost = vi.fn(() => {
    player.ghost = null
    return true
  })
  const acceptGhost = () => {
    player.ghost = accepted
    return accepted !== null
  }
  Object.assign(ui, { acceptGhost, claimGhost, ghostQuotaLeft: () => quota, ghostMapInBand: () => isInBand })
  const run = () => {
    World.startAutoDaily('ghost')
    said()
    decide(2)
    return [World.autoQuest?.sys, said()]
  }
  expect(run()).toEqual(['ghost', []])
  expect(World.target?.portal?.to).toBe('donghai')
  hunt.done = true
  // Enough for the claim, but not yet for the next hunt to be taken on.
  decide(12)
  expect([claimGhost.mock.calls.length, player.ghost]).toEqual([1, null])
  World.stopAutoQuest()

  accepted = null
  expect(run(), 'the refusal has said why').toEqual([undefined, []])
  quota = 0
  expect(run()).toEqual([undefined, ['今日除祟次数已用完，自动执行结束']])
  player.ghost = { ...hunt, done: false }
  isInBand = false
  expect(run()).toEqual([undefined, ['除祟目标「地府」超出你的历练范围，请先去面板放弃或直接前往']])
})

test('the sect’s tasks are played round by round, or given up with a reason', () => {
  const { player, ui, said } = abroad('jianye', 17, 20)
  let status: 'claimed' | 'claim' | 'run' = 'run'
  const [sectTravel, sectSync, sectClaim] = [vi.fn(), vi.fn(), vi.fn()]
  Object.assign(ui, { sectEnsure: () => status, sectTravel, sectSync, sectClaim })
  player.sectTasks = {
    day: '',
    ring: 0,
    total: 3,
    claimable: false,
    rings: [
      { type: 'travel', map: 'jianye', need: 1, prog: 0 },
      { type: 'collect', map: 'donghai', item: 'guike', need: 3, prog: 0 },
      { type: 'collect', map: 'donghai', item: 'longlin', need: 1, prog: 0 },
      { type: 'kill', map: 'difu', monster: 'niutou', need: 4, prog: 0 },
    ],
  }
  const play = (ring: number) => {
    if (player.sectTasks) player.sectTasks.ring = ring
    // Starting a daily round that already runs would stop it, so a start is due only after a run
    // has ended.
    if (!World.autoQuest) World.startAutoDaily('sect')
    said()
    decide()
    return said()
  }
  expect([play(0), sectTravel.mock.calls]).toEqual([[], [['jianye']]])
  stand('donghai', 20, 10)
  expect([play(1), sectSync.mock.calls.length, World.target !== null]).toEqual([[], 1, true])
  expect(play(2)).toEqual(['「龙鳞」在「碧波湾」并无产出，自动执行停止'])
  expect(play(3)).toEqual(['日课第4环目标「地府」超出你的历练范围，请先放弃日课'])
  expect(play(4)).toEqual(['日课进度异常，自动执行停止'])
  // The status goes before the rings: ring 3, refused above, no longer matters.
  status = 'claim'
  expect([play(3), sectClaim.mock.calls.length]).toEqual([['门派日课完成，奖励已领取'], 1])
  status = 'claimed'
  expect(play(3)).toEqual(['今日门派日课已完成，自动执行结束'])
})

test('a talk that doesn’t begin is waited for in silence, and what no table knows ends the run once', () => {
  const { player, said } = abroad('jianye', 26, 30, { quests: { q1: active(), gone: active() } })
  World.startAutoQuest()
  said()
  decide(100)
  expect([World.autoQuest?.q?.id, said()]).toEqual(['q1', []])

  const odd = (change: object) => {
    // A copy of s1 under an id the player doesn't hold, so the run first looks for the giver; once
    // odd is active, map, type and targets come into play.
    const q = { ...quest('s1'), id: 'odd', ...change }
    World.startAutoQuest(q)
    said()
    decide(100)
    return said()
  }
  expect(odd({ giver: 'nobody' })).toEqual(['找不到接取 NPC：nobody'])
  player.quests.odd = active()
  expect(odd({ map: 'nowhere' })).toEqual(['无法前往 nowhere'])
  // From jianye the boss is a journey away, so nothing is told; on donghai itself he is missed.
  expect(odd({ type: 'boss' })).toEqual([])
  stand('donghai', 20, 10)
  expect(odd({ type: 'boss' })).toEqual(['找不到 BOSS'])
  expect(odd({ type: 'investigate', target: { npcs: ['nobody'] } })).toEqual(['找不到走访对象：nobody'])
  expect(odd({ type: 'talk', giver: 'nobody' })).toEqual(['找不到任务 NPC：nobody'])
})
