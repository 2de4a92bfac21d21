/*
 * Names the hero's tabs and gives other screens their entry points to them; the bodies here do
 * nothing.
 */
import type { EquipSlot } from '../../data/words'

export type HeroTab = 'attr' | 'bag' | 'skill' | 'pet'

export function openHeroCenter(_tab?: string, _focusSlot?: EquipSlot): void {}

export function openStatus(): void {}

export function openBag(): void {}

export function openSkill(): void {}

export function openPets(_sub?: string): void {}
