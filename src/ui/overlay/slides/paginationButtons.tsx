/*
 * Provides the two arrows that turn a slide show's pages. Both go through `PaginationArrow` and
 * differ mainly in picture, label and `leads`, which tells from the open index whether a page lies
 * that way. That one test disables the touchable, hides it from accessibility and fades its image,
 * so the three cannot disagree.
 */
import { observer } from 'mobx-react-lite';
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import '../../texts/uiTexts';
import { TouchableScale, type TouchableScaleProps } from '../../controls/TouchableScale';
import { OverlayPaginatedFadingContent } from './OverlayPaginatedFadingContent';

interface ArrowProps extends TouchableScaleProps {
  currentIndex: number;
}

type PaginationArrowProps = ArrowProps & { source: ImageSourcePropType; leads: (index: number) => boolean };

/** An arrow that leads nowhere cannot be seen or pressed. */
const PaginationArrow = ({ currentIndex, source, leads, style, ...touchableProps }: PaginationArrowProps) => (
  <TouchableScale
    debounceDuration={0}
    {...touchableProps}
    disabled={!leads(currentIndex)}
    accessibilityElementsHidden={!leads(currentIndex)}
    style={[styles.arrow, style]}
  >
    <OverlayPaginatedFadingContent pointerEvents="none" currentIndex={currentIndex} isActiveFilter={leads}>
      <Image source={source} />
    </OverlayPaginatedFadingContent>
  </TouchableScale>
);

export const OverlayPaginationLeftButton = observer((props: ArrowProps) => (
  <PaginationArrow
    accessibilityLabel={loc('overlay_previous_page')}
    {...props}
    source={Images.icon_pagination_arrow_left}
    leads={index => index > 0}
  />
));

/**
 * With three slides this leads on from 0 and 1 but not from 2. `slideCount` is taken out here so
 * that it does not reach the touchable.
 */
export const OverlayPaginationRightButton = observer(
  ({ slideCount, ...props }: ArrowProps & { slideCount: number }) => (
    <PaginationArrow
      accessibilityLabel={loc('overlay_next_page')}
      hitSlop={10}
      {...props}
      source={Images.icon_pagination_arrow_right}
      leads={index => index < slideCount - 1}
    />
  ),
);

/**
 * A hidden arrow keeps its width, so the picture between the arrows does not shift at either end.
 */
const styles = StyleSheet.create({
  arrow: { alignItems: 'center', justifyContent: 'center', width: 35, height: '100%' },
});
