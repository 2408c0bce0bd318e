/** When the parts of a dialog with three benefits come in: milliseconds from the moment at which it opens. */
export const ThreeBenefitDialogAnimationValues = {
  lottieTopImageZoomInDelay: 200,
  lottieTopImageZoomInDuration: 500,
  benefitOneSlideInDelay: 250,
  benefitTwoSlideInDelay: 350,
  benefitThreeSlideInDelay: 450,
  benefitSlideInDuration: 300,
  ctaAppearDelay: 600,
  ctaAppearDuration: 250,
} as const;

const { ctaAppearDelay, ctaAppearDuration } = ThreeBenefitDialogAnimationValues;
const coinZoomInDelay = ctaAppearDelay + ctaAppearDuration + 150;
const coinZoomInDuration = 400;

/** The coins land on the button, and the picture comes to life. */
export const IncentivizedNotificationDialogAnimationValues = {
  coinZoomInDelay,
  coinZoomInDuration,
  lottieDelay: coinZoomInDelay + coinZoomInDuration,
} as const;
