import { Image, StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { ChallengeProgress } from '@/debug/controls/DebugChallengeProgressSelector';
import { buildProgressInlineNotification } from '@/ui/notices/buildProgressInlineNotification';
import type { InlineNotificationOptions } from '@/ui/notices/InlineNotificationOptions';
import type { FlashEventChallenge } from './FlashEventChallenge';
import { FlashEventsTaxonomy } from './FlashEventsTaxonomy';

/** Tells how far the player has come in an event. Developers try it with `shares` of the goal. */
export function buildFlashEventProgressInlineNotification(
  event: FlashEventChallenge,
  previousProgress: number | undefined,
  shares?: ChallengeProgress,
): InlineNotificationOptions {
  const { challengeModel, goal, localizedData, logoImageSource, message, progress, rewardImageSource } = event;
  const flashEventUIStore = DependencyContainer.get(ScreenStoreTypes.FlashEvent);
  const [reward] = flashEventUIStore.shouldShowRewardContents ? [] : flashEventUIStore.getRewardPackages(event);
  const open = () => {
    if (!challengeModel.configData) return;
    FlashEventsTaxonomy.trackClickedProgressInlineNotification(event);
    void flashEventUIStore.showInfoDialog(event);
  };
  return buildProgressInlineNotification({
    inlineNotifOptions: {
      kind: 'news',
      uniqueIdentifier: `FlashEventProgressInlineNotification${challengeModel.id}`,
      onPress: open,
      // The dialog with the shares stays, for others to be tried.
      overDialogs: shares !== undefined,
    },
    notifProps: {
      title: localizedData.title,
      message,
      renderLeftDecoration: () => logoImageSource && <Image source={logoImageSource} style={styles.logo} />,
    },
    progressBarProps: {
      enableAnimation: true,
      goal,
      progress: shares ? Math.floor(shares.previousPercentProgress * goal) : (previousProgress ?? progress),
      animateToValue: shares ? Math.floor(shares.currentPercentProgress * goal) : progress,
      packageImageSource: reward,
      thumbnailSource: rewardImageSource,
      style: styles.bar,
    },
  });
}

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', width: 60, height: 60, resizeMode: 'contain' },
  /** The reward hangs over the bar's left end. */
  bar: { marginTop: 14, marginBottom: 12, marginLeft: 22 },
});
