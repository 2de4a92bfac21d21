/*
 * Plays through the pet screens: stroking, setting free, teaching, evolving, fusing, the book of
 * creatures and the skill book. A test gives the hero prepared pets, opens a screen, clicks by
 * label and then checks both the words shown and the pet or player objects, which the screens
 * change directly. Questions must appear only where something would be lost.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Art } from '../../src/art'
import { DATA } from '../../src/data'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import { UI } from '../../src/ui'
import { World } from '../../src/world'
import { chance } from '../harness'
import { pet } from '../rules/characters'
import { buildScreens, click, play, rows, sheet, texts } from './playing'

buildScreens()
afterEach(() => {
  UI.closePanel()
  // The chosen page and pet are kept on UI and outlast the closed panel, so the next test would
  // start from them.
  Object.assign(UI, { _petSub: 'mypets', _petSel: null })
})

test('a pet can be stroked on the first day too, and once a day', () => {
  const player = play({ pets: [pet({ loyalty: 50 })] })
  // Day 0 is falsy and must still count as a day on which the pet was stroked.
  World.day = 0
  UI.openPets()
  click('逗 弄')
  // Finds the button under its new label; pressing it brings nothing more. Two strokes count,
  // which lifts loyalty from 50 to 56.
  click('今日已逗弄')
  World.day = 1
  UI.openPets()
  click('逗 弄')
  expect(player.pets[0]?.loyalty).toBe(56)
  World.day = 0
})

test('who is set free leaves the team, and the next pet is shown', () => {
  const player = play({ pets: [pet(), pet({ uid: 'p2', name: '阿雷', lv: 25 })], team: ['p2'], money: 0 })
  UI._petSel = 'p2'
  UI.openPets()
  document.querySelector<HTMLElement>('.pet-deeds .danger')?.focus()
  // The label with a space is the button of the panel, the one without belongs to the question.
  click('放 生')
  expect(document.activeElement, 'enter asks only once').toBe(document.querySelector('.confirm-box'))
  expect(texts('.confirm-text')).toEqual(['放生「阿雷」？它将回归山野。\n你会获得：熔炼精粹×3 + 银两 750。'])
  click('放生')
  expect([player.team, player.money, UI._petSel, texts('.pet-who > .heading')]).toEqual([
    [],
    750,
    'p1',
    [player.pets[0]?.name],
  ])
})

test('before something is forgotten the player is asked, unless nothing can be', () => {
  const pupil = pet({ skills: ['bite', 'howl', 'gust', 'leiyu'] })
  const player = play({ pets: [pupil] })
  E.bagAdd(player, 'mj_soul', 2)
  UI.openScrollPicker(pupil)
  click('传 授')
  expect(texts('.confirm-text')[0]).toContain('随机顶替一格')
  // Under chance(0) the first of the four slots gives way, so 撕咬 is replaced.
  chance(0, () => click('传 授'))
  expect([pupil.skills[0], texts('.toast').at(-1)]).toEqual(['soul', '「幽魂击」传授成功！（顶替了「撕咬」）'])

  // None of these four can be replaced. The player gets a refusal instead of a question, and the
  // second book isn't used up.
  pupil.skills = ['gqiangli', 'yanbao', 'shenyou', 'leiyu']
  UI.openScrollPicker(pupil)
  click('传 授')
  expect([texts('.confirm-text'), texts('.toast').at(-1)]).toEqual([[], '技能格已满，且都不会被顶替'])
  expect(E.bagCount(player, 'mj_soul')).toBe(1)
})

test('a pet that would lose by its evolution is asked about first', () => {
  const { skills } = DATA.monster('haiturtle')
  // The extra skill is neither one of the species' own nor listed as taught, so evolution would
  // remove it. The spread leaves the shared data untouched.
  const turtle = pet({ mid: 'haiturtle', name: '小龟', lv: 35, skills: [...skills, 'soul'], taught: [] })
  const player = play({ pets: [turtle] })
  const evolve = () => {
    UI.openPets()
    click('进化→玄甲神龟')
    return [texts('.confirm-text'), turtle.mid]
  }
  expect(evolve()).toEqual([['进化为「玄甲神龟」后，小龟 的「幽魂击」将永久消失。继续吗？'], 'haiturtle'])
  click('取消')
  // Once listed as taught, the skill survives, so the turtle evolves without a question.
  turtle.taught = ['soul']
  expect(evolve()).toEqual([[], 'xuanjia'])
  expect([turtle.skills.includes('soul'), player.evolved]).toEqual([true, 1])
})

test('whoever fuses is told when there is nothing to learn', () => {
  const main = pet({ skills: ['gqiangli', 'bite'] })
  // The main pet knows bite already, and beside its gqiangli the other's qiangli isn't offered
  // either. Only soul, added later, can be learnt.
  const second = pet({ uid: 'p2', name: '阿雷', skills: ['bite', 'qiangli'] })
  const player = play({ pets: [main, second], money: E.FUSE_SILVER })
  E.bagAdd(player, 'rongjing', E.FUSE_JING)
  const asked = () => {
    UI.openFuseModal(main)
    ;[...document.querySelectorAll<HTMLElement>('.fusion .pet-card')].at(-1)?.click()
    click('开始融灵')
    return texts('.confirm-text').at(-1)
  }
  expect(asked()).toContain('「阿雷」将消失，而主宠没有可从它学到的技能。')
  second.skills.push('soul')
  expect(asked()).toContain('每格 60% 概率传给主宠')
})

test('the book of creatures pays for what old games have collected, once', () => {
  const species = DATA.MONSTERS.filter(({ capture }) => capture)
  // Nineteen species are recorded and the pet in the team makes the twentieth, so the marks at 10
  // and 20 are both due.
  const petDex = Object.fromEntries(species.slice(1, 20).map(({ id }) => [id, true as const]))
  const player = play({ pets: [pet()], petDex, money: 0 })
  UI.openPets('dex')
  // The second opening must pay nothing: the silver stays at 5000 + 8000 = 13000.
  UI.openPets('dex')
  expect(texts('.toast').filter((text) => text.startsWith('图鉴'))).toEqual([
    '图鉴里程碑 · 收录 10 种：灵粮×5 + 银两 5000',
    '图鉴里程碑 · 收录 20 种：炎爆秘卷×1 + 银两 8000',
  ])
  expect([player.money, texts('.dex-count')]).toEqual([13000, ['已收录 20 / 53　(38%)']])
})

test('a portrait moves until its sheet is gone, whatever takes it away', () => {
  play()
  const draw = vi.spyOn(Art, 'petAvatarFrame').mockReturnValue()
  const drawn = () => {
    vi.advanceTimersByTime(100)
    // Empties the record while counting, so each figure covers just the last 100 ms.
    return draw.mock.calls.splice(0).length
  }
  const species = DATA.monster('paopao')
  // Three ways out: the sheet's own button, the closing of the panel and a change of state. After
  // each the drawing has to stop, or its timer would run on unseen.
  for (const leave of [() => click('×'), () => UI.closePanel(), () => YT.Game.setState('title')]) {
    UI.openDexDetail(species, 1)
    expect(drawn()).toBeGreaterThan(3)
    leave()
    expect(drawn()).toBe(0)
  }
  draw.mockRestore()
})

test('the skills of pets are explained one above the other', () => {
  play()
  UI.openSkillBook()
  // One row for each active and each passive skill, so additions to the data need no change here.
  expect(rows()).toHaveLength(E.PET_ACTIVE_SKILLS.length + Object.keys(DATA.PASSIVE_DEFS).length)
  rows()
    .find(({ name }) => name === '高级幸运 ·被动·高级')
    ?.tap()
  expect(sheet()).toContain('被暴击额外伤害降至 10%')
  click('×')
  // Closing the explanation uncovers the book, which stayed open beneath it.
  expect(sheet()[0]).toBe('灵宠技能全书')
  // An id without a skill, though plain objects inherit the name, is shown as it stands, with
  // dashes for the details.
  UI.openSkillDetail('constructor')
  expect(sheet()).toEqual(['constructor', '×', 'constructor', '—', '—', '——'])
})
