import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { type HostInstance, Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, radii, semantic, velvetShadows } from '@/ui/theme/tokens';
import '../texts/achievementTexts';
import { PagesBar } from './PagesBar';

/** In points. */
export const kAchievementsHudHeight = 74;

interface AchievementsHudProps {
  /** In place of the pages that the player has. */
  pages?: number | undefined;
  pageIconRef?: Ref<HostInstance> | undefined;
  style?: StyleProp<ViewStyle>;
}

/** The book that the player reads, the way through it, and the next one. Nothing until the levels are known. */
export const AchievementsHud = observer(function AchievementsHud({ pageIconRef, pages, style }: AchievementsHudProps) {
  const { getLevel, maxLevel, playerLevel: level } = DependencyContainer.get(DomainStoreTypes.Achievements);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const isNarrow = useIsNarrow();
  const { velvet, velvetBack } = SkuUtils.getColours();
  const goal = getLevel(level)?.xp_to_next_level ?? 0;
  const read = Math.min(pages ?? loggedInUser?.xp_for_current_level ?? 0, goal);
  const hasNext = level < maxLevel;
  if (level < 1) return <View style={[styles.panel, style]} />;
  return (
    <Gradient colors={velvet} style={[styles.panel, { boxShadow: velvetShadows.card(velvetBack) }, style]}>
      <Book picture={Images.book_level} level={level} />
      <View style={styles.middle}>
        <View style={styles.line}>
          {/* There is room for one of them, and the book says the level, too. */}
          {!isNarrow && (
            <FittingText numberOfLines={1} style={styles.level}>
              {sprintf(loc('lrm3_achievements_level'), numberText(level))}
            </FittingText>
          )}
          <FittingText numberOfLines={1} style={styles.rest}>
            {hasNext
              ? sprintf(loc('lrm3_achievements_pages_to_go', { count: goal - read }), numberText(goal - read))
              : loc('lrm3_achievements_top_level')}
          </FittingText>
        </View>
        <PagesBar key={level} pages={read} goal={goal} pageIconRef={pageIconRef} />
      </View>
      {hasNext && <Book picture={Images.book_level_ahead} level={level + 1} />}
    </Gradient>
  );
});

const Book = ({ level, picture }: { level: number; picture: Picture }) => (
  <View style={styles.book}>
    <Image source={picture} style={styles.cover} />
    <Text allowFontScaling={false} style={styles.number}>
      {level}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: kAchievementsHudHeight,
    borderRadius: radii.panel,
    paddingHorizontal: 9,
  },
  middle: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 8 },
  level: { flexShrink: 0, fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.white },
  rest: {
    flexShrink: 1,
    fontFamily: FontNames.museo500,
    fontSize: 14,
    lineHeight: 18,
    color: semantic.quietTextOnVelvet,
  },
  book: { width: 56, height: 62 },
  cover: { width: 56, height: 62 },
  number: {
    position: 'absolute',
    top: 11,
    right: 3,
    left: 13,
    fontFamily: FontNames.museo700,
    fontSize: 22,
    lineHeight: 26,
    textAlign: 'center',
    color: NeutralColors.white,
  },
});
