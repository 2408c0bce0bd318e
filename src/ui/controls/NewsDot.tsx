import { observer } from 'mobx-react-lite';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import '../texts/uiTexts';
import { motionTiming } from '../animation/easings';
import { ZoomInView } from '../animation/ZoomInView';
import { NeutralColors, PrimaryColors } from '../theme/tokens';

interface NewsDotProps {
  /** How much is new. Only those who hear the screen are told. */
  count: number;
  /** The spot that the notification badge store may switch off. */
  badgeKey?: string | null | undefined;
  /** The colour of the ring that sets it off from what it lies on. */
  ringColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** Something new that can wait. Numbers in red are for people who wait for the player. */
export const NewsDot = observer(function NewsDot({
  count,
  badgeKey,
  ringColor = NeutralColors.white,
  style,
}: NewsDotProps) {
  const badges = DependencyContainer.get(ScreenStoreTypes.NotificationBadge);
  if (count <= 0 || !badges.initialized || !badges.isBadgeEnabled(badgeKey)) return null;
  return (
    <ZoomInView animationConfig={motionTiming('badgePop')} style={[styles.place, style]}>
      <View
        accessible
        role="img"
        aria-label={spokenNews(count)}
        style={[styles.dot, { boxShadow: `0 0 0 2px ${ringColor}` }]}
      />
    </ZoomInView>
  );
});

/** For a button that carries a dot: its own name hides what is drawn on it. */
export const spokenNews = (count: number): string | undefined => (count > 0 ? loc('news_count', { count }) : undefined);

const kDot = 11;

const styles = StyleSheet.create({
  place: { position: 'absolute', top: -4, right: -3, pointerEvents: 'none' },
  dot: { width: kDot, height: kDot, borderRadius: kDot / 2, backgroundColor: PrimaryColors.sunflower },
});
