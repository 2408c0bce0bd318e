import { featurePart } from '@/ui/featurePart';
import type { BadgeModel } from './models/BadgeModel';

/** Some goods are badges that no store knows. */
export type ShownBadge = Pick<BadgeModel, 'name' | 'imageUrl'> & Partial<Pick<BadgeModel, 'dialogTexts'>>;

export interface BadgeCompletionDialogProps {
  badge: ShownBadge;
  /** Pressed on its button. */
  onPress?: () => unknown;
}

/** Celebrates a badge that the player has won, as the content of a dialog. */
export const BadgeCompletionDialog = featurePart<BadgeCompletionDialogProps>('BadgeCompletionDialog');
