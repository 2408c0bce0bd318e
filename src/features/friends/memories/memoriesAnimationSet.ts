import type { AnimationSet } from '@/ui/animation/timeline/TimelineEvent';

/** How far the logo falls, in points. */
export const kLogoFall = 100;

const fadeIn = (name: string, target: string, delay: number) =>
  ({ name, target, type: 'fadeIn', duration: 200, delay }) as const;

/** The photos land while the logo falls; then the badge pops up, and the words follow. */
export const memoriesAnimationSet: AnimationSet = {
  name: 'memories',
  events: [
    {
      name: 'logoTranslate',
      target: 'flashbackLogo',
      type: 'moveBy',
      duration: 600,
      easing: 'linear',
      easingConfig: { value: 10 },
      extraData: { direction: { y: 1 }, amount: kLogoFall },
    },
    {
      name: 'logoBounce',
      target: 'flashbackLogo',
      type: 'scaleBounce',
      duration: 125,
      trigger: 'afterOther',
      other: 'logoTranslate',
      extraData: { bounceScale: 1.1 },
    },
    {
      name: 'polaroidScaleDown',
      clone: 'logoTranslate',
      target: 'polaroid',
      type: 'scale',
      extraData: { startScale: 5, endScale: 1 },
    },
    {
      name: 'polaroidBounce',
      target: 'polaroid',
      type: 'scaleBounce',
      duration: 125,
      trigger: 'afterOther',
      other: 'polaroidScaleDown',
      extraData: { bounceScale: 1.1 },
    },
    { name: 'polaroidFadeIn', clone: 'logoTranslate', target: 'polaroid', type: 'fadeIn', extraData: undefined },
    {
      name: 'showBadge',
      target: 'badge',
      type: 'scale',
      duration: 300,
      delay: 600,
      extraData: { startScale: 0, endScale: 1 },
    },
    {
      name: 'badgeBounce',
      target: 'badge',
      type: 'scaleBounce',
      duration: 100,
      trigger: 'afterOther',
      other: 'showBadge',
      extraData: { bounceScale: 1.1 },
    },
    fadeIn('showTitle', 'title', 900),
    fadeIn('showSubtitle', 'subtitle', 1100),
    fadeIn('showButtonMain', 'buttonMain', 1300),
    fadeIn('showButtonNotNow', 'buttonNotNow', 1300),
  ],
};
