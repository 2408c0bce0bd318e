import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DialogContext } from '../stack/DialogContext';
import { BlockerType } from '../stack/DialogRequestParams';
import { DialogBlocker } from './DialogBlocker';

/** The dim layer between a dialog and those below it. The bottom dialog stands on the stack's own layer. */
export const StackingDialogUnderlay = observer(() => {
  const { dialogsOnScreen } = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const { dialogController, index = 0 } = useContext(DialogContext);
  const blockerType = dialogController?.requestParams.blockerType;
  const isWanted = blockerType !== undefined && blockerType !== BlockerType.None;
  const isStaying = dialogController?.isOnScreen === true && !dialogController.isAnimatingOut;
  // A second dialog waits for the first to stand, or two layers would darken the screen at once.
  const isDue = index > 1 || (index === 1 && dialogsOnScreen[0]?.isActive === true);
  return <DialogBlocker blockerType={blockerType} shouldShow={isWanted && isStaying && isDue} />;
});
