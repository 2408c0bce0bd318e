/*
 * Lays out a slide show: pictures stacked on one spot between two arrows, with the texts and a row
 * of dots below. The pagination controller owns the open page, and its index is handed down to the
 * arrows, pictures, texts and dots, which work out from it how to show themselves. An arrow press
 * comes back through `turn`, which asks the controller for the neighbouring page.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { boxedGrowth } from '../../platform/boxedText';
import { OverlayPaginatedBodyText } from './OverlayPaginatedBodyText';
import { OverlayPaginatedFadingContent } from './OverlayPaginatedFadingContent';
import { OverlayPaginationLeftButton, OverlayPaginationRightButton } from './paginationButtons';
import { OverlayPaginationDot } from './OverlayPaginationDot';
import type { OverlaySlide } from './OverlaySlide';
import { usePaginationController } from './usePaginationController';

interface OverlayPaginatedSlidesProps extends Omit<ViewProps, 'children'> {
  /**
   * Pages are keyed by their place here, so reordering the list would hand one slide's animation
   * state to another.
   */
  slides: readonly OverlaySlide[];
  /** The height of the pictures, in points. */
  contentHeight: number;
  /**
   * Told of the newly opened page, but not of the one that is open at the start.
   */
  onIndexChanged?: (index: number) => unknown;
  /** Told of the page that an arrow is about to leave. */
  onButtonPressed?: (index: number) => unknown;
}

/** Room for four lines, which grow with the size that players choose for texts. */
const kTextHeight = 94;

/** A few pages that explain something: the middle content of a standard overlay. */
export const OverlayPaginatedSlides = ({
  slides,
  contentHeight,
  onIndexChanged,
  onButtonPressed,
  style,
  ...viewProps
}: OverlayPaginatedSlidesProps) => {
  const [currentIndex, open] = usePaginationController(slides, onIndexChanged);
  const turn = (step: number) => () => {
    // Reported before the change, so the right arrow on page 1 tells of 1 and then opens 2. The
    // controller ignores an index that has no slide.
    onButtonPressed?.(currentIndex);
    open(currentIndex + step);
  };
  // The `box-none` views let touches through to what lies behind them. Of the stacked pictures
  // only the open one takes touches; otherwise an invisible one lying higher could catch them.
  return (
    <View pointerEvents="box-none" {...viewProps} style={[styles.slides, style]}>
      <View pointerEvents="box-none" style={[styles.pictures, { height: contentHeight }]}>
        <OverlayPaginationLeftButton currentIndex={currentIndex} onPress={turn(-1)} />
        <View pointerEvents="box-none" style={styles.picture}>
          {slides.map(({ content }, index) => (
            <OverlayPaginatedFadingContent
              key={index}
              pointerEvents={index === currentIndex ? 'box-none' : 'none'}
              aria-hidden={index !== currentIndex}
              currentIndex={currentIndex}
              isActiveFilter={current => current === index}
              style={styles.onOneSpot}
            >
              {content()}
            </OverlayPaginatedFadingContent>
          ))}
        </View>
        <OverlayPaginationRightButton currentIndex={currentIndex} slideCount={slides.length} onPress={turn(1)} />
      </View>
      <View style={[styles.texts, { height: kTextHeight * boxedGrowth() }]}>
        {slides.map(({ slideBodyText }, index) => (
          <OverlayPaginatedBodyText key={index} index={index} currentIndex={currentIndex} message={slideBodyText} />
        ))}
      </View>
      <View style={styles.dots}>
        {slides.length > 1 &&
          slides.map((_, index) => <OverlayPaginationDot key={index} index={index} currentIndex={currentIndex} />)}
      </View>
    </View>
  );
};

/**
 * The texts are positioned absolutely and give their box no height, so it is set explicitly, and
 * `overflow` cuts off texts that wait or move beside it. The dots' row keeps its 7 points even
 * when a single slide shows none.
 */
const styles = StyleSheet.create({
  slides: { width: '100%' },
  pictures: { flexDirection: 'row', width: '100%' },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center', height: '100%' },
  onOneSpot: { position: 'absolute' },
  texts: { width: '100%', marginTop: 20, overflow: 'hidden', pointerEvents: 'none' },
  dots: { flexDirection: 'row', justifyContent: 'center', height: 7, marginTop: 15, pointerEvents: 'none' },
});
