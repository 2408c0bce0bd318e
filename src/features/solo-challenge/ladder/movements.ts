import { kSecondInMillis } from '@/core/time/TimeConstants';

/** How long each movement on the ladder takes, in milliseconds. The first is that of the screen, or of a list that scrolls. */
export const kArrival = 500;
export const kWayUp = 200;
export const kNextBot = 300;
/** It rocks twice, and its lid flies off. */
export const kBoxRocking = 640;
export const kBoxOpening = kBoxRocking + 1.2 * kSecondInMillis;
