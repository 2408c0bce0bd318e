import { when } from 'mobx';
import type { HostInstance } from 'react-native';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { comesTrue } from '@/core/utils/comesTrue';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { EnergyFeatureTaxonomy, EnergyType } from '@/features/energy';
import type { QuickPlayGameModel } from '../models/QuickPlayGame';
import { GameOpening, playableGames } from '../slots';
import type { QuickPlayEventsUIStore } from '../stores/QuickPlayEventsUIStore';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';
import { EventListActionButtonType } from './EventListActionButtonType';
import { letTicketsFly } from './letTicketsFly';

const kReason = 'qpe_game_ in_progress';
/** The board may take a moment until it stands. In milliseconds. */
const kPatience = 10 * kSecondInMillis;

export interface StartOptions {
  /** The player has pressed no button that names the price: the rules do. */
  readonly isFromLink?: boolean;
  /** The board still shows the end of the last game. */
  readonly isRematch?: boolean;
  /** Where the pressed button names the price. */
  readonly priceTag?: () => HostInstance | null;
}

/** Brings the player into a game: tickets, rules, payment, and then the game itself. One at a time. */
export class GameStart {
  private readonly flows = new JoinedFlows<true | undefined>();
  private letPopupsGo: (() => void) | undefined;

  constructor(
    private readonly screenStore: QuickPlayEventsUIStore,
    private readonly quickPlayEventsStore = inject(DomainStoreTypes.QuickPlayEvents),
    private readonly energyStore = inject(DomainStoreTypes.Energy),
    private readonly energyUIStore = inject(ScreenStoreTypes.Energy),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.flows.forget();
    this.letPopupsGo?.();
  }

  /** What the button on a game's card does. Observable. */
  buttonOf({ gameType }: QuickPlayGameModel): EventListActionButtonType {
    if (playableGames.find(gameType)?.isRunning()) return EventListActionButtonType.Continue;
    const canPay = this.quickPlayEventsStore.hasEnergyForGameType(gameType);
    return canPay ? EventListActionButtonType.Play : EventListActionButtonType.Refill;
  }

  /** One that the player can go on with. Observable. */
  get runningGame(): QuickPlayGameModel | undefined {
    const type = [...playableGames.all()].find(([, game]) => game.isRunning())?.[0];
    return type && this.quickPlayEventsStore.quickPlayGames.get(type);
  }

  /** Observable. */
  get isGameRunning(): boolean {
    return this.runningGame !== undefined;
  }

  /** Players can go on with what they have begun on another device, too. */
  async findRunningGames(): Promise<void> {
    const games = [...playableGames.all()].filter(([type]) => this.quickPlayEventsStore.isGameTypeEnabled(type));
    await Promise.all(games.map(([, game]) => game.isStillRunning()));
  }

  /** Whether the player comes back to a game. A slow line does not hold up the others for long. */
  async isBackInGame(): Promise<boolean> {
    await promiseWithTimeout(this.findRunningGames(), kSecondInMillis);
    return this.isGameRunning;
  }

  /** Presses while a game begins bring no second one. Answers whether the player is in a game now. */
  async begin(game: QuickPlayGameModel, options: StartOptions = {}): Promise<boolean> {
    const isInGame = await this.flows.run('game', async () => (await this.run(game, options)) || undefined);
    return isInGame === true;
  }

  async refillAndBegin(kingdom: string, game: QuickPlayGameModel): Promise<void> {
    const isSamePlayer = samePlayer();
    const isFilled = (await this.isPaid(game)) || (await this.offerTickets(EnergyFeatureTaxonomy.playButton, game));
    if (!isSamePlayer()) return;
    const balance = this.energyStore.energy(EnergyType.QuickPlayEvent);
    QuickPlayEventsTaxonomy.trackPlayClicked(kingdom, game.gameType, game.energyCost, balance);
    if (isFilled) await this.begin(game);
  }

  /** True when there are enough now and the player wants to play. */
  offerTickets(taxonomyFrom: string, { energyCost, gameType }: QuickPlayGameModel): Promise<boolean> {
    return this.energyUIStore.showGetEnergyDialog({
      energyType: EnergyType.QuickPlayEvent,
      requiredAmountToPlay: energyCost,
      taxonomyFrom,
      taxonomyAttribute: gameType,
      lowOnTickets: !this.quickPlayEventsStore.hasEnergyForGameType(gameType),
    });
  }

