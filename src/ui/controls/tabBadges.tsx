/*
 * Draws the two marks that a tab's icon can carry: a count or word, and a plain dot. Both put the
 * same question to the notification badge store while rendering, and draw nothing until the store
 * is initialized and allows their key. As observers they render again when observable state read
 * for that answer changes. The value comes from the parent, and its type alone decides between the
 * look of a count and that of a word.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { motionTiming } from '../animation/easings';
import { ZoomInView } from '../animation/ZoomInView';
import { FontNames, MainColors, NeutralColors, PrimaryColors } from '../theme/tokens';

const kMostShown = 99;

interface TabBlankBadgeProps {
  /** Without one the badge cannot be switched off. */
  badgeKey?: string | null;
  /**
   * Comes last in the style lists, so it can override position, size and colour.
   */
  style?: StyleProp<ViewStyle>;
}

interface TabBadgeProps extends TabBlankBadgeProps {
  badgeValue: number | string;
}

/**
 * Call it while an observer renders, or changes in the store go unnoticed. `isBadgeEnabled` is not
 * asked before the store is initialized.
 */
const useIsShown = (badgeKey?: string | null) => {
  const badges = DependencyContainer.get(ScreenStoreTypes.NotificationBadge);
  return badges.initialized && badges.isBadgeEnabled(badgeKey);
};

/** The count on a tab's icon, up to 99. It pops up whenever it changes. */
export const TabBadge = observer(function TabBadge({ badgeKey, badgeValue, style }: TabBadgeProps) {
  // Only the number 0 hides the badge; the string '0' would show.
  if (!useIsShown(badgeKey) || badgeValue === 0) return null;
  // A string of digits counts as a word: '120' is shown in full, the number 120 as 99.
  const isNumber = typeof badgeValue === 'number';
  // The key makes React mount a new view for each new value, which starts the animation afresh.
  // Going from 120 to 130 pops too, though both read 99.
  return (
    <ZoomInView
      key={badgeValue}
      animationConfig={motionTiming('badgePop')}
      style={[styles.badge, isNumber ? styles.number : styles.word, style]}
    >
      <Text allowFontScaling={false} style={[styles.text, !isNumber && styles.wordText]}>
        {isNumber ? Math.min(badgeValue, kMostShown) : badgeValue}
      </Text>
    </ZoomInView>
  );
});

/** A dot on a tab's icon: something is new there. */
export const TabBlankBadge = observer(function TabBlankBadge({ badgeKey, style }: TabBlankBadgeProps) {
  return useIsShown(badgeKey) ? <View style={[styles.blank, style]} /> : null;
});

/**
 * Each radius is half its height, which keeps the ends round; change the two together. `word`
 * follows `badge` in the list, so its background wins.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -7,
    right: -8,
    height: 18,
    borderRadius: 9,
    backgroundColor: MainColors.tabBadge,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { width: 18 },
  word: { paddingHorizontal: 10, backgroundColor: PrimaryColors.sunflower },
  wordText: { color: NeutralColors.chocolateChip },
  text: {
    width: '100%',
    fontFamily: FontNames.helvetica,
    fontSize: 10,
    color: NeutralColors.white,
    textAlign: 'center',
    textAlignVertical: 'center',
  },
  blank: {
    position: 'absolute',
    top: -7,
    right: 0,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: MainColors.tabBadge,
  },
});
