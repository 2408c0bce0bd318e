/*
 * Draws a horizontal row of fixed-width cells, each filled by the caller's own drawing or by the
 * usual player cell. The usual cell asks the carousel's callbacks for its title, its shine and its
 * event names, then hands the player on to a cell with or without a tooltip. Tooltip and button
 * never meet directly: showing, dismissing or pressing emits the pulse event, which the button's
 * wrapper is keyed to.
 */
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { StyleCache } from '@/ui/theme/StyleCache';
import type { CarouselItem, PlayerCarouselProps } from '../PlayerCarousel';
import '../texts/playerTexts';
import {
  kBottomSpacing,
  kPlayerCarouselItemWidth,
  PlayerCarouselCell,
  PlayerCarouselCellWithTooltip,
} from './PlayerCarouselCell';

/** The title of the card around the row stands between the cells and their tooltips. */
const kTooltipDistance = 50;

/** The script hears of scrolling when the row has come to rest. */
const kAtTheEndOnly = Number.MAX_SAFE_INTEGER;

export default function PlayerCarousel(props: PlayerCarouselProps) {
  const { data, renderItem, itemWidth = kPlayerCarouselItemWidth, style, onScrollEndDrag } = props;
  const { cell } = styleCache.getOrCreateStyle(itemWidth);
  // The list draws its cells anew when drawItem changes. With a renderItem of the caller's, only
  // that function counts, so other props may change freely; without one the whole props object
  // counts, since the usual cells read their callbacks from it.
  const drawing = renderItem ?? props;
  const drawItem = useCallback(
    ({ item, index }: { item: CarouselItem; index: number }) => (
      <View style={cell}>
        {renderItem ? renderItem(item, index) : <UsualCell item={item} index={index} carousel={props} />}
      </View>
    ),
    // oxlint-disable-next-line react/exhaustive-deps -- a drawing of the caller's needs nothing else
    [drawing, cell],
  );
  // Every cell has the same width, so positions are computed rather than measured: at 115, cell 3
  // starts at 345. A screen 390 wide first draws 4 cells, as 3.39 is rounded up. Padding on the
  // left would make these offsets wrong.
  return (
    <FlatList
      horizontal
      data={data as CarouselItem[]}
      renderItem={drawItem}
      keyExtractor={keyOf}
      getItemLayout={(_, index) => ({ length: itemWidth, offset: itemWidth * index, index })}
      initialNumToRender={Math.ceil(ScreenSize.screenWidth() / itemWidth)}
      maxToRenderPerBatch={2}
      windowSize={DeviceInfoService.isLowEndDevice() ? 5 : 10}
      showsHorizontalScrollIndicator={false}
      removeClippedSubviews={false}
      scrollEventThrottle={kAtTheEndOnly}
      onScrollEndDrag={onScrollEndDrag}
      style={[styles.list, style]}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * The same kind of placeholder may occur more than once, so its index is added to keep the keys
 * apart. A player's id stands alone and must occur once in the data.
 */
const keyOf = (item: CarouselItem, index: number): string =>
  typeof item === 'string' ? `${item}${index}` : String(item.id);

interface UsualCellProps {
  readonly item: CarouselItem;
  readonly index: number;
  readonly carousel: PlayerCarouselProps;
}

const UsualCell = observer(function UsualCell({ item, index, carousel }: UsualCellProps) {
  if (typeof item === 'string') return null;
  const tooltipEvent = carousel.getTooltipEventForCellIndex?.(index);
  const pulseEvent = carousel.getPulseAnimationEventForCellIndex?.(index);
  const pulse = (shouldStartAnimation: boolean) => {
    if (!pulseEvent) return;
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(pulseEvent, { shouldStartAnimation });
  };
  // The pulse ends before the caller's handler runs, even when no handler was given.
  const stopPulseThen = (press: PlayerCarouselProps['onPress']) => () => {
    pulse(false);
    press?.(item, index);
  };
  // An empty title falls back to the standard one too, because of the || operator.
  const cell = {
    item,
    ctaButtonTitle: carousel.actionButtonTitle?.(item) || loc('lrm3_social_play_button'),
    onPress: stopPulseThen(carousel.onPress),
    onCtaPress: stopPulseThen(carousel.onCTAPress),
    playerInfoRender: carousel.playerInfoRender,
    pulseAnimationEvent: pulseEvent,
    isToActOn: carousel.isToActOn?.(item),
    uxcEnabled: carousel.uxcEnabled,
  };
  // Without an event nothing could open a tooltip, so the plain cell is enough.
  if (!tooltipEvent) return <PlayerCarouselCell {...cell} />;
  return (
    <PlayerCarouselCellWithTooltip
      {...cell}
      event={tooltipEvent}
      arrowAlignment="left"
      tooltipPosition="above"
      verticalDistanceBetweenTooltipAndComponent={kTooltipDistance}
      onTooltipShown={() => pulse(true)}
      onTooltipDismiss={() => pulse(false)}
    />
  );
});

const styles = StyleSheet.create({
  list: { flexGrow: 0, overflow: 'visible' },
  content: { paddingTop: 10, paddingRight: 10, paddingBottom: kBottomSpacing },
});

const styleCache = new StyleCache((width: number) => StyleSheet.create({ cell: { width } }));
