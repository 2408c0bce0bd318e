import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import {
  AfterTurnBaseCell,
  type AfterTurnCard,
  type AfterTurnCellData,
  type AfterTurnCellProps,
  AfterTurnCellType,
  CardClock,
  CommonAfterTurnStyles,
} from '@/features/after-turn';
import { EnergyType } from '@/features/energy';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { GameTypeColors } from '@/ui/theme/featureColours';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { QuickPlayGameModel } from '../models/QuickPlayGame';
import { kLeaderboardRankless } from '../screens/kLeaderboardRankless';
import { playableGames } from '../slots';
import '../texts/quickPlayTexts';

interface QuickPlayCellData extends AfterTurnCellData {
  /** The game that it begins; without one it leads to the lobby. */
  readonly quickPlayModel: QuickPlayGameModel | null;
  /** In milliseconds. */
  readonly timeRemaining: number;
}

const store = () => DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
const domainStore = () => DependencyContainer.get(DomainStoreTypes.QuickPlayEvents);
const leaderboard = () => DependencyContainer.find(DomainStoreTypes.QuickPlayEventsLeaderboard);

const AfterTurnQuickPlayCell = ({ model, onRemoveItem }: AfterTurnCellProps<QuickPlayCellData>) => {
  const { quickPlayModel, timeRemaining } = model;
  const logo = quickPlayModel && playableGames.find(quickPlayModel.gameType)?.logo;
  return (
    <AfterTurnBaseCell
      {...{ model, onRemoveItem }}
      stripeColor={GameTypeColors.quickPlayEvents}
      buttonContent={
        quickPlayModel && (
          <StandardButtonText style={styles.button}>
            <PriceLabel
              isSmall
              text={model.buttonText}
              currency={Images.qpe_icon_ticket_small}
              price={quickPlayModel.energyCost}
            />
          </StandardButtonText>
        )
      }
    >
      <Image source={logo ?? Images.event_quick} resizeMode="contain" style={CommonAfterTurnStyles.icon} />
      <CardClock time={timeRemaining} />
    </AfterTurnBaseCell>
  );
};

const styles = StyleSheet.create({
  button: { fontFamily: FontNames.museo700, fontSize: 16, color: NeutralColors.white },
});

/** The game that home's card begins, as long as there are tickets for it. */
function gameToBegin(): QuickPlayGameModel | null {
  const game = domainStore().quickPlayGameModelForNavigationTarget(store().gameListNavigationTarget);
  return game && domainStore().hasEnergyForGameType(game.gameType) ? game : null;
}

/** While all tickets wait, they call; else the week's rank does, for those who take part. */
function subtitleOf(): string {
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const { QuickPlayEvent } = EnergyType;
  const count = energyStore.energy(QuickPlayEvent);
  if (energyStore.isEnergyFull(QuickPlayEvent)) return sprintf(loc('atux_qpe_subtitle_ticket'), count);
  const board = leaderboard();
  if (!board?.isEnabledAndOptedIn) return sprintf(loc('quick_play_tickets_left', { count }), count);
  const rank = board.currentUserLeaderboardModel?.rank;
  return sprintf(loc('atux_qpe_subtitle_rank'), rank ? numberText(rank) : kLeaderboardRankless);
}

/** Quick play, among the suggestions after a move. */
export default {
  build() {
    const { currentChallenge } = domainStore();
    const quickPlayModel = gameToBegin();
    if (!currentChallenge) return [];
    return [
      {
        cellType: AfterTurnCellType.QPE,
        buttonText: loc('atux_button_text_start'),
        title: loc('lrm3_quick_play_event_lobby_title'),
        subtitle: subtitleOf(),
        quickPlayModel,
        timeRemaining: leaderboard()?.timeLeft || currentChallenge.challengeModel.timeLeft,
      },
    ];
  },
  leavesDrawer: true,
  async press({ quickPlayModel }) {
    if (!quickPlayModel) return store().navigateToQuickPlayEventsScreen(AfterTurnCellType.QPE);
    return { shouldRemoveCell: false, isInVain: !(await store().startGame(quickPlayModel)) };
  },
  isOver: () => !domainStore().isEnabled,
  Cell: AfterTurnQuickPlayCell,
} satisfies AfterTurnCard<QuickPlayCellData>;
