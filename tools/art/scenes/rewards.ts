/** What boxes may hold. */
import { part } from '../draw/powerUps.ts';
import type { Scene } from './index.ts';

/** A ring to put round a portrait. */
const profileFrame: Scene = {
  size: [72, 72],
  draw: () =>
    part(
      'M36 2A34 34 0 0 1 36 70A34 34 0 0 1 36 2ZM10 36a26 26 0 1 0 52 0a26 26 0 1 0 -52 0Z',
      ['#FFE89A', '#FFB62B'],
      '#B5650C',
      2,
    ),
};

export const rewardScenes = { profileFrame };
