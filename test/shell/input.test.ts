import { afterEach, expect, test, vi } from 'vitest'
import type { Battle } from '../../src/battle/battle'
import type { Fighter } from '../../src/battle/fighter'
import { closeGames, holdGame, keyboard, silence, standIn, touch } from '../harness'

afterEach(closeGames)

/** A hero in the world, on a stage where one pixel of the window is one of the game. */
async function walking() {
  const game = await holdGame({ width: 540, height: 960 })
  const { YT, window } = game
  const canvas = window.document.getElementById('game')
  if (!canvas) throw new Error('no canvas')
  const steps: string[] = []
  const calls = {
    setInput: (x: number, y: number) => steps.push(`walk ${+x.toFixed(3)} ${+y.toFixed(3)}`),
    cancelTreasureHunt: () => steps.push('tap'),
    // push returns the new length, so this answers true, as if somebody had been there to talk to.
    interact: () => steps.push('interact') > 0,
    showStick: (x: number, y: number) => steps.push(`stick ${x} ${y}`),
    hideStick: () => steps.push('no stick'),
    closePanel: () => steps.push('close'),
    openSysMsgLog: () => steps.push('log'),
  }
  const { showStick, hideStick, closePanel, openSysMsgLog, ...world } = calls
  silence(YT.World, { ...world, autoQuest: null })
  silence(YT.UI, { showStick, hideStick, closePanel, openSysMsgLog, isPanelOpen: () => false })
  YT.Game.state = 'world'
  // Taking the steps out of the list lets each expectation name only what is new.
  return { ...game, canvas, happened: () => steps.splice(0) }
}

test('a drag walks, at full speed from 52 pixels on', async () => {
  const { canvas, happened } = await walking()
  touch(canvas, 'touchstart', { x: 100, y: 500 })
  // 9 pixels each way are about 12.7 in all, too few for a drag. At 30 and 40 the finger is 50
  // away and walks at 50/52 of full speed, which gives 0.577 and 0.769; at 100 away the speed is
  // held at 1. The stick stands where the finger came down, not where the drag was recognised.
  touch(canvas, 'touchmove', { x: 109, y: 509 })
  expect(happened()).toEqual([])
  touch(canvas, 'touchmove', { x: 130, y: 540 })
  touch(canvas, 'touchmove', { x: 160, y: 580 })
  expect(happened()).toEqual(['stick 100 500', 'walk 0.577 0.769', 'walk 0.6 0.8'])
  touch(canvas, 'touchend', { x: 160, y: 580 })
  expect(happened()).toEqual(['no stick', 'walk 0 0'])
})

test('a drag may begin on the messages, which lie where a thumb rests, and outlasts them', async () => {
  const { window, happened } = await walking()
  const { document } = window
  const line = document.querySelector('.smb-list > *')
  line?.closest('#sys-msg-box')?.classList.add('on')
  const { x = 0, y = 0 } = line?.getBoundingClientRect() ?? {}
  const touched = document.elementsFromPoint(x + 20, y + 5).find((node) => node.closest('#sys-msg-box'))
  if (!touched) throw new Error('no messages')
  touch(touched, 'touchstart', { x: 100, y: 850 })
  // The events of a touch keep going to the node it began on, even once that node has left the
  // document, and from there they no longer bubble to the window. A message that vanishes under
  // the thumb must not end the drag or leave the hero walking.
  line?.remove()
  // 13 of the 52 pixels make a quarter of full speed.
  touch(touched, 'touchmove', { x: 113, y: 850 })
  expect(happened()).toEqual(['stick 100 850', 'walk 0.25 0'])
  expect(touch(touched, 'touchend', { x: 113, y: 850 }).defaultPrevented, 'no click follows').toBe(true)
  expect(happened()).toEqual(['no stick', 'walk 0 0'])
  touch(touched, 'touchstart', { x: 100, y: 850 })
  touch(touched, 'touchend', { x: 100, y: 850 })
  expect(happened(), 'a tap is theirs alone').toEqual(['log'])
})

