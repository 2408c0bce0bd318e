import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes, UtilTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { afterTurnCards, AfterTurnCellType } from '@/features/after-turn';
import { boardData, boardTips } from '@/features/board';
import { featureSections, GameListConstants } from '@/features/games-list';
import { drawerSections } from '@/features/rewards';
import { unsentWork } from '@/net/login/unsentWork';
import { featurePart } from '@/ui/featurePart';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { GameboardDailyChallengeUserModel } from './board/GameboardDailyChallengeUserModel';
import { experimentDefaults } from './experimentDefaults';
import { DailyChallengeService } from './services/DailyChallengeService';
import { DailyChallengeGameStore } from './stores/DailyChallengeGameStore';
import { DailyChallengeUIStore } from './stores/DailyChallengeUIStore';

export { DailyChallengeSurfacingContext } from './dailyWords';

const DailyChallengeCell = featurePart('DailyChallengeCell', () => import('./controls/DailyChallengeCell'));
const DailyChallengeReward = featurePart('DailyChallengeReward', () => import('./controls/DailyChallengeReward'));

const store = () => DependencyContainer.get(DomainStoreTypes.DailyChallenge);
const isOnBoard = () => DependencyContainer.get(ScreenStoreTypes.Gameboard).isAttachedToDailyChallenge;

/** Small boards with one word each, new ones every day, and a box for those who reach the goal. */
export function registerDailyChallenge(): void {
  experimentRegistry.register(experimentDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(ServiceTypes.DailyChallenge, DailyChallengeService)
    .bind(DomainStoreTypes.DailyChallenge, DailyChallengeGameStore)
    .bind(ScreenStoreTypes.DailyChallenge, DailyChallengeUIStore)
    .bind(UtilTypes.GameboardDailyChallengeUserModel, GameboardDailyChallengeUserModel);
  unsentWork.register({ isThere: () => store().unsentWords.length > 0, send: () => store().sendUnsentWords() });
  registerPlaces();
  boardData.register({
    dailyChallengeUserModel: {
      value: () => DependencyContainer.get(UtilTypes.GameboardDailyChallengeUserModel).serializedModel,
      isWanted: isOnBoard,
    },
  });
  boardTips.register(
    { key: PopupContentKey.DailyChallengeFtue, fits: isOnBoard },
    { key: PopupContentKey.DailyChallengeTooltipFtue, fits: isOnBoard },
    {
      key: PopupContentKey.DailyChallengeLimitReached,
      fits: () => isOnBoard() && store().currentChallenge.limitReached,
    },
  );
}

/** Where players find the day's boards. */
function registerPlaces(): void {
  featureSections.register({
    type: 'DailyChallenge',
    isShown: () => store().shouldShowOnHome,
    isWaiting: () => store().isWaitingOnHome,
    Cell: DailyChallengeCell,
    height: GameListConstants.DailyChallengeCellHeight,
  });
  drawerSections.register({
    kind: 'dailyChallenge',
    rank: () => (store().shouldShowOnDrawer ? 4 : undefined),
    Component: DailyChallengeReward,
  });
  afterTurnCards.register({
    cellType: AfterTurnCellType.DailyChallenge,
    canShow: () => store().shouldShowFeature && store().currentChallenge.isValid,
    load: () => import('./controls/afterTurnCard'),
  });
}
