import { holdGame } from '../harness'

export const lin = { name: '林夏', sect: 'putuo', gender: 'f' } as const

/** A game at the title, and what the player is told from now on. */
export async function atTitle() {
  const game = await holdGame()
  const told: string[] = []
  const { UI } = game.YT
  Object.assign(UI ?? {}, {
    toast: (text: string) => told.push(text),
    sysMsg: (_type: string, text: string) => told.push(text),
    openWelcome: () => told.push('welcome'),
    openCheckin: () => told.push('check-in'),
  })
  return { ...game, told }
}

/** A game with a hero in the first town, the greeting over. */
export async function inWorld() {
  const game = await atTitle()
  game.YT.Game.startNew(lin)
  game.wait(500)
  game.told.length = 0
  const { player } = game.YT.Game
  if (!player) throw new Error('nobody plays')
  return { ...game, player }
}
