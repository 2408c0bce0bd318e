import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { featureSections, GameListConstants, type GameProps, yourTurnLooks } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { countPressOnGame } from './countPressOnGame';
import { isBeginner, isCardShown, isInvitationShown, isWaitingRowShown } from './homeRules';

const MainLadderCard = featurePart<object>('MainLadderCard');
const FlashLadderCard = featurePart<object>('FlashLadderCard');
const SoloChallengeUpsellCell = featurePart<object>('SoloChallengeUpsellCell');
const WaitingBotRow = featurePart<object>('WaitingBotRow');
const SoloChallengeYourTurnTopSection = featurePart<GameProps>('SoloChallengeYourTurnTopSection');
const TierOfGame = featurePart<GameProps>('TierOfGame');

const seriesOf = (kind: SoloChallengeMultiType) =>
  DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).getStoreByMultiType(kind);

/** The ladders' places on home. */
export function registerHome(): void {
  const { FLASH, MAIN } = SoloChallengeMultiType;
  MainLadderCard.register(() => import('./MainLadderCard'));
  FlashLadderCard.register(() => import('./FlashLadderCard'));
  SoloChallengeUpsellCell.register(() => import('./SoloChallengeUpsellCell'));
  WaitingBotRow.register(() => import('./SoloChallengeCreateTheirTurnCell'));
  SoloChallengeYourTurnTopSection.register(() => import('./SoloChallengeYourTurnTopSection'));
  TierOfGame.register(() => import('./TierOfGame'));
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
