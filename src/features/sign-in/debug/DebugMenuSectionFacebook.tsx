import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuCell } from '@/debug/menu/DebugMenuCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { showErrorDialog } from '../dialogs/showErrorDialog';

/** Connects the signed-in player to the social network, with every refusal there is. */
export class DebugMenuSectionFacebook {
  static createSection({ loginStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Facebook');
    const state = () => (
      <DebugMenuCell title="State" body={loginStore.isLoggedInToFacebook ? 'Connected' : 'Not connected'} />
    );
    section.addCell(Object.assign(state, { title: 'State', priority: 1 }));
    section.addCellModel({ title: 'Connect to Facebook', onPress: connect });
    section.addCellModel({
      title: 'Disconnect from Facebook',
      onPress: () => facebookUIStore().disconnectFromFacebook(),
    });
    return section;
  }
}

const facebookUIStore = () => DependencyContainer.get(ScreenStoreTypes.Facebook);

const connect = async () => {
  try {
    await facebookUIStore().connectToFacebook('FBLoginSourceSettings');
  } catch (error) {
    await showErrorDialog({
      debugMessage: 'connectToFacebook',
      errorObject: error,
      loggingTag: 'DebugMenuSectionFacebook',
    });
  }
};