  /** Without tickets it asks the server: the last one may have gone into a game that another device has begun. */
  private async isPaid(game: QuickPlayGameModel): Promise<boolean> {
    const { Continue, Refill } = EventListActionButtonType;
    if (this.buttonOf(game) === Refill) await playableGames.find(game.gameType)?.isStillRunning();
    return this.buttonOf(game) === Continue;
  }

  private async run(
    game: QuickPlayGameModel,
    { isFromLink = false, isRematch = false, priceTag }: StartOptions,
  ): Promise<boolean> {
    const isSamePlayer = samePlayer();
    const isFree = await this.isPaid(game);
    const canPay = async () =>
      isFree ||
      this.quickPlayEventsStore.hasEnergyForGameType(game.gameType) ||
      this.offerTickets(EnergyFeatureTaxonomy.playButton, game);
    if (!(await canPay()) || !isSamePlayer()) return false;
    // In a game that runs the clock does, too.
    const isExplained = isFree || (!isFromLink && this.screenStore.hasSeenRuleMapping.get(game.gameType) === true);
    if (!isExplained && !(await this.screenStore.showRulesDialog(game, true))) return false;
    // The tickets may have gone on another device meanwhile, and the event may be over.
    if (!isSamePlayer() || !(await canPay()) || !isSamePlayer()) return false;
    if (!isFree && !this.quickPlayEventsStore.isGameTypeEnabled(game.gameType)) {
      void this.screenStore.tellThatItIsOver();
      return false;
    }
    // A game that is over would make way for a new one, which costs something.
    if (isFree && !(await playableGames.find(game.gameType)?.isStillRunning())) {
      if (isSamePlayer()) void playableGames.find(game.gameType)?.tellThatItHasEnded?.();
      return false;
    }
    if (!isFree && priceTag) await letTicketsFly(game.energyCost, priceTag());
    return isSamePlayer() && this.open(game, isFree, isRematch);
  }

  private async open(game: QuickPlayGameModel, isFree: boolean, isRematch: boolean): Promise<boolean> {
    const isSamePlayer = samePlayer();
    const letPopupsGo = this.holdPopups();
    // One that is up already would lie over the board, while the clock runs.
    await DependencyContainer.get(ScreenStoreTypes.Dialog).dismissAll();
    const opening = await this.payAndOpen(game, isFree, isRematch).catch((error: unknown) => {
      this.loggingService.error('GameStart open', error);
      return GameOpening.Failed;
    });
    if (!isSamePlayer()) return false;
    if (opening !== GameOpening.Begun) this.quickPlayEventsStore.handleQuickPlayDuelRejoinDialogShown();
    // Only the server knows whether it took the tickets: a game without points so far may have been running, too.
    void this.energyStore.fetchEnergy();
    const isInGame = opening !== GameOpening.Failed;
    // The answer may have got lost: then a game is waiting.
    if (!isInGame) void playableGames.find(game.gameType)?.isStillRunning();
    if (isInGame) void this.whenBoardIsLeft().then(letPopupsGo);
    else letPopupsGo();
    return isInGame;
  }

  private async payAndOpen(game: QuickPlayGameModel, isFree: boolean, isRematch: boolean): Promise<GameOpening> {
    if (!this.quickPlayEventsStore.payFor(isFree ? { energyCost: 0 } : game)) return GameOpening.Failed;
    return (await playableGames.find(game.gameType)?.open(isRematch)) ?? GameOpening.Failed;
  }

  /** The answer does nothing once another game holds them, or another player is there. */
  private holdPopups(): () => void {
    const letGo = () => {
      if (this.letPopupsGo !== letGo) return;
      this.letPopupsGo = undefined;
      this.popupStore.suppressPopups(false, kReason);
    };
    this.letPopupsGo = letGo;
    this.popupStore.suppressPopups(true, kReason);
    return letGo;
  }

  private async whenBoardIsLeft(): Promise<void> {
    const { navigationService } = this;
    await comesTrue(() => navigationService.isOnGameboard, kPatience);
    await when(() => !navigationService.isOnGameboard, { name: 'GameStart.whenBoardIsLeft' });
  }
}
