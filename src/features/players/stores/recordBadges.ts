import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { isObject } from '@/core/utils/isObject';
import type { ProfileModel } from '../models/ProfileModel';

/** Puts a list of badges, as servers send it, onto the profile of their owner. */
export function recordBadges(profile: ProfileModel, badges: unknown): void {
  const badgeStore = DependencyContainer.find(DomainStoreTypes.Badge);
  if (badgeStore) return badgeStore.mergeBadgeUserData(profile, badges);
  // The store loads later, and asks then what the badges look like. Who has which must not get lost.
  for (const badge of Array.isArray(badges) ? (badges as unknown[]) : []) {
    const { badge_id, inventory_item } = Object(badge) as { badge_id?: unknown; inventory_item?: unknown };
    const { awarded_at = '' } = (isObject(inventory_item) ? inventory_item : {}) as { awarded_at?: string };
    if (Number(badge_id) > 0) profile.updateBadgeUserData({ badge_id: Number(badge_id) }, awarded_at);
  }
}
