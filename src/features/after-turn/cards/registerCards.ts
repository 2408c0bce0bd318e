/*
 * Registers the kinds of cards together with the condition under which each may show. `canShow`
 * answers from the stores without the card's own module, which `load` imports when it is called.
 * So the conditions here must agree with what the modules build.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AuthorizationStatus } from '@/shell/notifications/push-opt-in/optInStatuses';
import { afterTurnCards } from '../slots';
import { AfterTurnCellType } from '../models/AfterTurnCellType';
import { canMeetSomebody } from './opponents';
import { hasRematchCandidate, nudgeableGames, sortedYourTurnGames } from './ownGames';

const isDrawnByApp = () => DependencyContainer.get(ScreenStoreTypes.AfterTurn).isRNEnabled;

/** The suggestions that need no other feature than games and players. */
export function registerCards(): void {
  afterTurnCards.register(
    {
      cellType: AfterTurnCellType.YourMove,
      // Asks for all games, not the filtered ones: when every game has been passed over, the
      // builder falls back to the full list, so there is still a card to show.
      canShow: () => sortedYourTurnGames().length > 0,
      load: () => import('./yourMove'),
    },
    {
      cellType: AfterTurnCellType.Nudge,
      canShow: () => nudgeableGames().length > 0,
      load: () => import('./nudge'),
    },
    {
      cellType: AfterTurnCellType.Rematch,
      // The cheap tests come first, and the finished games are searched only if both pass.
      canShow: () =>
        isDrawnByApp() && !DependencyContainer.get(DomainStoreTypes.Game).isAtMaxGames && hasRematchCandidate(),
      load: () => import('./rematch'),
    },
    { cellType: AfterTurnCellType.PickMyMatch, canShow: canMeetSomebody, load: () => import('./pickMyMatch') },
    { cellType: AfterTurnCellType.PlaySomeoneNew, canShow: canMeetSomebody, load: () => import('./someoneNew') },
    {
      cellType: AfterTurnCellType.PushNotification,
      async canShow() {
        // Returns before the permission is asked for, so that query is not made in vain.
        if (!isDrawnByApp()) return false;
        const status = await DependencyContainer.get(
          ScreenStoreTypes.IncentivizedNotification,
        ).getAuthorizationStatus();
        // Any other status, such as a permission already given, yields no card.
        return status === AuthorizationStatus.Denied || status === AuthorizationStatus.NotDetermined;
      },
      load: () => import('./notifications'),
    },
    { cellType: AfterTurnCellType.Invite, canShow: () => true, load: () => import('./invite') },
  );
}
