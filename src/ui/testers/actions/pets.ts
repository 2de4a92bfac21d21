/*
 * Lets testers raise, record, catch, heal and release pets. The deeds leave the work on a pet to E
 * and return a text with the outcome.
 */
import { pick } from '../../../core'
import { DATA } from '../../../data'
import { E } from '../../../rules'
import type { PlayerRecord } from '../../../rules/records'
import { type ActionGroup, deed } from './action'

// biome-ignore format: a table
export const PETS: ActionGroup = {
  title: '🐾 灵宠',
  acts: [
    deed('petmax',   '出战灵宠全满级', raise),
    deed('petdex',   '全图鉴收录', recordAll),
    deed('petrand',  '随机获得一只灵宠', catchAny),
    deed('petheal',  '灵宠全部满血', healAll),
    deed('petclear', '放生所有未出战灵宠（清栏）', releaseResting),
  ],
}

function raise(p: PlayerRecord): string {
  E.raiseTeam(p)
  return '出战灵宠全满级'
}

function recordAll(p: PlayerRecord): string {
  const species = DATA.MONSTERS.filter(({ capture }) => capture)
  for (const { id } of species) E.recordSpecies(p, id)
  // Counts all species that can be caught, including those recorded before.
  return `图鉴收录 +${species.length}`
}

function catchAny(p: PlayerRecord): string {
  // Checked before a pet is made, so a full pen changes nothing.
  if (p.pets.length >= E.PET_ROOM) return '灵宠栏已满！'
  const species = pick(DATA.MONSTERS.filter(({ capture }) => capture))
  if (!species) return '无可用灵宠'
  const { name } = E.addPet(p, E.newPet(species.id, p.lv, p))
  return `获得灵宠：${name}`
}

function healAll(p: PlayerRecord): string {
  for (const pet of p.pets) E.fillPools(pet)
  return '灵宠全部回满'
}

function releaseResting(p: PlayerRecord): string {
  // The filter makes a new array, so the loop below doesn't walk p.pets while pets are leaving it.
  const resting = p.pets.filter(({ uid }) => !p.team.includes(uid))
  for (const { uid } of resting) E.partWith(p, uid)
  // p.pets is read after the releases, so the first number in the brackets is what remains.
  return `已放生 ${resting.length} 只未出战灵宠（栏 ${p.pets.length}/${E.PET_ROOM}）`
}
