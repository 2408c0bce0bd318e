import { observer } from 'mobx-react-lite';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { getPackageImage } from '@/features/economy';
import { placeText } from '@/features/leaderboards/later';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { grownLines } from '@/ui/platform/boxedText';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { QuickPlayColors } from '../featureColours';
import { useRocking } from './useRocking';

/** The picture of the box that this place has won. */
function boxOf(rank: number | undefined): string | undefined {
  const { rankRewards } = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  const packageId = rank === undefined ? undefined : rankRewards[rank - 1];
  return DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(packageId)?.thumbnail_image;
}

/** Over the lobby's games: what last week has brought, which the player has not seen yet. */
export const LastWeekStrip = observer(function LastWeekStrip() {
  const { showResults } = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  const { previousUserLeaderboardModel: own } = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  const box = boxOf(own?.rank);
  const { back, face } = box ? QuickPlayColors.won : QuickPlayColors.played;
  return (
    <BetterTouchableOpacity accessible={false} activeOpacity={1} onPress={showResults} style={styles.strip}>
      <Piece face={face} back={back} radius={18} light={0.7} style={styles.piece} faceStyle={styles.face}>
        {box && <Box name={box} />}
        <View style={styles.texts}>
          <FittingText role="heading" numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.title}>
            {own ? placeText(own.rank) : loc('quick_play_last_week_is_in')}
          </FittingText>
          {own && (
            <FittingText numberOfLines={grownLines(2)} maxFontSizeMultiplier={1.2} style={styles.stars}>
              {sprintf(loc('quick_play_last_week_stars', { count: own.score }), numberText(own.score))}
            </FittingText>
          )}
        </View>
        <StandardPrimaryButton buttonSize="medium" disableUpperCasing onPress={showResults}>
          {loc(box ? 'quick_play_last_week_open' : 'quick_play_last_week_view')}
        </StandardPrimaryButton>
      </Piece>
    </BetterTouchableOpacity>
  );
});

const Box = ({ name }: { readonly name: string }) => {
  const isNarrow = useIsNarrow();
  return (
    <Animated.View style={{ transform: [{ rotate: useRocking() }] }}>
      <Image source={getPackageImage(name)} resizeMode="contain" style={isNarrow ? styles.smallBox : styles.box} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  strip: { width: '100%', minHeight: 92, marginBottom: 4 },
  piece: { flexGrow: 1 },
  face: { flexDirection: 'row', gap: 12, paddingHorizontal: 14, paddingVertical: 8 },
  box: { width: 84, height: 72 },
  smallBox: { width: 52, height: 46 },
  texts: { flex: 1, minWidth: 0 },
  title: { fontFamily: FontNames.museo900, fontSize: 21, lineHeight: 24, color: NeutralColors.chocolateChip },
  stars: {
    marginTop: 2,
    fontFamily: FontNames.museo500,
    fontSize: 16,
    lineHeight: 20,
    color: NeutralColors.chocolateChip,
  },
});
