import type { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import type { GameType } from '@/core/bridge/GameType';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { onceWithin } from '@/core/utils/onceWithin';
import type { UserModel } from '@/features/players';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { hasLeft } from '@/ui/loading/hasLeft';
import { convertNativeCreateTypeToRN } from '../../models/createTypes';
import { UserGameTaxonomy } from '../UserGameTaxonomy';
import * as neighbours from '../neighbours';
import type { UserGameUIStore } from './UserGameUIStore';

/** The native part repeats itself: requests that follow one another more closely are one. */
const kRematchPause = kSecondInMillis;

/** As the native part names an opponent and the way to the game. */
interface GameRequest {
  readonly hubixId?: number;
  readonly createType?: string;
  readonly gameType?: GameType;
}

interface RematchRequest {
  readonly gameId: number;
  readonly gameCreateType?: string;
}

const isPlayerId = (id: unknown): id is number => Number.isSafeInteger(id) && Number(id) > 0;

/** Begins the games that the native part and links ask for. */
export class GameRequests {
  private readonly isNewRematchRequest = onceWithin(kRematchPause);

  constructor(
    private readonly store: UserGameUIStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly gameStore = inject(DomainStoreTypes.Game),
  ) {}

  readonly handleGameRequest = async (request: GameRequest): Promise<void> => {
    const { hubixId, createType, gameType } = request ?? {};
    await this.store.whenInitialized;
    if (!isPlayerId(hubixId)) return;
    await this.store.startCreateGameWithPracticePartnerCheckFlow({
      createType: convertNativeCreateTypeToRN(createType),
      gameType,
      opponentId: hubixId,
    });
  };

  readonly handleRematchRequest = async ({ gameId, gameCreateType }: RematchRequest): Promise<void> => {
    if (!this.isNewRematchRequest()) return;
    await this.store.whenInitialized;
    const game = this.gameStore.getGame(gameId);
    if (game?.isPracticeMode) return;
    await this.store.startRematchFlow(game, convertNativeCreateTypeToRN(gameCreateType));
  };

  readonly executeShowCreateGameDialog = async (request: GameRequest): Promise<void> => {
    const { hubixId, createType } = request ?? {};
    await this.store.whenInitialized;
    if (!isPlayerId(hubixId)) return;
    const opponent = await this.findOpponent(hubixId, 'handle wagon notification');
    if (!opponent) return;
    await this.store.startCreateGameWithConfigDialogFlow({
      createType: convertNativeCreateTypeToRN(createType),
      opponentId: opponent.id,
    });
  };

  readonly canHandleDeepLink = ({ info }: DeepLinkInfo): boolean => Boolean(info.qv_user_id);

  readonly executeDeepLink = async ({ info }: DeepLinkInfo): Promise<void> => {
    const opponentId = Number(info.qv_user_id);
    if (!isPlayerId(opponentId)) return;
    const isSamePlayer = samePlayer();
    const opponent = await this.findOpponent(opponentId, 'executeDeepLink');
    if (!isSamePlayer()) return;
    UserGameTaxonomy.trackDeepLinkGameCreationDialogViewed(opponentId);
    if (!opponent) return UserGameTaxonomy.trackDeepLinkGameCreation(opponentId, false);
    // The device's home screen proposes the match of the day with such a link.
    const match = neighbours.matchOfTheDay();
    const isMatch = match?.isAvailable === true && match.user?.id === opponentId;
    const createType = isMatch ? GameCreateType.Motd : GameCreateType.DeeplinkUser;
    const game = await this.store.startCreateGameWithConfigDialogFlow({ createType, opponentId });
    if (game?.isMotd) match?.recordGameCreate();
    UserGameTaxonomy.trackDeepLinkGameCreation(opponentId, Boolean(game));
  };

  /** Asks the server for a player who is new to the app. When there is no such player, it says so. */
  private async findOpponent(id: number, reason: string): Promise<UserModel | undefined> {
    const isSamePlayer = samePlayer();
    const { showFailure, showLoadingScreen, showSelf, showUnknownPlayer } = await loadedWithTexts(
      import('../dialogs/gameDialogs'),
    );
    const known = this.userStore.getUser(id);
    if (known?.isCurrentUser) showSelf();
    if (known) return known.isCurrentUser ? undefined : known;
    const loading = showLoadingScreen();
    try {
      const found = await this.userStore.findUserByHubixId(id);
      await loading.dismiss();
      if (!isSamePlayer()) return undefined;
      if (hasLeft(loading)) return undefined;
      if (!found) showUnknownPlayer();
      return found ?? undefined;
    } catch (failure) {
      this.loggingService.warn(`UserGameUIStore fetchUsersAndProfilesByHubixIds attempt in ${reason} failed`, failure);
      await loading.dismiss();
      if (isSamePlayer() && !hasLeft(loading)) showFailure(failure);
      return undefined;
    }
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.CreateGameWithUser]: [request: GameRequest];
    [HybridAppEvents.ShowCreateGameDialog]: [request: GameRequest];
    [HybridAppEvents.RematchRequested]: [request: RematchRequest];
  }
}
