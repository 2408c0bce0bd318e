import { when } from 'mobx';
import type { ReactElement } from 'react';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { describeFailure } from '@/core/logging/describeFailure';
import { uniqueId } from '@/core/utils/identifiers';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import { type DeepLinkProps, isDeepLinkableObject } from './DeepLinkInfo';
import { getDeepLinkStoreToken } from './DeepLinkStoreMap';
import { getDeepLinkProps } from './getDeepLinkProps';
import { deepLinkModalProvider } from './linkDialogs';
import { navigateToGame } from './navigateToGame';
import { DeepLinkAction } from './vocabulary/deepLinkNames';
import { DeepLinkNavigationRoute, type DeepLinkRoute } from './vocabulary/DeepLinkNavigationRoute';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';

const { Dialog, FeatureStore, Undefined } = DeepLinkNavigationRoute;
const { Gameboard, GameList, Guilds, Home, Leaderboard, Social } = NavigationRouteName;

/** These screens are there already: a player sees no second movement after the one that led home. */
const immediateRoutes: readonly DeepLinkRoute[] = [Home, GameList, Leaderboard, Social, Guilds];

const screenActions: readonly unknown[] = [DeepLinkAction.Navigate, DeepLinkAction.Chat];

/**
 * Does what the link asks for, with everything ready for it. Answers false where that is not the script's business.
 * Later links have a higher `order`.
 */
export async function executeDeepLink(
  route: DeepLinkRoute,
  parameters: DeepLinkParameters,
  order: number,
): Promise<boolean> {
  if (route === Gameboard) await navigateToGame(parameters);
  else if (route === FeatureStore) await handToStore(parameters);
  else if (!screenActions.includes(parameters.qv_action) || route === Undefined) return false;
  else if (route === Dialog) await queueDialog(getDeepLinkProps(parameters));
  else await openScreen(route as NavigationRouteName, parameters, order);
  return true;
}

/** The number of the latest link that leads to a screen. */
let latestOrder = 0;

async function openScreen(routeName: NavigationRouteName, parameters: DeepLinkParameters, order: number) {
  latestOrder = Math.max(latestOrder, order);
  if (!immediateRoutes.includes(routeName)) await InteractionManager.whenInteractionsEnd();
  // A later link may have been quicker, and the player wants to be where that one leads.
  if (order < latestOrder) return;
  // A screen that is open already keeps its parameters. An old game or player would hide the one that the link names.
  const params = { gameId: undefined, userId: undefined, ...getDeepLinkProps(parameters) };
  const destination = { routeName, params };
  await DependencyContainer.get(ServiceTypes.Navigation).navigate(destination);
}

async function handToStore(parameters: DeepLinkParameters): Promise<void> {
  const token = getDeepLinkStoreToken(parameters)!;
  const store = DependencyContainer.get(token);
  const { deepLinkInfo } = getDeepLinkProps(parameters);
  if (!isDeepLinkableObject(store)) {
    const message = `${token} does not implement IDeepLinkableObject`;
    return DependencyContainer.get(ServiceTypes.Logging).warn('DeepLinkStore', message);
  }
  await store.executeDeepLink(deepLinkInfo);
  deepLinkInfo.didExecute();
}

/**
 * The player has asked for it: whatever else holds popups does not hold this one. What the dialog opens in its place still
 * belongs to it.
 */
async function queueDialog(props: DeepLinkProps): Promise<void> {
  try {
    const render = await deepLinkModalProvider(props);
    await InteractionManager.whenInteractionsEnd();
    queuePopup(nameOf(props), render);
  } catch (error) {
    const message = `Error encountered when processing Modal route: ${describeFailure(error)}`;
    DependencyContainer.get(ServiceTypes.Logging).warn('DeepLinkStore', message);
  }
}

const nameOf = ({ deepLinkInfo: { info } }: DeepLinkProps): string =>
  `DeepLinkModal_${info.link ? encodeURI(info.link) : uniqueId()}`;

function queuePopup(uniqueKey: string, render: () => ReactElement): void {
  const show = async () => {
    const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
    await dialogUIStore.show(render, { name: uniqueKey }).whenDismissed;
    await when(() => !dialogUIStore.isShowingDialog);
  };
  const popupStore = DependencyContainer.get(ScreenStoreTypes.Popup);
  popupStore.queueDynamicPopup({ group: PopupGroup.Answer, uniqueKey, show, endsWithShow: true, force: true });
}
