import { key } from '../draw/key.ts';
import type { Scene } from './index.ts';

/** What goals pay. */
const pointsKey: Scene = { size: [60, 48], draw: () => key(0, 0, 60) };

export const goalScenes = { pointsKey };
