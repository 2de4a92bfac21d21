import { Art } from '../../../art'
import type { EnvTheme } from '../../../art/tokens'
import { type Table, table } from '../../../core'
import type { Battle } from '../../battle'

/** What a stage is made of: the far silhouettes, the props in the middle, and the texture of the ground. */
export interface StageSpec {
  far: string
  mid: string | null
  groundK: string
}

const FIELD: StageSpec = { far: 'hill', mid: null, groundK: 'grassy' }

/** The stages by the tint of the map. */
// biome-ignore format: a table
const STAGE_OF_TINT = table<StageSpec>({
  jiang:  { far: 'hill',     mid: 'jiang',    groundK: 'slate'  },
  tang:   { far: 'city',     mid: 'tang',     groundK: 'slate'  },
  sea:    { far: 'seaweed',  mid: 'sea',      groundK: 'wet'    },
  plain:  { far: 'hill2',    mid: 'plain',    groundK: 'grassy' },
  forest: { far: 'canopy',   mid: 'forest',   groundK: 'grassy' },
  ghost:  { far: 'spire',    mid: 'ghost',    groundK: 'dark'   },
  heaven: { far: 'palace',   mid: 'heaven',   groundK: 'jade'   },
  moon:   { far: 'moon',     mid: 'moontwig', groundK: 'frost'  },
  temple: { far: 'mountain', mid: 'temple',   groundK: 'sand'   },
  field:  FIELD,
})

/** What has no stage of its own, and has been reported. */
const reported = new Set<string>()

/** The stage of a battle's map: by its tint, or else by its kind of land. */
export function stageOf({ tint, theme }: Pick<Battle, 'tint' | 'theme'>): StageSpec {
  const name = tint ?? theme
  const stage = STAGE_OF_TINT[name]
  if (!stage && !reported.has(name)) {
    reported.add(name)
    console.warn(`[battleStage] 未知 tint「${name}」回退 field 场地（应补 STAGE_OF_TINT 显式映射）`)
  }
  return stage ?? FIELD
}

const environments: Table<EnvTheme> = table(Art.TOK.env)

/** The colours of the place, found the same way. */
export function environmentOf({ tint, theme }: Pick<Battle, 'tint' | 'theme'>): EnvTheme {
  const { city, mountain, field } = Art.TOK.env
  return environments[tint ?? ''] ?? (theme === 'city' ? city : theme === 'mountain' ? mountain : field)
}
