/*
 * Describes the nudge as timed events: the button slides left, back and fades out, while the row's
 * avatar, name, score and flag get a short push left and return. The avatar's two events are
 * written out in full, and the other targets refer to them by name through clone. Events marked
 * afterOther refer to an earlier one by its name, so renaming an event means changing those
 * references too.
 */
import type { AnimationSet } from '@/ui/animation/timeline/TimelineEvent';

/**
 * Moves come in pairs, out and back by the same amount (300 for the button, 30 for the avatar), so
 * that a target ends where it began.
 */
const leftwards = { direction: { x: -1 } };
const rightwards = { direction: { x: 1 } };

/**
 * The second event must name the first in other: bump('flag', 240) gives flagBump and
 * flagBumpReturn, which refers to flagBump. The differing delays of 220, 240 and 250 keep the
 * parts from jerking all at once.
 */
const bump = (target: string, delay: number) =>
  [
    { name: `${target}Bump`, clone: 'avatarBump', target, delay },
    { name: `${target}BumpReturn`, clone: 'avatarBumpReturn', target, other: `${target}Bump` },
  ] as const;

/** The button flies at the opponent, and the row jerks. */
export const nudgeAnimation: AnimationSet = {
  name: 'nudge',
  events: [
    {
      name: 'nudgeButtonSlide',
      target: 'nudgeButton',
      duration: 300,
      type: 'moveBy',
      extraData: { ...leftwards, amount: 300 },
      easing: 'back',
      easingConfig: { in: true, out: true, value: 2 },
    },
    {
      name: 'nudgeButtonSlideBack',
      target: 'nudgeButton',
      trigger: 'afterOther',
      other: 'nudgeButtonSlide',
      delay: 100,
      duration: 200,
      type: 'moveBy',
      extraData: { ...rightwards, amount: 300 },
    },
    {
      name: 'nudgeButtonFadeOut',
      target: 'nudgeButton',
      delay: 200,
      duration: 700,
      type: 'fadeOut',
      easing: 'sin',
      easingConfig: { out: true },
    },
    {
      name: 'avatarBump',
      target: 'avatar',
      delay: 200,
      duration: 200,
      type: 'moveBy',
      extraData: { ...leftwards, amount: 30 },
      easing: 'sin',
      easingConfig: { in: true },
    },
    {
      name: 'avatarBumpReturn',
      target: 'avatar',
      trigger: 'afterOther',
      other: 'avatarBump',
      duration: 300,
      type: 'moveBy',
      extraData: { ...rightwards, amount: 30 },
      easing: 'back',
      easingConfig: { out: true, value: 6 },
    },
    ...bump('nameText', 250),
    ...bump('scoreText', 220),
    ...bump('flag', 240),
  ],
};

/** In milliseconds. */
export const kNudgeDuration = 900;
