import { StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { FontNames, MainColors, NeutralColors, PrimaryColors } from '../theme/tokens';
import '../texts/uiTexts';
import { Bubble, type BubbleProps } from './Bubble';
import { spokenNews } from './NewsDot';

interface BadgeBubbleProps extends BubbleProps {
  /** The spot that the notification badge store may switch off. */
  badgeKey: string | null;
  renderIfZero?: boolean;
}

const spokenWaiting = (value: number | string) =>
  Number(value) > 0 ? loc('waiting_count', { count: Number(value) }) : undefined;

/** A count of people who wait for the player. It follows the badge store when its owner is drawn again. */
export function BadgeBubble({ badgeKey, renderIfZero = false, style, textStyle, ...props }: BadgeBubbleProps) {
  const badges = DependencyContainer.get(ScreenStoreTypes.NotificationBadge);
  if (!badges.initialized || !badges.isBadgeEnabled(badgeKey)) return null;
  if (!props.value && !renderIfZero) return null;
  return (
    <Bubble
      label={spokenWaiting(props.value)}
      {...props}
      style={[styles.badge, style]}
      textStyle={[styles.text, textStyle]}
    />
  );
}

/** A count of what is new and can wait. */
export const NewsBubble = ({ style, textStyle, ...props }: BadgeBubbleProps) => (
  <BadgeBubble
    label={spokenNews(Number(props.value))}
    {...props}
    style={[styles.news, style]}
    textStyle={[styles.newsText, textStyle]}
  />
);

const styles = StyleSheet.create({
  badge: { backgroundColor: MainColors.badge, borderWidth: 0, paddingHorizontal: 6 },
  text: { fontFamily: FontNames.helvetica },
  news: { backgroundColor: PrimaryColors.sunflower },
  newsText: { color: NeutralColors.chocolateChip },
});
