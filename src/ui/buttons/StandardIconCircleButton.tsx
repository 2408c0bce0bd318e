/*
 * Gives `StandardIconButton` its height, width and shadow height from the circle tables, all three
 * looked up by one `buttonSize`.
 */
import { StandardIconButton, type StandardIconButtonProps } from './StandardIconButton';
import {
  kStandardIconCircleButtonHeights,
  kStandardIconCircleButtonShadowHeights,
  kStandardIconCircleButtonWidths,
  type StandardIconCircleButtonSize,
} from './standardButtonTables';

export interface StandardIconCircleButtonProps extends Omit<
  StandardIconButtonProps,
  'height' | 'width' | 'shadowHeight'
> {
  buttonSize: StandardIconCircleButtonSize;
}

/**
 * The measures come after the spread, so nothing in `props` can replace them.
 */
export const StandardIconCircleButton = ({ buttonSize, ...props }: StandardIconCircleButtonProps) => (
  <StandardIconButton
    {...props}
    height={kStandardIconCircleButtonHeights[buttonSize]}
    width={kStandardIconCircleButtonWidths[buttonSize]}
    shadowHeight={kStandardIconCircleButtonShadowHeights[buttonSize]}
  />
);
