import type { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { AfterTurnCellType } from '../models/AfterTurnCellType';

/** What whoever asks for the drawer may say about it. */
export interface AfterTurnDialogMetadata {
  readonly blockerType?: BlockerType | undefined;
  readonly headerText?: string | undefined;
  /** These kinds stand first. */
  readonly leadingCellTypeOverrides?: readonly AfterTurnCellType[] | undefined;
}
