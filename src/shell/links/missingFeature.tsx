import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes, type Token } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { findNavigator } from '../navigation/findNavigator';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import { secondaryRoutes } from '../navigation/secondaryRoutes';
import { getDeepLinkStoreToken } from './DeepLinkStoreMap';
import { hasLinkDialog } from './linkDialogs';
import './texts/linkTexts';
import { DeepLinkAction } from './vocabulary/deepLinkNames';
import { DeepLinkNavigationRoute, type DeepLinkRoute } from './vocabulary/DeepLinkNavigationRoute';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';

const { Conditional, Dialog, FeatureStore, Invalid, Undefined } = DeepLinkNavigationRoute;
const { Create, Discover } = DeepLinkAction;

const isBound = (token?: Token<unknown>) => token !== undefined && DependencyContainer.isBound(token);

/** Whether this version, or this edition, lacks what a link leads to. */
export function isFeatureMissing(route: DeepLinkRoute, parameters: DeepLinkParameters): boolean {
  const { qv_action } = parameters;
  switch (route) {
    case FeatureStore:
      return !isBound(getDeepLinkStoreToken(parameters));
    case Dialog:
      return !hasLinkDialog(parameters);
    case Conditional:
      return !isBound(ScreenStoreTypes.GameList);
    case NavigationRouteName.Gameboard:
      return !isBound(DomainStoreTypes.Game);
    case Undefined:
      return (qv_action === Create || qv_action === Discover) && !isBound(DomainStoreTypes.Game);
    case Invalid:
      return false;
    default:
      return !hasScreen(route);
  }
}

function hasScreen(route: NavigationRouteName): boolean {
  const state = DependencyContainer.get(ServiceTypes.Navigation).navigator?.getRootState();
  return findNavigator(state, route) !== undefined || (DeviceInfoService.usesTabletUI() && route in secondaryRoutes());
}

const kDialogName = 'LinkToMissingFeature';

/**
 * Tells the player that the app lacks what the link leads to, wherever they are. A second tap brings no second dialog.
 */
export function showMissingFeature(): void {
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const isShown = dialogUIStore.dialogsOnScreen.some(
    ({ isAnimatingOut, requestParams }) => requestParams.name === kDialogName && !isAnimatingOut,
  );
  if (isShown) return;
  const render = () => (
    <StandardDialog
      title={loc('link_missing_title')}
      message={loc('link_missing_message')}
      buttonText={loc('dialog_ok')}
      topOverflowContent={<Image source={Images.image_link_missing} />}
    />
  );
  dialogUIStore.show(render, { name: kDialogName });
}
