import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { buildProgressInlineNotification } from '@/ui/notices/buildProgressInlineNotification';
import type { InlineNotificationOptions } from '@/ui/notices/InlineNotificationOptions';
import { kAchievementInlineNotificationIdentifier } from '@/ui/notices/InlineNotificationTaxonomy';
import { AchievementIcon } from '../list/AchievementIcon';
import type { AchievementCardModel } from '../models/AchievementCardModel';
import '../texts/achievementTexts';

/** A notice of how far the player has come with an achievement. */
export const createProgressNotif = (
  target: number,
  score: number,
  card: AchievementCardModel,
): InlineNotificationOptions =>
  buildProgressInlineNotification({
    inlineNotifOptions: {
      kind: 'answer',
      uniqueIdentifier: `${kAchievementInlineNotificationIdentifier}_${card.achievement.id}`,
    },
    notifProps: {
      message: sprintf(loc('lrm3_achievement_progress_notif_title'), card.achievementTier.localizedTitle),
      renderLeftDecoration: () => <AchievementIcon model={card} style={{ width: 45, height: 50 }} />,
    },
    progressBarProps: { progress: 0, animateToValue: Math.min(score, target), goal: target },
  });
