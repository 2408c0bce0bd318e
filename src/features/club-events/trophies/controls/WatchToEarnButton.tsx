/*
 * Shows a button in the page's head that offers a film for trophies, or nothing while the store
 * has no such offer. The exported observer reads both stores and hands plain values to the inner
 * button, which is wrapped so that an event can open a tooltip on it. A press goes one of two
 * ways: either the button measures itself and the leaderboard store shows the film, or the tooltip
 * explains why there is none.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { useFilmOffer } from '@/features/ads';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { TrophyColors } from '../../featureColours';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import '../texts/trophyTexts';

/**
 * `press` emits this name and the wrapper gets it as its `event` prop, so both must use the same
 * constant or the tooltip stays shut.
 */
const kNoFilm = 'ShowGuildsNoFilmTooltip';

interface FilmButtonProps {
  trophies: number;
  canWatch: boolean;
}

function FilmButton({ trophies, canWatch }: FilmButtonProps) {
  // Points at the outer view, whose `collapsable={false}` keeps React Native from flattening it
  // away; without a native view there would be nothing to measure.
  const button = useRef<HostInstance>(null);
  async function press(): Promise<void> {
    if (!canWatch) {
      DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(kNoFilm, kAtOnce);
      return;
    }
    // A failed measurement becomes undefined instead of a rejection, so the film is still asked
    // for, only without a starting point.
    const place = await measureInWindowAsync(button.current).catch(() => undefined);
    // The centre in window coordinates: a button of 54 by 52 at x 300, y 60 gives x 327, y 86.
    const middle = place && { x: place.x + place.width / 2, y: place.y + place.height / 2 };
    await DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).showWatchToEarn(middle);
  }
  return (
    <View ref={button} collapsable={false} style={styles.place}>
      <BetterTouchableOpacity
        activeOpacity={1}
        accessibilityRole="button"
        accessibilityLabel={sprintf(loc('guilds_trophy_film_spoken', { count: trophies }), trophies)}
        onPress={press}
      >
        <Piece
          face={canWatch ? TrophyColors.film : TrophyColors.noFilm}
          back={canWatch ? TrophyColors.filmBack : TrophyColors.noFilmBack}
          radius={15}
          style={styles.button}
        >
          <Image source={Images.icon_watch_to_earn} style={[styles.film, !canWatch && styles.dim]} />
          <View style={styles.reward}>
            <Image source={Images.trophy_icon_clubs} style={[styles.trophy, !canWatch && styles.dim]} />
            <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={[styles.count, !canWatch && styles.dim]}>
              {`+${trophies}`}
            </FittingText>
          </View>
        </Piece>
      </BetterTouchableOpacity>
    </View>
  );
}
/**
 * Wrapped once, outside of render: wrapping during render would make a new component type each
 * time and mount the button anew.
 */
const FilmButtonWithTooltip = withTooltip(FilmButton);

/** A film for trophies, in the head of the league’s page. */
export default observer(function WatchToEarnButton() {
  // `hasWatchToEarn` decides whether the button is there at all, `shouldShowWatchToEarn` whether
  // it is bright and leads to a film.
  const { hasWatchToEarn, shouldShowWatchToEarn } = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);
  const { watchToEarnTrophyReward } = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
  // Stands before the early return because hooks have to run in the same order on each render.
  useFilmOffer('GuildLeaderboard', shouldShowWatchToEarn);
  if (!hasWatchToEarn) return null;
  return (
    <FilmButtonWithTooltip
      event={kNoFilm}
      tooltipText={loc('guilds_watch_to_earn_tooltip')}
      tooltipPosition="below"
      arrowAlignment="right"
      useStandardTooltip
      tooltipMinScreenMargin={16}
      onTooltipShown={() => GuildsLeaderboardTaxonomy.trackWatchToEarnTooltipShown()}
      trophies={watchToEarnTrophyReward}
      canWatch={shouldShowWatchToEarn}
    />
  );
});

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 10, right: 14 },
  button: { width: 54, height: 52 },
  film: { width: 22, height: 18, resizeMode: 'contain' },
  reward: { flexDirection: 'row', alignItems: 'center', gap: 1, marginTop: 3 },
  trophy: { width: 16, height: 16 },
  count: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
  dim: { opacity: 0.6 },
});
