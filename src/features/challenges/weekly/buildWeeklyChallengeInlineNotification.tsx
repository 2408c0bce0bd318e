import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { loc } from '@/core/text/loc';
import { percentText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import type { InlineNotificationOptions } from '@/ui/notices/InlineNotificationOptions';

/** Tells how far the player has come in the week's challenge. */
export const buildWeeklyChallengeInlineNotification = (
  badge: ImageSourcePropType | undefined,
  percent: number,
): InlineNotificationOptions => ({
  kind: 'news',
  uniqueIdentifier: 'WeeklyChallengeInlineNotification',
  autoDismissTime: 5 * kSecondInMillis,
  showClose: true,
  renderContent: () => (
    <DefaultInlineNotification
      title={loc('weekly_challenge_inline_notification_title')}
      message={sprintf(loc('weekly_challenge_inline_notification_subtitle'), percentText(percent))}
      renderLeftDecoration={() => badge && <Image source={badge} resizeMode="contain" style={styles.badge} />}
    />
  ),
});

const styles = StyleSheet.create({ badge: { width: 56, height: 56 } });