test('a second finger takes over and leaves nobody walking', async () => {
  const { canvas, happened } = await walking()
  touch(canvas, 'touchstart', { id: 1, x: 100, y: 500 })
  touch(canvas, 'touchmove', { id: 1, x: 152, y: 500 })
  happened()
  touch(canvas, 'touchstart', { id: 2, x: 300, y: 300 })
  expect(happened()).toEqual(['no stick', 'walk 0 0'])
  // The first finger has lost its say, though it is still down. The second has not moved, so
  // lifting it is a tap.
  touch(canvas, 'touchmove', { id: 1, x: 160, y: 500 })
  touch(canvas, 'touchend', { id: 2, x: 300, y: 300 })
  expect(happened()).toEqual(['tap'])
})

test('a tap by touch counts once, though the browser repeats it as a mouse press and a click', async () => {
  const { canvas, happened } = await walking()
  touch(canvas, 'touchstart', { x: 100, y: 500 })
  touch(canvas, 'touchend', { x: 100, y: 500 })
  for (const type of ['mousedown', 'mouseup', 'click']) canvas.dispatchEvent(new MouseEvent(type, { bubbles: true }))
  expect(happened()).toEqual(['tap'])
})

test('the first mouse button drags, while it is held', async () => {
  const { window, canvas, happened } = await walking()
  const mouse = (target: EventTarget, type: string, clientX: number, buttons: number) => {
    // In a mouse event, button names the one that changed, while buttons is the set being held,
    // with 1 for the first and 2 for the right one.
    const button = buttons === 2 ? 2 : 0
    target.dispatchEvent(new MouseEvent(type, { clientX, clientY: 500, button, buttons }))
    return happened()
  }
  mouse(canvas, 'mousedown', 100, 2)
  expect(mouse(window, 'mousemove', 152, 2)).toEqual([])
  mouse(canvas, 'mousedown', 100, 1)
  expect(mouse(window, 'mousemove', 152, 1)).toEqual(['stick 100 500', 'walk 1 0'])
  // The release never arrived, so a move with no button held has to end the drag.
  expect(mouse(window, 'mousemove', 160, 0), 'a menu has swallowed the release').toEqual(['no stick', 'walk 0 0'])
  expect(mouse(window, 'mousemove', 170, 0)).toEqual([])
})

test('after a drag by touch, the first tap of a battle counts', async () => {
  const { YT, canvas } = await walking()
  touch(canvas, 'touchstart', { x: 100, y: 500 })
  touch(canvas, 'touchmove', { x: 152, y: 500 })
  touch(canvas, 'touchend', { x: 152, y: 500 })
  const foe = { side: 'enemy', alive: true } as Fighter
  const submit = vi.fn(() => true)
  YT.Game.battle = standIn<Battle>({ phase: 'command', targeting: null, unitAt: () => foe, submit })
  YT.Game.state = 'battle'
  // Nothing that the drag left behind may hold back this tap, and touch and click together must
  // give one attack, not two.
  touch(canvas, 'touchstart', { x: 270, y: 300 })
  touch(canvas, 'touchend', { x: 270, y: 300 })
  canvas.click()
  expect(submit.mock.calls).toEqual([[{ type: 'attack', targetUnit: foe }]])
})

test('a unit held for half a second shows its card, unless the finger drifts', async () => {
  const { YT, canvas, wait } = await walking()
  const showUnitCard = vi.fn()
  silence(YT.UI, { showUnitCard, isPanelOpen: () => false })
  YT.Game.battle = standIn<Battle>({ unitAt: () => ({ side: 'ally', alive: true }) as Fighter })
  YT.Game.state = 'battle'
  // 13 pixels of drift end the hold even after 600 ms, while 12 are let pass, and the card needs
  // the full 500 ms. The calls are not cleared between rounds, so the one that shows a card comes
  // last.
  for (const [drift, held, cards] of [
    [13, 600, 0],
    [12, 499, 0],
    [12, 500, 1],
  ] as const) {
    touch(canvas, 'touchstart', { x: 270, y: 300 })
    touch(canvas, 'touchmove', { x: 270 + drift, y: 300 })
    wait(held)
    const release = touch(canvas, 'touchend', { x: 270, y: 300 })
    expect(showUnitCard).toHaveBeenCalledTimes(cards)
    expect(release.defaultPrevented, 'no click closes the card').toBe(cards === 1)
  }
})

