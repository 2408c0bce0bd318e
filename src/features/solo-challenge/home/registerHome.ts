import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { featureSections, GameListConstants, yourTurnLooks } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { countPressOnGame } from './countPressOnGame';
import { isBeginner, isCardShown, isInvitationShown, isWaitingRowShown } from './homeRules';

const MainLadderCard = featurePart('MainLadderCard', () => import('./MainLadderCard'));
const FlashLadderCard = featurePart('FlashLadderCard', () => import('./FlashLadderCard'));
const SoloChallengeUpsellCell = featurePart('SoloChallengeUpsellCell', () => import('./SoloChallengeUpsellCell'));
const WaitingBotRow = featurePart('WaitingBotRow', () => import('./SoloChallengeCreateTheirTurnCell'));
const SoloChallengeYourTurnTopSection = featurePart(
  'SoloChallengeYourTurnTopSection',
  () => import('./SoloChallengeYourTurnTopSection'),
);
const TierOfGame = featurePart('TierOfGame', () => import('./TierOfGame'));

const seriesOf = (kind: SoloChallengeMultiType) =>
  DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).getStoreByMultiType(kind);

/** The ladders' places on home. */
export function registerHome(): void {
  const { FLASH, MAIN } = SoloChallengeMultiType;
  yourTurnLooks.register({
    appliesTo: ({ isSoloSeries }) => isSoloSeries,
    Top: SoloChallengeYourTurnTopSection,
    Right: TierOfGame,
    countPress: countPressOnGame,
  });
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.SoloProgressionFtue,
      config: { Frequency: PopupFrequency.LifeTime, ViewCap: 1 },
      shouldShow: () => DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).shouldShowFTUE && !isBeginner(),
      show: async () => {
        const introduction = await loadedAtHome(import('./gameListFTUE'));
        return introduction ? introduction.showGameListFTUE(seriesOf(MAIN)) : false;
      },
    }),
  );
  const { SmallCellHeight, YourTurnCellHeight, YourTurnCellHeightMiniLadders } = GameListConstants;
  featureSections.register(
    {
      type: 'SoloChallengeCreateYourTurn',
      isShown: () => isCardShown(seriesOf(MAIN)),
      isWaiting: () => true,
      Cell: MainLadderCard,
      height: YourTurnCellHeightMiniLadders,
    },
    {
      type: 'FlashSoloChallengeCreateYourTurn',
      isShown: () => isCardShown(seriesOf(FLASH)),
      isWaiting: () => true,
      Cell: FlashLadderCard,
      height: YourTurnCellHeightMiniLadders,
    },
    {
      type: 'SoloChallengeUpsell',
      isShown: () => isInvitationShown(seriesOf(MAIN)),
      Cell: SoloChallengeUpsellCell,
      height: YourTurnCellHeight,
      below: 'YourTurn',
      opensCard: true,
    },
    {
      type: 'SoloChallengeCreateTheirTurn',
      isShown: () => isWaitingRowShown(seriesOf(MAIN)),
      Cell: WaitingBotRow,
      height: SmallCellHeight,
      below: 'TheirTurn',
      opensCard: true,
    },
  );
}
