import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { Player } from '../players';
import { hasSeason } from '../goals/tracks';
import { memory } from '../service';
import { currentWorld } from '../worlds';
import { passSale } from './passSale';

/** Called with players who are about to see their season. */
export const seasonVisits: ((player: Player) => void)[] = [];

/** How the app tells of a season's start. */
export const startVariables = memory(() => ({
  repop_purchase_dialog_enabled: false,
  marketing_creative_enabled: false,
}));

/** Only whom the panel has given a season sees anything of it. Devices ask for this before all else. */
export function seasonVariables(name: string, player?: Player) {
  if (name !== ColdLaunchOptimizations.SeasonPass) return false;
  const enabled = player !== undefined && hasSeason(player);
  if (enabled) for (const note of seasonVisits) note(player);
  const marketing_creative = { background_image: `http://${currentWorld().host}/api/events/comms_dialog@3x.png` };
  return { enabled, bundle_choice: passSale.now === 'three', marketing_creative, ...startVariables.now };
}
