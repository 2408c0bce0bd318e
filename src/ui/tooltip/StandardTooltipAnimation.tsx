import {
  type DialogAnimationProps,
  DialogFadingAnimation,
  DialogHorizontalSlideAnimation,
} from '../dialog/animations/dialogAnimations';

type StandardTooltipAnimationProps = DialogAnimationProps & { slideFromRight?: boolean };

/** How a tooltip comes and goes with its dialog: it fades, or slides in from the side of the screen. */
export const StandardTooltipAnimation = ({ slideFromRight = false, ...props }: StandardTooltipAnimationProps) =>
  slideFromRight ? <DialogHorizontalSlideAnimation fade {...props} /> : <DialogFadingAnimation {...props} />;
