/*
 * Builds the dock of battle commands from one table, in which each row pairs an action with an
 * optional check for what is missing. That check runs in two places: refreshCommands greys the
 * buttons with it, and a press asks it again before acting. Attack and defend are submitted at
 * once, whereas skills, items and pets go through a sheet, and fleeing through a confirmation. A
 * press counts only while the battle is in its command phase.
 */
import type { Battle } from '../../battle/battle'
import { tameable } from '../../battle/capture'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { button, h, write } from '../parts/elements'
import { refuse } from '../parts/tell'
import { UI } from '../ui'
import { petsInReserve, showItems, showPets, showSkills, showTools } from './sheets'

type Act = (battle: Battle, player: PlayerRecord) => void
/** What is missing for a command; nothing when it can be given. */
type Lack = (battle: Battle, player: PlayerRecord) => string

// biome-ignore format: a table
const commands = [
  command('attack',  '攻击', (battle) => battle.submit({ type: 'attack' })),
  command('skill',   '法术', showSkills, lackOfMana),
  command('item',    '道具', showItems),
  command('defend',  '防御', (battle) => battle.submit({ type: 'defend' })),
  command('capture', '捕捉', capture,    lackOfPrey),
  command('summon',  '召唤', showPets,   lackOfPets),
  command('flee',    '逃跑', flee),
]

/** What the hero can do, one below the other. */
export const commandDock = h(
  'div',
  { id: 'dock-grid' },
  commands.map(({ node }) => node),
)

/** One button. When something is missing, it is grey, and says what. */
function command(key: string, label: string, act: Act, lack: Lack = () => '') {
  const press = () => {
    const { battle, player } = YT.Game
    // Battle and phase are read at each press, because the button is made once and outlives the
    // battle it was last used in.
    if (!player || battle?.phase !== 'command') return
    const missing = lack(battle, player)
    if (missing) {
      refuse(missing)
      return
    }
    YT.sfx('click')
    act(battle, player)
  }
  const node = button(`cmd-btn dock-btn k-${key}`, label, press, '')
  return { key, node, lack }
}

export function refreshCommands(): void {
  const { battle, player } = YT.Game
  if (!battle || !player) return
  for (const { key, node, lack } of commands) {
    // Outside the command phase nothing counts as missing, so no button is grey then.
    const why = battle.phase === 'command' ? lack(battle, player) : ''
    // Comparing first spares a write to the page in frames where the reason is the same.
    if (node.dataset.why !== why) node.dataset.why = why
    node.classList.toggle('dis', why !== '')
    if (key === 'capture') write(node, captureLabel(player))
  }
}

function captureLabel(player: PlayerRecord): string {
  // All kinds are added up: 2 of one tool and 3 of another show ×5.
  const tools = E.captureItems(player).reduce((sum, id) => sum + E.bagCount(player, id), 0)
  return tools > 0 ? `捕捉 ×${tools}` : '捕捉'
}

function lackOfMana({ playerUnit }: Battle, player: PlayerRecord): string {
  return E.playerSkills(player).some(({ cost }) => cost <= playerUnit.mp) ? '' : '缺魔法'
}

function lackOfPrey({ enemies }: Battle, player: PlayerRecord): string {
  // The order decides which reason is shown: tools, then prey, then room. With pets.length equal
  // to E.PET_ROOM the last one applies.
  if (E.captureItems(player).length === 0) return '无道具'
  if (!enemies.some((enemy) => enemy.alive && tameable(enemy))) return '无可捕'
  return player.pets.length < E.PET_ROOM ? '' : '无空栏'
}

function lackOfPets(battle: Battle, player: PlayerRecord): string {
  // The same list that showPets offers, so button and sheet agree.
  if (petsInReserve(battle, player).length === 0) return '无灵宠'
  return battle.hasRoomForPet() ? '' : '无空位'
}

/** With one kind of tool there is nothing to choose. */
function capture(battle: Battle, player: PlayerRecord): void {
  const [itemId, another] = E.captureItems(player)
  if (another) showTools(battle, player)
  else battle.submit({ type: 'capture', itemId })
}

function flee({ isBoss }: Battle): void {
  if (isBoss) {
    refuse('BOSS 战无法逃跑！')
    return
  }
  const go = () => {
    // The round may have begun without an answer.
    const { battle } = YT.Game
    if (battle?.phase === 'command') battle.submit({ type: 'flee' })
  }
  UI.confirm('确定要逃跑吗？逃跑失败将浪费一个回合。', go, '确认逃跑', { danger: true })
}
