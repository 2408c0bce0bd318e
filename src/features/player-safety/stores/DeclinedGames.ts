import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { PopupGroup } from '@/ui/popups/PopupGroup';

/** A player who declines a second game of the same opponent within this time is offered to block them. */
const kSuggestionWindow = kHourInMillis;

type Invitation = { readonly gameId: number; readonly opponent: UserModel | undefined; readonly isRematch: boolean };

/** Notices whose games the player declines again and again. */
export class DeclinedGames {
  /** By user id, when the player last declined a game of theirs: milliseconds on the server's clock. */
  readonly declinedUserMap = new Map<number, number>();
  /** The one on the board: a declined game may be gone before the board tells of it. */
  private last: Invitation | undefined;

  forgetPlayer(): void {
    this.declinedUserMap.clear();
    this.last = undefined;
  }

  readonly noteGame = (game: GameModel | undefined): void => {
    if (game) this.last = invitationOf(game);
  };

  readonly handleDeclined = ({ gameId }: { readonly gameId?: number }): void => {
    const { isRematch, opponent } = this.find(gameId) ?? {};
    // Nobody is safer without a bot.
    if (!opponent || isRematch || opponent.isBot || opponent.isBlockedUser) return;
    const now = TimeUtils.serverTime;
    const before = this.declinedUserMap.get(opponent.id);
    this.declinedUserMap.set(opponent.id, now);
    if (before !== undefined && now < before + kSuggestionWindow) this.showBlockDialog(opponent);
  };

  readonly handleAccepted = ({ gameId }: { readonly gameId?: number }): void => {
    const { opponent } = this.find(gameId) ?? {};
    if (opponent) this.declinedUserMap.delete(opponent.id);
  };

  readonly showBlockDialog = (opponent: UserModel): void =>
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      group: PopupGroup.Answer,
      uniqueKey: 'BlockUserDialog',
      show: async () => {
        const { suggestToBlock } = await loadedWithTexts(import('../dialogs/suggestToBlock'));
        suggestToBlock(opponent);
      },
    });

  private find(gameId: number | undefined): Invitation | undefined {
    const game = DependencyContainer.get(DomainStoreTypes.Game).getGame(gameId);
    if (game?.opponent) return invitationOf(game);
    return this.last?.gameId === gameId ? this.last : undefined;
  }
}

const invitationOf = ({ id, isRematch, opponent }: GameModel): Invitation => ({ gameId: id, isRematch, opponent });
