/*
 * Draws one tier of a league as a pressable metal piece with its prizes. The club's own tier is
 * larger and more strongly coloured and carries a name plate, while the others show a Roman
 * number. The first prize supplies the big picture, and the second, if there is one, supplies the
 * count beneath it. Colours come from the league through the screen store, and a press is left to
 * the owner.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { numberText } from '@/core/text/numberText';
import { GuildsLeaderboardUtils } from '@/features/clubs';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { colourBetween } from '@/ui/theme/colourHelpers';
import { ClubPrimaryColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { tierName } from '../leagueLooks';
import type { RankRewards } from '../models/GuildsLeaderboardRewardConfigModel';
import { isBox, nameOfPrize, pictureOf, type Prize, prizesIn } from './prizes';

export interface TierReward {
  readonly tier: string;
  /** The rewards of the first rank. */
  readonly rewardData: RankRewards;
}

interface TierRewardCellProps {
  league: string;
  tierRewardData: TierReward;
  /**
   * Besides the look, this sets the selected state that screen readers announce.
   */
  isCurrentTier: boolean;
  onPress: () => unknown;
}

/** How much white is in a tier's metal. */
const kOwnTint = 0.25;
/**
 * For the other tiers: more white makes them paler, so the club's own stands out.
 */
const kTint = 0.72;

/**
 * Returns the two colours of the face and the one behind it, ready to be spread into Piece. The
 * own tier takes the league's border colour at the back, the others its bottom colour.
 */
function metalOf(league: string, isCurrentTier: boolean) {
  // These functions are called without their store, so they must not rely on `this`.
  const { leagueCardBorderColor, leagueCardBottomColor, leagueCardTopColor } = DependencyContainer.get(
    ScreenStoreTypes.GuildsLeaderboard,
  );
  const top = leagueCardTopColor(league);
  const tint = isCurrentTier ? kOwnTint : kTint;
  // The second colour always has 0.25 less white than the first. The own tier goes from 0.25 to 0,
  // the plain league colour; the others go from 0.72 to 0.47. A kTint below kOwnTint would make
  // the second share negative.
  const face = [
    colourBetween(top, NeutralColors.white, tint),
    colourBetween(top, NeutralColors.white, tint - kOwnTint),
  ];
  return { face, back: isCurrentTier ? leagueCardBorderColor(league) : leagueCardBottomColor(league) };
}

/** What the best club of a tier wins. */
export const GuildsLeagueTierRewardCell = observer(function GuildsLeagueTierRewardCell({
  league,
  tierRewardData: { rewardData, tier },
  isCurrentTier,
  onPress,
}: TierRewardCellProps) {
  // The cell has room for two prizes only, but the accessibility label names all of them. If there
  // is just one, it serves as both picture and count.
  const [first, second] = prizesIn(rewardData);
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={[tierName(tier), ...prizesIn(rewardData).map(nameOfPrize)].join(', ')}
      accessibilityState={{ selected: isCurrentTier }}
      activeOpacity={1}
      onPress={onPress}
    >
      <Piece
        {...metalOf(league, isCurrentTier)}
        depth={isCurrentTier ? 4 : 3}
        radius={isCurrentTier ? 14 : 12}
        light={0.7}
        style={isCurrentTier ? styles.own : styles.tier}
        faceStyle={styles.face}
      >
        {!isCurrentTier && (
          <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={styles.number}>
            {GuildsLeaderboardUtils.getRomanNumberOfTier(tier)}
          </FittingText>
        )}
        {first && (
          <Image source={pictureOf(first)} resizeMode="contain" style={isCurrentTier ? styles.ownBox : styles.box} />
        )}
        <Count prize={second ?? first} isLarge={isCurrentTier} />
      </Piece>
      {isCurrentTier && (
        <View style={styles.plate}>
          <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={styles.plateText}>
            {GuildsLeaderboardUtils.getTierLeagueString(tier)}
          </FittingText>
        </View>
      )}
    </BetterTouchableOpacity>
  );
});

/** How many of a prize there are. A box needs no number. */
const Count = ({ prize, isLarge }: { readonly prize: Prize | undefined; readonly isLarge: boolean }) => {
  // Called before the early return, because hooks must run in the same order on each render.
  const isNarrow = useIsNarrow();
  // A cell whose only prize is a box ends here and shows just the picture. A quantity of 0 is
  // still drawn, since only undefined is left out.
  if (!prize || isBox(prize) || prize.quantity === undefined) return null;
  // The own tier keeps its large size even on a narrow screen; only the others shrink. The icon
  // follows the font with 2 points more: 15 gives 17, and 18 gives 20.
  const size = isLarge ? styles.large : isNarrow ? styles.small : styles.usual;
  return (
    <View style={styles.count}>
      <Image
        source={pictureOf(prize)}
        resizeMode="contain"
        style={{ width: size.fontSize + 2, height: size.fontSize + 2 }}
      />
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.quantity, size]}>
        {numberText(prize.quantity)}
      </FittingText>
    </View>
  );
};

/**
 * The plate's top of -11 is half its height of 22, so it sits across the upper edge of the own
 * tier. The margin of 10 above ownBox keeps the picture clear of its lower half; change these
 * together.
 */
const styles = StyleSheet.create({
  tier: { height: 87 },
  own: { height: 112 },
  face: { paddingHorizontal: 2, paddingVertical: 4 },
  number: { fontFamily: FontNames.museo700, fontSize: 13, lineHeight: 16, color: NeutralColors.quillInk },
  box: { width: '100%', maxWidth: 48, height: 38 },
  ownBox: { width: '100%', maxWidth: 66, height: 52, marginTop: 10 },
  count: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2, marginTop: 3 },
  quantity: { flexShrink: 1, fontFamily: FontNames.museo700, color: NeutralColors.quillInk },
  small: { fontSize: 12, lineHeight: 17 },
  usual: { fontSize: 15, lineHeight: 20 },
  large: { fontSize: 18, lineHeight: 23 },
  plate: {
    position: 'absolute',
    top: -11,
    alignSelf: 'center',
    height: 22,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 11,
    backgroundColor: ClubPrimaryColors.purple,
  },
  plateText: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
});
