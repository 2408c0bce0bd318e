import type { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { AfterTurnCellType } from '../models/AfterTurnCellType';

/** What callers can say about the drawer that they open. */
export interface AfterTurnDialogMetadata {
  readonly blockerType?: BlockerType | undefined;
  readonly headerText?: string | undefined;
  /** These kinds stand first. */
  readonly leadingCellTypeOverrides?: readonly AfterTurnCellType[] | undefined;
}
