/*
 * Draws a titled card with a row of suggested opponents and reports views and swipes to the
 * analytics. The outer component chooses between nothing, a loading page and the row. The row
 * looks for the first real player among the candidates and gives that cell a tooltip, which starts
 * and stops the pulse of the cell's button through the event emitter. Presses on any cell go to
 * pressCandidate along with the position.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, type ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { PlayerCarousel, type CarouselItem } from '@/features/players';
import { Card } from '@/ui/controls/cards';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, spacing } from '@/ui/theme/tokens';
import '../texts/discoverTexts';
import { SocialTaxonomy } from '../SocialTaxonomy';
import { carouselSize } from './carouselSize';
import { DiscoverCell, DiscoverCellWithTooltip, kDiscoverItemWidth } from './DiscoverCell';
import { pressCandidate } from './pressCandidate';

export interface DiscoverCarouselProps {
  /** Where the row stands, for the analytics. */
  readonly fromScreen: string;
  /** In place of the usual title. */
  readonly customTitle?: ReactElement | undefined;
  readonly style?: StyleProp<ViewStyle>;
}

const { PulsingAnimationDiscoverCell, ShowDiscoverCellTooltip } = AppEvents;

/**
 * The first opponent's cell gets the same event as its pulseAnimationEvent, so the signal reaches
 * its button without any state being kept here.
 */
const pulse = (shouldStartAnimation: boolean) =>
  DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(PulsingAnimationDiscoverCell, {
    shouldStartAnimation,
  });

/** A row of opponents whom the player has not met. */
export default observer(function DiscoverCarousel({ fromScreen, customTitle, style }: DiscoverCarouselProps) {
  const discoverStore = DependencyContainer.get(DomainStoreTypes.Discover);
  // Candidates may be offers or players, while the users are the players alone. With offers but no
  // players yet, the loading page is still drawn.
  const { discoverCandidates, discoverUsers, isCarouselShown } = discoverStore;
  // Stands above the early return because hooks must run in the same order on each render.
  useMountEffect(() => SocialTaxonomy.trackDiscoverView(fromScreen, discoverCandidates.length));
  if (!isCarouselShown) return null;
  return (
    <Card style={[styles.card, style]}>
      <View style={styles.header}>
        {customTitle ?? (
          <FittingText role="heading" numberOfLines={1} style={styles.title}>
            {loc('discover_play_someone_new_caps')}
          </FittingText>
        )}
      </View>
      {discoverUsers.length === 0 ? <LoadingPage /> : <Row fromScreen={fromScreen} />}
    </Card>
  );
});

const Row = observer(function Row({ fromScreen }: { fromScreen: string }) {
  const { discoverCandidates } = DependencyContainer.get(DomainStoreTypes.Discover);
  const { uxcEnabled } = DependencyContainer.get(ScreenStoreTypes.GameList);
  // The row may begin with another way to find opponents.
  const firstOpponent = discoverCandidates.findIndex(candidate => typeof candidate !== 'string');
  // Memoised, so that the carousel gets a new function only when a cell would really be drawn
  // differently. With one offer ahead of the players firstOpponent is 1. Without any player it is
  // -1, which matches no index, and no cell gets the tooltip.
  const drawCell = useCallback(
    (info: CarouselItem, index: number) => {
      // The cell and its button lead to the same place. The flag only tells the analytics which of
      // them was pressed.
      const press = (isCallToAction: boolean) => () =>
        pressCandidate({ candidate: info, index, fromScreen, isCallToAction });
      const cell = { info, uxcEnabled, onPress: press(false), onCTAPress: press(true) };
      return index === firstOpponent ? <FirstOpponent {...cell} /> : <DiscoverCell {...cell} />;
    },
    [fromScreen, uxcEnabled, firstOpponent],
  );
  // The trigger mounts together with the row, thus after the loading page has gone. Placed in the
  // outer component it would report players who are not drawn yet. The tracking store is looked up
  // with find, and if there is none, nothing is reported.
  return (
    <>
      <RecommendationsTrackingTrigger
        callback={() =>
          DependencyContainer.find(ScreenStoreTypes.RecommendationsTracking)?.trackDiscoverSurfacing(
            discoverCandidates,
            fromScreen,
          )
        }
      />
      <PlayerCarousel
        data={discoverCandidates}
        renderItem={drawCell}
        itemWidth={kDiscoverItemWidth}
        style={styles.row}
        onScrollEndDrag={() => SocialTaxonomy.trackDiscoverSwiped(fromScreen)}
      />
    </>
  );
});

/** Shows newcomers what the row is for. */
const FirstOpponent = (props: Parameters<typeof DiscoverCell>[0]) => (
  <DiscoverCellWithTooltip
    {...props}
    pulseAnimationEvent={PulsingAnimationDiscoverCell}
    event={ShowDiscoverCellTooltip}
    tooltipText={loc('discover_cell_tooltip')}
    arrowAlignment="left"
    tooltipPosition="below"
    goesWithTouch
    onTooltipShown={() => pulse(true)}
    onTooltipDismiss={() => pulse(false)}
  />
);

/** Tells when the players behind it have come before the player's eyes. */
function RecommendationsTrackingTrigger({ callback }: { callback: () => unknown }) {
  // The callback's result is dropped, so that nothing it returns is handed to the effect.
  useMountEffect(() => void callback());
  return null;
}

const styles = StyleSheet.create({
  card: {
    height: carouselSize.height,
    marginHorizontal: spacing.listSide,
    padding: 0,
    overflow: 'hidden',
  },
  header: { justifyContent: 'center', height: carouselSize.kHeader, paddingHorizontal: 16 },
  title: {
    fontFamily: FontNames.museo700,
    fontSize: 18,
    lineHeight: 23,
    textAlign: 'left',
    color: NeutralColors.quillInk,
  },
  row: { height: carouselSize.kRow },
});
