/*
 * Sets an icon button to the measures of a pill, which the pill tables hold under its
 * `buttonSize`.
 */
import { StandardIconButton, type StandardIconButtonProps } from './StandardIconButton';
import {
  kStandardIconPillButtonHeights,
  kStandardIconPillButtonShadowHeights,
  kStandardIconPillButtonWidths,
  type StandardIconPillButtonSize,
} from './standardButtonTables';

/**
 * `ref` is left out too, so by its type this button gives no hold on its icon.
 */
interface StandardIconPillButtonProps extends Omit<
  StandardIconButtonProps,
  'height' | 'width' | 'shadowHeight' | 'ref'
> {
  buttonSize: StandardIconPillButtonSize;
}

export const StandardIconPillButton = ({ buttonSize, ...props }: StandardIconPillButtonProps) => (
  <StandardIconButton
    {...props}
    height={kStandardIconPillButtonHeights[buttonSize]}
    width={kStandardIconPillButtonWidths[buttonSize]}
    shadowHeight={kStandardIconPillButtonShadowHeights[buttonSize]}
  />
);
