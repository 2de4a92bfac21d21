/*
 * Checks the tables once on load, through the call at the end. Each generator yields one text per
 * fault, and `validateEquipConfig` collects them all before it throws, so a single error lists
 * everything.
 */
import { EQ_AFF, EQ_QTY, EQ_SOCK, SOCK_CAP } from '../equipment'
import { ITEMS } from './catalogue'
import { GEM_ID, GEM_LV_MAX, GEMS, gemStats } from './gems'

/** Stops the start of the game when the tables of equipment and gems contradict each other. */
export function validateEquipConfig(): void {
  const faults = [...affixFaults(), ...qualityFaults(), ...gemFaults()]
  if (faults.length > 0) throw new Error(`[items] 装备配置校验失败：${faults.join('；')}`)
}

function* affixFaults(): Iterable<string> {
  if (!EQ_AFF.pool?.length) yield 'EQ_AFF.pool 为空'
  if (!EQ_AFF.kInt) yield 'EQ_AFF.kInt 缺失'
}

function* qualityFaults(): Iterable<string> {
  if ([EQ_QTY, EQ_SOCK, SOCK_CAP].some((table) => table.length !== 5)) yield '品阶区间表必须 5 档'
  for (const [i, lines] of EQ_QTY.entries()) {
    const [sockets, cap] = [EQ_SOCK[i], SOCK_CAP[i]]
    // A missing row means that the lengths differ, which the check above has already reported.
    if (!sockets || cap === undefined) return
    if (!within(lines, 5)) yield `EQ_QTY[${i}] 非法`
    if (!within(sockets, 3)) yield `EQ_SOCK[${i}] 非法`
    // A piece could otherwise start with more sockets than its cap allows.
    if (cap < sockets[1]) yield `SOCK_CAP[${i}] 小于区间上限`
  }
}

/**
 * Both ends count: [0, 5] passes with a limit of 5, [3, 2] fails.
 */
function within([min, max]: readonly [number, number], limit: number): boolean {
  return min >= 0 && max <= limit && min <= max
}

function* gemFaults(): Iterable<string> {
  const bases: string[] = []
  for (const [id, gem] of Object.entries(GEMS)) {
    if (!gem) continue
    bases.push(gem.base)
    if (!ITEMS[gem.base]) yield `宝石 ${id} 基础素材 ${gem.base} 不存在`
    for (let lv = 1; lv <= GEM_LV_MAX; lv++) {
      if (!gemStats(id, lv)) yield `宝石 ${id} 等级 ${lv} 数值缺失`
      if (!ITEMS[GEM_ID(id, lv)]) yield `宝石道具 ${GEM_ID(id, lv)} 未生成`
    }
  }
  for (const [i, base] of bases.entries()) {
    // `indexOf` finds the first use, so only repeats are reported: the third of a, b, a has 0 < 2.
    if (bases.indexOf(base) < i) yield `素材 ${base} 被多个宝石引用`
  }
}

validateEquipConfig()
