import { StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { FontNames, MainColors, NeutralColors, PrimaryColors } from '../theme/tokens';
import { Bubble, type BubbleProps } from './Bubble';

interface BadgeBubbleProps extends BubbleProps {
  /** The spot that the notification badge store may switch off. */
  badgeKey: string | null;
  renderIfZero?: boolean;
}

/** A count of people who wait for the player. It follows the badge store when its owner is drawn again. */
export function BadgeBubble({ badgeKey, renderIfZero = false, style, textStyle, ...props }: BadgeBubbleProps) {
  const badges = DependencyContainer.get(ScreenStoreTypes.NotificationBadge);
  if (!badges.initialized || !badges.isBadgeEnabled(badgeKey)) return null;
  if (!props.value && !renderIfZero) return null;
  return <Bubble {...props} style={[styles.badge, style]} textStyle={[styles.text, textStyle]} />;
}

/** A count of what is new and can wait. */
export const NewsBubble = ({ style, textStyle, ...props }: BadgeBubbleProps) => (
  <BadgeBubble {...props} style={[styles.news, style]} textStyle={[styles.newsText, textStyle]} />
);

const styles = StyleSheet.create({
  badge: { backgroundColor: MainColors.badge, borderWidth: 0, paddingHorizontal: 6 },
  text: { fontFamily: FontNames.helvetica },
  news: { backgroundColor: PrimaryColors.sunflower },
  newsText: { color: NeutralColors.chocolateChip },
});
