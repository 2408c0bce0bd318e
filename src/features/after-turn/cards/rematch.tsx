/*
 * Offers one rematch, against the opponent whom `compareRematches` puts first among the finished
 * games. The cell keeps the data of the game, and `gameOf` looks up the model again for the score,
 * the press and the check whether the card is over. So these follow the present state of the game,
 * not the one at building time.
 */
import { StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DiscoverCellBackground, MatchMakingCellTypes } from '@/features/discover';
import { NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { AfterTurnColors } from '../featureColours';
import type { AfterTurnCard, AfterTurnCellProps } from '../slots';
import { AfterTurnBaseCell } from '../dialog/AfterTurnBaseCell';
import { AfterTurnCellType } from '../models/AfterTurnCellType';
import { CellAvatar } from './CellAvatar';
import { gameOf, opponentFields, scoreOf, type GameCellData } from './gameCell';
import { outcomeOf } from './opponents';
import { canRematch, compareRematches, rematchCandidates } from './ownGames';
import { LabelWithIcon, paleButton } from './paleButton';

/** One at most. */
export const buildRematchCellData = (): readonly GameCellData[] =>
  rematchCandidates()
    .toSorted(compareRematches)
    .slice(0, 1)
    .map(game => ({
      ...opponentFields(game),
      cellType: AfterTurnCellType.Rematch,
      buttonText: loc('atux_button_text_rematch'),
    }));

const AfterTurnRematchCell = ({ model, onRemoveItem }: AfterTurnCellProps<GameCellData>) => {
  // May be undefined when the game is no longer found; the card then has no score as its subtitle.
  const lastGame = gameOf(model);
  return (
    <AfterTurnBaseCell
      {...{ model, onRemoveItem }}
      stripeColor={PrimaryColors.sunflower}
      background={<DiscoverCellBackground cellType={MatchMakingCellTypes.Rematch} style={StyleSheet.absoluteFill} />}
      titleStyle={styles.text}
      subtitle={lastGame && scoreOf(lastGame)}
      subtitleStyle={styles.text}
      buttonColors={button}
      buttonContent={<LabelWithIcon icon={Images.icon_rematch_blue}>{model.buttonText}</LabelWithIcon>}
      pulseColor={NeutralColors.white}
    >
      <CellAvatar user={model.user} />
    </AfterTurnBaseCell>
  );
};

/**
 * Stands below the component that uses it, which works because the component reads it when it
 * renders, after the module has been evaluated.
 */
const button = paleButton(AfterTurnColors.rematchButtonBack);
const styles = StyleSheet.create({ text: { color: NeutralColors.white } });

export default {
  build: buildRematchCellData,
  leavesDrawer: true,
  // Waits for the flow to end. If it yields no game, `outcomeOf` reports the press as in vain, so
  // the player can choose again.
  async press(cell) {
    const userGameUIStore = DependencyContainer.get(ScreenStoreTypes.UserGame);
    return outcomeOf(await userGameUIStore.startRematchFlow(gameOf(cell), GameCreateType.RematchAfterTurn));
  },
  // Over when the game is gone, when its rematch is no longer available, or when a game with the
  // same opponent is active, whoever began it.
  isOver: cell => !canRematch(gameOf(cell)),
  Cell: AfterTurnRematchCell,
} satisfies AfterTurnCard<GameCellData>;