test('keys walk until they are released, whatever Shift and the focus do', async () => {
  const { window, frame, happened } = await walking()
  const walk = (...events: ['keydown' | 'keyup', string][]) => {
    for (const [type, key] of events) keyboard(type, key, window)
    // A key only changes what is held; the frame turns that into a walk, and tells it only when it
    // differs from the last.
    frame()
    return happened()
  }
  expect(walk(['keydown', 'a'], ['keydown', 'w'])).toEqual(['walk -1 -1'])
  // With Shift the release is named W, yet it must free w. ArrowRight and the a that is still held
  // then cancel out.
  expect(walk(['keyup', 'W'], ['keydown', 'ArrowRight'])).toEqual(['walk 0 0'])
  expect(walk(['keyup', 'a'])).toEqual(['walk 1 0'])
  // A window without the focus hears no release, so every key counts as released. The second look
  // shows that the stop is told once.
  window.dispatchEvent(new Event('blur'))
  expect([walk(), walk()]).toEqual([['walk 0 0'], []])
})

test('a shortcut is no step, and ends those whose release it hides', async () => {
  const { window, frame, happened } = await walking()
  const press = (key: string, held = {}) => {
    keyboard('keydown', key, window, held)
    frame()
    return happened()
  }
  expect([press('a', { ctrlKey: true }), press('e', { metaKey: true })]).toEqual([[], []])
  // While Meta is held, macOS does not report the release of a letter, so d has to be let go when
  // Meta goes down.
  expect([press('d'), press('Meta', { metaKey: true })]).toEqual([['walk 1 0'], ['walk 0 0']])
  // Under Option a letter has another name, also when it is released.
  expect([press('d'), press('Alt', { altKey: true })]).toEqual([['walk 1 0'], ['walk 0 0']])
})

test('the key that begins a talk reads on, each time it is pressed, or gives an answer', async () => {
  const { window, YT } = await walking()
  const readOn = vi.fn()
  silence(YT.UI, { isPanelOpen: () => true, isTalking: () => true, _dlgAdvance: readOn })
  // A held key sends repeats. Only the two fresh presses may read on, or one long press would run
  // through the whole talk.
  const keydown = (repeat: boolean) => new KeyboardEvent('keydown', { key: 'e', repeat, cancelable: true })
  for (const repeat of [false, true, true, false]) window.dispatchEvent(keydown(repeat))
  expect(readOn).toHaveBeenCalledTimes(2)
  const talk = window.document.createElement('div')
  talk.className = 'dlg'
  const answer = talk.appendChild(window.document.createElement('button'))
  window.document.body.append(talk)
  // Enter on a button is pressed by the browser itself. Preventing that would leave the answer
  // unchosen, and reading on would pass it by.
  expect(keyboard('keydown', 'Enter', answer).defaultPrevented, 'an answer is pressed').toBe(false)
  expect(readOn).toHaveBeenCalledTimes(2)
})

test('no key begins a talk while a question waits for its answer', async () => {
  const { window, YT, happened } = await walking()
  // The same key is tried with and without a question, so the single interact belongs to the
  // second round.
  for (const isAsking of [true, false]) {
    silence(YT.UI, { isPanelOpen: () => false, isAsking: () => isAsking })
    keyboard('keydown', 'Enter', window)
  }
  expect(happened()).toEqual(['interact'])
})

test('whoever types keeps the keys, but Escape closes the panel', async () => {
  const { window, frame, happened } = await walking()
  const field = window.document.createElement('input')
  window.document.body.append(field)
  // A prevented key would neither write its letter nor move the caret in the field.
  const taken = ['w', 'ArrowLeft', 'e', 'Enter'].map((key) => keyboard('keydown', key, field).defaultPrevented)
  frame()
  expect([taken, happened()]).toEqual([[false, false, false, false], []])
  keyboard('keydown', 'Escape', field)
  keyboard('keydown', 'e', window)
  expect(happened()).toEqual(['close', 'interact'])
})
