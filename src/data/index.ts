/*
 * Merges the exports of the catalogue modules into one flat object and assigns it to `YT.DATA`.
 * The modules share one set of keys: where two export the same name, the one spread later wins, so
 * a new export needs a name that is not yet taken.
 */
import { YT } from '../namespace'
import * as achievements from './achievements'
import * as blackMarket from './black-market'
import * as equipment from './equipment'
import * as items from './items'
import * as ladder from './ladder'
import * as monsters from './monsters'
import * as names from './names'
import * as people from './people'
import * as petDex from './pet-dex'
import * as quests from './quests'
import * as sects from './sects'
import * as shops from './shops'
import * as skillEffects from './skill-effects'
import * as skills from './skills'
import * as treasure from './treasure'

/** The catalogues. They are complete once loaded, and nobody changes them. */
export const DATA = {
  ...sects,
  ...skills,
  ...skillEffects,
  ...ladder,
  ...monsters,
  ...equipment,
  ...items,
  ...people,
  ...shops,
  ...quests,
  ...achievements,
  ...treasure,
  ...blackMarket,
  ...petDex,
  ...names,
}
export type Data = typeof DATA

// Imports are evaluated first, so the tables are built by now.
YT.DATA = DATA
