import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { wasGrantedBefore } from '@/features/economy';
import type { GameModel } from '@/features/games';
import type { ListedOpponent } from '@/features/games-list';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { kSoloChallengeW2EEnergyPackage } from '../models/soloConstants';
import type { SoloChallengeUIStore } from './SoloChallengeUIStore';

/** Finds the screen store that a game or a ladder belongs to, and hands it what the native part asks for. */
export class SoloChallengeCommonUIStore extends InjectableBase {
  /** When the film was seen for which no ticket has come yet: the server knows the request by it. */
  private unpaidFilm: string | undefined;

  constructor(
    readonly mainSoloChallengeUIStore = inject(ScreenStoreTypes.SoloChallenge),
    readonly soloChallengeCommonStore = inject(DomainStoreTypes.SoloChallengeCommon),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
  ) {
    super(ScreenStoreTypes.SoloChallengeCommon);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    const { CreateSoloChallengeGame, SoloChallengeAdvanceRequested, SoloChallengeRematchRequested } = HybridAppEvents;
    const handlers = {
      [CreateSoloChallengeGame]: (request: { readonly goalIndex: number }) =>
        this.storeOnBoard.handleCreateSoloChallengeGameEvent(request),
      [SoloChallengeAdvanceRequested]: () => this.storeOnBoard.handleAdvanceRequested(),
      [SoloChallengeRematchRequested]: () => this.storeOnBoard.handleRematchRequested(),
    };
    for (const [event, handler] of Object.entries(handlers)) this.eventEmitterService.addListener(event, handler);
  }

  override forgetPlayer(): void {
    this.unpaidFilm = undefined;
  }

  getStoreByMultiType(type: SoloChallengeMultiType): SoloChallengeUIStore {
    const isFlash = type === SoloChallengeMultiType.FLASH;
    return (isFlash && DependencyContainer.find(ScreenStoreTypes.FlashSoloChallenge)) || this.mainSoloChallengeUIStore;
  }

  getTypeByChallengeId(id: number): SoloChallengeMultiType {
    return this.soloChallengeCommonStore.getTypeByChallengeId(id);
  }

  selectStoreByChallengeId(id: number): SoloChallengeUIStore {
    return this.getStoreByMultiType(this.getTypeByChallengeId(id));
  }

  selectStoreByGame({ game_data, id }: GameModel): SoloChallengeUIStore {
    if (game_data.challenge_id) return this.selectStoreByChallengeId(game_data.challenge_id);
    const message = `Game [${id}] missing challengeId, cannot determine store to use`;
    this.loggingService.error('SoloChallengeCommonUIStore selectStoreByGame', message);
    return this.mainSoloChallengeUIStore;
  }

  private get storeOnBoard(): SoloChallengeUIStore {
    const { attachedGame } = this.gameboardStore;
    return attachedGame?.isSoloSeries ? this.selectStoreByGame(attachedGame) : this.mainSoloChallengeUIStore;
  }

  /** Shows a film and has its tickets given. One that has brought none counts for the next try. Never fails. */
  async showWatchToEarnRefillEnergy(): Promise<boolean> {
    const isSamePlayer = this.localStorageService.samePlayer();
    if (!this.soloChallengeCommonStore.isSoloSeriesEnergyEnabled) return false;
    const films = DependencyContainer.find(ScreenStoreTypes.WatchToEarn);
    if (!this.unpaidFilm && !(await films?.showWatchToEarn('SoloChallengeEnergy'))) return false;
    if (!isSamePlayer()) return false;
    this.unpaidFilm ??= String(TimeUtils.serverTime);
    try {
      const granted = await this.economyStore.grantPackage(kSoloChallengeW2EEnergyPackage, this.unpaidFilm);
      if (isSamePlayer()) this.unpaidFilm = undefined;
      return granted !== null && isSamePlayer();
    } catch (error) {
      this.loggingService.error('SoloChallengeCommonUIStore.showWatchToEarnRefillEnergy', error);
      if (wasGrantedBefore(error) && isSamePlayer()) this.unpaidFilm = undefined;
      return false;
    }
  }

  /** The bot of a ladder's game, under its own name and with its own face. */
  botInGame(game: GameModel): ListedOpponent | undefined {
    const { challenge_id, goal_index } = game.game_data;
    const { opponent } = game;
    if (!opponent || !game.isSoloSeries || !challenge_id || goal_index === undefined) return undefined;
    const series = this.selectStoreByChallengeId(challenge_id);
    const ladder = series.soloChallengeStore.currentChallengeSequence?.findSoloChallengeById(challenge_id);
    const displayName = series.getSoloBotDisplayName(goal_index, ladder);
    if (!displayName) return undefined;
    return {
      id: opponent.id,
      displayName,
      firstInitial: displayName.charAt(0),
      isCurrentUser: false,
      isOpenPracticePartnerBot: false,
      isCelebribot: false,
      getImageUrl: () => series.getSoloBotImageUrl(goal_index, ladder) || null,
    };
  }

  /** Games of ladders that are over show nowhere. */
  isGameForAnyCurrentChallenge(game: GameModel): boolean {
    const { flashSoloChallengeStore, mainSoloChallengeStore } = this.soloChallengeCommonStore;
    return [mainSoloChallengeStore, flashSoloChallengeStore].some(({ currentChallengeSequence }) =>
      currentChallengeSequence?.getChallengeForGame(game),
    );
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SoloChallengeCommonUIStore: SoloChallengeCommonUIStore;
  }
}
