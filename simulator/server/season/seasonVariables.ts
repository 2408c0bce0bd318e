import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { Player } from '../players';
import { hasSeason } from '../goals/tracks';
import { passSale } from './passSale';

/** Only whom the panel has given a season sees anything of it. */
export const seasonVariables = (name: string, player?: Player) =>
  name === ColdLaunchOptimizations.SeasonPass && {
    enabled: player !== undefined && hasSeason(player),
    bundle_choice: passSale.now === 'three',
  };
