/*
 * Supplies the parts of a games list row that are special to the famous bot: its clock, its offer
 * and the bar of wins. The parts fetch goal, wins and frame from the stores themselves, so the row
 * passes in no more than the game.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import type { GameProps } from '@/features/games-list';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, GameListColors } from '@/ui/theme/tokens';
import { CelebribotsDeadlineClock } from './CelebribotsDeadlineClock';
import { CelebribotsProgressBar } from './CelebribotsProgressBar';

export const TimeLeft = () => <CelebribotsDeadlineClock />;

/** What the famous bot offers, until the player has answered. */
export const FirstMove = observer(function FirstMove({ game }: GameProps) {
  const { requiredWins } = DependencyContainer.get(DomainStoreTypes.Celebribots);
  // Only a goal of exactly 1 takes the singular text. Both texts receive the same arguments in the
  // same order, the name and then the number, so they have to stay interchangeable.
  const key =
    requiredWins === 1 ? 'celebribots_gameslistcell_firstMove_singular' : 'celebribots_gameslistcell_firstMove';
  return (
    <FittingText numberOfLines={2} style={styles.text}>
      {sprintf(loc(key), game.opponent?.displayName ?? '', numberText(requiredWins))}
    </FittingText>
  );
});

export const Wins = observer(function Wins({ game }: GameProps) {
  const { requiredWins, victories } = DependencyContainer.get(DomainStoreTypes.Celebribots);
  // The frame comes from the screen store, while the counts above come from the domain store of
  // the same name.
  const { rewardFrameURI } = DependencyContainer.get(ScreenStoreTypes.Celebribots);
  return (
    <CelebribotsProgressBar
      game={game}
      wonGames={victories}
      requiredWins={requiredWins}
      player={game.localPlayer}
      frameURI={rewardFrameURI}
    />
  );
});

const styles = StyleSheet.create({ text: { ...Fonts.label2, color: GameListColors.text } });
