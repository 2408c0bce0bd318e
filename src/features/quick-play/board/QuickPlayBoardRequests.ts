import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { QuickPlayGameboardAction, type QuickPlayGameboardRequest } from '@/core/bridge/QuickPlayGameboardRequest';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes, token } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { EnergyFeatureTaxonomy } from '@/features/energy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { QuickPlayGame } from '../models/QuickPlayGame';

export const kQuickPlayBoardRequests = token<QuickPlayBoardRequests>('QuickPlayBoardRequests');

type Step = () => Promise<unknown>;

/** Leads on from the end of a game on the board. */
export class QuickPlayBoardRequests extends InjectableBase {
  private readonly steps: ReadonlyMap<string, Step>;

  constructor(
    quickPlayEventsUIStore = inject(ScreenStoreTypes.QuickPlayEvents),
    navigationService = inject(ServiceTypes.Navigation),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(kQuickPlayBoardRequests);
    const { eog } = EnergyFeatureTaxonomy;
    const { GoToLobby, ShowEnergyDialog, StartNewGame } = QuickPlayGameboardAction;
    this.steps = new Map<string, Step>([
      [
        `quickPlay ${GoToLobby}`,
        async () => {
          // The way back from the lobby leads home, not to a game that is over.
          await navigationService.navigate({ routeName: NavigationRouteName.GameList });
          await quickPlayEventsUIStore.navigateToQuickPlayEventsScreen(eog);
        },
      ],
      [`quickPlay ${ShowEnergyDialog}`, () => quickPlayEventsUIStore.showQuickPlayGetEnergyDialog(eog)],
      [`quickPlay ${StartNewGame}`, () => quickPlayEventsUIStore.startGame(QuickPlayGame.Duel, { isRematch: true })],
    ]);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.QuickPlayGameboardRequest, this.handleRequest);
  }

  /** The board waits for each answer: there is one in any case. */
  private readonly handleRequest = async (request: QuickPlayGameboardRequest): Promise<void> => {
    const { action, callbackId, table } = request;
    let answer = '';
    try {
      await this.whenInitialized;
      const step = this.steps.get(`${table} ${action}`);
      if (!step) this.loggingService.error(this.name, `Nobody knows ${table} ${action}`);
      answer = String((await step?.()) ?? '');
    } catch (error) {
      this.loggingService.error(`${this.name} ${table} ${action}`, error);
    } finally {
      if (callbackId !== undefined)
        nativeModule<RNGameboardBridge>('RNGameboardBridge')?.callback?.(callbackId, answer);
    }
  };
}
