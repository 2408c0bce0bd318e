import { featurePart } from '@/ui/featurePart';
import type { LevelMapProps } from './LevelMap';

/** It loads when it is first shown. */
export const LevelMap = featurePart<LevelMapProps>('LevelMap');
