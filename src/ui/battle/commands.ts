import type { Battle } from '../../battle/battle'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { button, h, write } from '../parts/elements'
import { refuse } from '../parts/tell'
import { UI } from '../ui'
import { petsInReserve, showItems, showPets, showSkills, showTools } from './sheets'

type Act = (battle: Battle, player: PlayerRecord) => void
type Test = (battle: Battle, player: PlayerRecord) => boolean

// biome-ignore format: a table
const commands = [
  command('attack',  '攻击', (battle) => battle.submit({ type: 'attack' })),
  command('skill',   '法术', showSkills, '缺魔法', canCast),
  command('item',    '道具', showItems),
  command('defend',  '防御', (battle) => battle.submit({ type: 'defend' })),
  command('capture', '捕捉', capture,    '无道具', (_, player) => E.captureItems(player).length > 0),
  command('summon',  '召唤', showPets,   '无灵宠', (battle, player) => petsInReserve(battle, player).length > 0),
  command('flee',    '逃跑', flee),
]

/** What the hero can do, one below the other. */
export const commandDock = h(
  'div',
  { id: 'dock-grid' },
  commands.map(({ node }) => node),
)

/** One button. When `isPossible` says no, it is grey, and says what is missing. */
function command(key: string, label: string, act: Act, missing = '', isPossible: Test = () => true) {
  const press = () => {
    const { battle, player } = YT.Game
    if (!player || battle?.phase !== 'command') return
    if (!isPossible(battle, player)) {
      refuse(missing)
      return
    }
    YT.sfx('click')
    act(battle, player)
  }
  const node = button(`cmd-btn dock-btn k-${key}`, label, press, '')
  return { key, node, missing, isPossible }
}

export function refreshCommands(): void {
  const { battle, player } = YT.Game
  if (!battle || !player) return
  for (const { key, node, missing, isPossible } of commands) {
    const why = battle.phase !== 'command' || isPossible(battle, player) ? '' : missing
    if (node.dataset.why !== why) node.dataset.why = why
    node.classList.toggle('dis', why !== '')
    if (key === 'capture') write(node, captureLabel(player))
  }
}

function captureLabel(player: PlayerRecord): string {
  const tools = E.captureItems(player).reduce((sum, id) => sum + E.bagCount(player, id), 0)
  return tools > 0 ? `捕捉 ×${tools}` : '捕捉'
}

function canCast({ playerUnit }: Battle, player: PlayerRecord): boolean {
  return E.playerSkills(player).some(({ cost }) => cost <= playerUnit.mp)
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
