/*
 * Gathers from several stores what a card shows of a player, as plain values taken at the time of
 * building. Later changes in the stores reach a card only when its data is built again.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { UserModel } from '@/features/players';
import { getProfileFrameUrl } from '@/ui/pictures/getProfileFrameUrl';
import type { AvatarUser } from '@/ui/players/avatarParts';
import type { AfterTurnUserData } from '../models/AfterTurnCellData';
import { isStreakValid, rivalryWith } from './streaks';

/** As the native board reads it. */
const kPictureSize = 100;

/**
 * The rivalry is looked up once and decides about the streak fields. Without a valid streak,
 * spreading `false` adds nothing, so the three keys are absent. The stores for levels and streaks
 * are optional, and their fields stay undefined without them.
 */
export function buildUserData(user: UserModel): AfterTurnUserData {
  const configStore = DependencyContainer.get(DomainStoreTypes.Config);
  const rivalryStats = rivalryWith(user);
  const showStreaks = isStreakValid(rivalryStats);
  return {
    // 0 as long as nothing is known of levels.
    achievementLevel:
      DependencyContainer.find(DomainStoreTypes.Achievements)?.displayableLevel(user.level) || undefined,
    hubixId: user.id,
    isOnline: DependencyContainer.get(DomainStoreTypes.Presence).isOnline(user.id),
    plid: user.vantrel_account_id,
    profileFrameUrl: getProfileFrameUrl(user as AvatarUser),
    profilePictureUrl: user.getImageUrl(kPictureSize, configStore.getString('FacebookProfileUrlFormatter')),
    rivalryStats,
    showStreaks,
    ...(showStreaks && {
      streakCount: rivalryStats?.streak,
      streakDeadline: rivalryStats?.streak_deadline,
      streakLevel: rivalryStats && DependencyContainer.find(ScreenStoreTypes.Streaks)?.getLevelForStreak(rivalryStats),
    }),
  };
}
