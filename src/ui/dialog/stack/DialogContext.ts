import { createContext, useContext } from 'react';
import type { ContentSurfacingController } from './ContentSurfacingController';

interface DialogContextValue {
  /** Missing outside a dialog. */
  readonly dialogController?: ContentSurfacingController;
  /** The dialog's place on the stack, 0 at the bottom. */
  readonly index?: number;
}

/** Through it, content finds the dialog that it stands in. */
export const DialogContext = createContext<DialogContextValue>({});

/** The controller of the dialog around a component, if there is one. */
export const useDialogController = (): ContentSurfacingController | undefined =>
  useContext(DialogContext).dialogController;
