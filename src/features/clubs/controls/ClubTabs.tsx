import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { BadgeBubble, NewsBubble } from '@/ui/controls/BadgeBubble';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Dot } from '@/ui/controls/Dot';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { ClubSurfaceColors } from '../featureColours';

/** What there is to choose from in a club's head. */
export const ClubTabs = ({ children }: { readonly children: ReactNode }) => (
  <View role="tablist" style={styles.tabs}>
    {children}
  </View>
);

interface ClubTabProps {
  title: string;
  isSelected: boolean;
  badgeCount?: number;
  badgeKey?: NotificationBadgeKey | undefined;
  /** `badgeCount` counts things, not people who wait: the badge is yellow. */
  isNews?: boolean;
  /** There is something new that nobody counts. */
  hasNews?: boolean;
  onPress: () => void;
}

/** One of them. */
export const ClubTab = ({
  title,
  isSelected,
  badgeCount = 0,
  badgeKey,
  isNews = false,
  hasNews = false,
  onPress,
}: ClubTabProps) => {
  const Badge = isNews ? NewsBubble : BadgeBubble;
  return (
    <BetterTouchableOpacity
      accessibilityRole="tab"
      accessibilityState={{ selected: isSelected }}
      activeOpacity={1}
      debounceDuration={0}
      onPress={onPress}
      style={[styles.tab, isSelected && styles.selected]}
    >
      <FittingText numberOfLines={1} style={[styles.title, isSelected && styles.selectedTitle]}>
        {title}
      </FittingText>
      {!isSelected && <Badge value={badgeCount} fontSize={12} badgeKey={badgeKey ?? null} style={styles.badge} />}
      {!isSelected && hasNews && badgeCount === 0 && <Dot style={styles.dot} />}
    </BetterTouchableOpacity>
  );
};

const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    height: 40,
    marginHorizontal: 12,
    marginBottom: 12,
    padding: 3,
    borderRadius: 20,
    backgroundColor: ClubSurfaceColors.tabs,
  },
  /** Long names take more room: all keep their size where there is enough for them together. */
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 17,
  },
  selected: { backgroundColor: NeutralColors.white },
  title: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 21, color: NeutralColors.white },
  selectedTitle: { fontFamily: FontNames.museo700, color: NeutralColors.quillInk },
  badge: { position: 'absolute', top: -8, right: 6, boxShadow: `0 0 0 2px ${ClubSurfaceColors.badgeRing}` },
  dot: { top: -3, right: 12, width: 11, height: 11, boxShadow: `0 0 0 2px ${ClubSurfaceColors.badgeRing}` },
});
