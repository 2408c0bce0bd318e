import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { BlockerType } from '../stack/DialogRequestParams';
import { DialogBlocker } from './DialogBlocker';

/** The dim layer under the whole stack: the lowest dialog that wants one decides what it looks like. */
export const BottomDialogUnderlay = observer(() => {
  const { dialogsOnScreen } = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const blocking = dialogsOnScreen.find(({ requestParams }) => requestParams.blockerType !== BlockerType.None);
  return <DialogBlocker blockerType={blocking?.requestParams.blockerType} shouldShow={blocking !== undefined} />;
});
