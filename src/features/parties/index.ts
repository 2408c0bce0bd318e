/*
 * Wires matches between teams into the app and re-exports what other features use of them.
 * `registerParties` makes the defaults, the service and the two stores known, then hooks into
 * profile cards, games, board tips and the debug menu. The card and the debug modules are given as
 * dynamic imports, so they load when their loader is called, not at registration.
 */
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { registerDebugPages } from '@/debug/debugRoutes';
import { debugSections } from '@/debug/debugSections';
import { type BoardTip, boardTips } from '@/features/board';
import { PartyProfileCard } from '@/features/discover';
import { mayLeaveForGame } from '@/features/games';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { PartyService } from './services/PartyService';
import { PartyStore } from './stores/PartyStore';
import { PartyUIStore } from './stores/PartyUIStore';
import { registerWaysToPlay } from './waysToPlay';

export { isQuickPlayDuelRunning } from './models/isQuickPlayDuelRunning';
export { PartyType } from './models/partyWords';
export type { RNPartyBridge } from './RNPartyBridge';
export { duelLobby } from './slots';
export { JoinPartyResult, type PartyUIStore } from './stores/PartyUIStore';

/** Matches between two teams, in which everybody plays a board of their own. */
export function registerParties(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  // Other code asks for these three by token, as the debug screen and the after-turn card do, so
  // the tokens have to be bound before any of them is used.
  DependencyContainer.bind(ServiceTypes.Party, PartyService)
    .bind(DomainStoreTypes.Party, PartyStore)
    .bind(ScreenStoreTypes.Party, PartyUIStore);
  PartyProfileCard.register(() => import('./cards/PartyProfileCard'));
  // The store is fetched inside the callback, when the question is asked, and not while
  // registering.
  mayLeaveForGame.register(() => DependencyContainer.get(ScreenStoreTypes.Party).mayLeaveForGame());
  registerWaysToPlay();
  // Both tips share this condition, so they fit boards of lightning rounds and of duels, and no
  // others.
  const isMatch: BoardTip['fits'] = board => board.isAttachedToLightningRound || board.isAttachedToLightningDuel;
  boardTips.register(
    { key: PopupContentKey.LightningRoundFtue, fits: isMatch },
    { key: PopupContentKey.LightningRoundMoreWords, fits: isMatch },
  );
  debugSections.register(() => import('./debug'));
  registerDebugPages({
    [NavigationRouteName.PartyDebug]: {
      load: () => import('./debug/PartyDebugScreen'),
      options: { title: 'Party game' },
    },
  });
}
