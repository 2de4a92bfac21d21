/** What one test has measured. */
export interface ProbeResult {
  key: string
  label: string
  /** Frames a second, on average. */
  fps: number
  /** Frames that came noticeably late. */
  hitches: number
  /** How many gaps between frames were measured. */
  n: number
  /** The GPU, as it names itself; empty for a test without it. */
  renderer: string
  /** Why there was nothing to measure. */
  error?: string
}

const IS_SOFTWARE = /swiftshader|software|llvmpipe|softpipe/i
const MOST_OF_NAME = 60

/** What the tests say about drawing with the GPU on this device. */
export function verdict(results?: readonly ProbeResult[] | null): string {
  if (!results?.length) return '未测试'
  if (results.some(({ error }) => error)) return '该内核 WebGL 不可用：WebGL 路线排除，只剩引擎原生方案'
  // Of several results of one test, the last counts.
  const [plain, blit, webgl] = ['canvas2d', 'blit', 'webgl'].map((key) => results.findLast((one) => one.key === key))
  const name = blit?.renderer || webgl?.renderer || ''
  if (IS_SOFTWARE.test(name)) {
    return `结论：本机 WebGL 为软渲染（${name.slice(0, MOST_OF_NAME)}），结果不可作定论——请在目标真机上重跑本测试`
  }
  if (!plain || !webgl) return '结果不完整'
  if (plain.hitches < 2) return '本次未复现卡顿（对照基线不卡），结论不可判定，请在卡顿时段重测'
  if (webgl.hitches > 1) return '结论：该内核 WebGL 也无法避免卡顿 → WebGL 路线排除，只剩引擎原生方案'
  if (blit && blit.hitches <= 1) {
    return '结论：WebGL 通道可用，转发方案（B）与原生绘制（C）均不卡 → 渲染层换 WebGL 可根治，优先采用转发方案（游戏代码零重写）'
  }
  return '结论：WebGL 原生绘制不卡 → 渲染层迁移到 WebGL 可根治（需渲染器改造）'
}
