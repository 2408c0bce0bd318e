/** What other features bring to tickets. */
import { featurePart } from '@/ui/featurePart';

export interface EnergyDialogSeasonPassBannerProps {
  /** For players without a pass: where the refill was opened. */
  taxonomyFrom?: string | undefined;
  taxonomyAttribute?: string | undefined;
}

/** What the season pass says below the refill of solo series tickets. */
export const EnergyDialogSeasonPassBanner =
  featurePart<EnergyDialogSeasonPassBannerProps>('EnergyDialogSeasonPassBanner');
