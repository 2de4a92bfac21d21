import { keyboard, touch } from '../harness'
import { inWorld } from '../shell/playing'

/** A strong hero, played by a finger: each touch falls on what lies on top at its point. Nothing is painted. */
export async function byHand() {
  const { window, YT, player, frame, wait } = await inWorld()
  const { document } = window
  const { Game, World, Battle, UI, E } = YT
  if (!World || !Battle || !UI || !E) throw new Error('no game')
  // Leaves the loading screen.
  keyboard('keydown', 'Shift', window)
  wait(1000)
  Object.assign(YT.GM, { noEncounter: true, invincible: true })
  World.draw = () => {}
  Battle.prototype.draw = () => {}
  UI.battleSpeed = 3
  E.gainExp(player, 1e8)
  E.autoAllocate(player)
  E.healFull(player)

  const press = (x: number, y: number, expected: Element = document.body) => {
    const hit = document.elementFromPoint(x, y)
    if (!hit || !expected.contains(hit))
      throw new Error(`${hit?.id || hit?.className} lies above "${expected.textContent}"`)
    touch(hit, 'touchstart', { x, y })
    // The browser lets a click follow, unless the touch has been answered.
    const { defaultPrevented } = touch(hit, 'touchend', { x, y })
    if (!defaultPrevented) hit.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX: x, clientY: y }))
  }
  const buttons = (text: string) =>
    [...document.querySelectorAll('button')].filter((one) => one.checkVisibility() && one.textContent.startsWith(text))

  /** Touches the button that begins with that text; of several the last, which lies on top. */
  const finger = (text: string) => {
    const found = buttons(text).at(-1)
    if (!found) throw new Error(`no button "${text}"`)
    const { x, y, width, height } = found.getBoundingClientRect()
    press(x + width / 2, y + height / 2, found)
  }

  /** Lets the game run until something has happened. */
  const until = (happened: () => boolean, what: string) => {
    for (let i = 0; i < 3000; i++) {
      if (happened()) return
      frame(100)
      wait(100)
    }
    throw new Error(`waited in vain for ${what}`)
  }

  /** Goes to a tile, or to the next one where a hero can stand. */
  const goTo = (map: Parameters<typeof Game.enterMap>[0], x: number, y: number) => {
    Game.enterMap(map)
    const near = [0, 1, -1].flatMap((dy) => [0, 1, -1].map((dx) => [32 * (x + dx) + 16, 32 * (y + dy) + 16] as const))
    const [px, py] = near.find(([at, below]) => World.canStand(at, below)) ?? []
    World.placeAt(px, py)
    until(() => World.fade <= 0 && !document.querySelector('.gain-bubble.on'), 'a free view')
    frame()
  }

  /** Talks to somebody, to the end or to the button that begins with `choice`. */
  const talkTo = (id: string, choice = '') => {
    const person = [YT.DATA?.npc(id), YT.Tower?.npc()].find((one) => one?.id === id)
    if (!person) throw new Error(`nobody is called ${id}`)
    goTo(person.map, person.x, person.y)
    finger(`与 ${person.name} 交谈`)
    while (document.querySelector('.dlg')) {
      if (choice && buttons(choice).some((one) => one.closest('.dlg'))) finger(choice)
      else press(window.innerWidth / 2, window.innerHeight / 3)
    }
    // Who only listened to a merchant stands in his shop.
    if (document.querySelector('.modal.steady')) finger('×')
  }

  /** Fights, by auto-battle or as `command` says each time, until the world is back. */
  const fight = (command = () => finger('自动')) => {
    until(() => Game.battle !== null, 'the fight')
    until(() => {
      if (Game.battle?.phase === 'command' && !UI.autoFight && buttons('自动').length > 0) command()
      if (buttons('确认').length > 0) finger('确认')
      return Game.state === 'world'
    }, 'the end of the fight')
  }

  const meet = (species: string[]) => Game.startBattle(species.map((id) => E.monsterRef(id)))

  /** Chooses the first enemy. */
  const pointAtEnemy = () => {
    const enemy = Game.battle?.enemies[0]
    const stage = document.getElementById('game')?.getBoundingClientRect()
    if (!enemy || !stage) throw new Error('nobody to point at')
    press(stage.x + (enemy.bx / 540) * stage.width, stage.y + ((enemy.by - 46) / 960) * stage.height)
  }
  return { YT, E, player, isPanelOpen: UI.isPanelOpen, finger, until, goTo, talkTo, meet, fight, pointAtEnemy }
}
