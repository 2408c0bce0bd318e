/*
 * Draws the wins as a bar running towards the player's picture, with winsText choosing the words
 * on it. Reaching the goal changes the fill and turns the grey, locked picture into a normal one.
 * The words use the count that ProgressBar hands to renderText, while fill and picture go by
 * wonGames.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { Avatar } from '@/ui/players/Avatar';
import { GoalFill } from '@/ui/progress/GoalFill';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';
import { CelebribotColors } from './featureColours';

interface CelebribotsProgressBarProps {
  /** Nothing before the first game. */
  readonly game?: GameModel | undefined;
  readonly wonGames?: number | undefined;
  readonly requiredWins: number;
  /** Stands at the end of the bar, in the frame that the wins bring. */
  readonly player: UserModel | undefined;
  readonly frameURI?: ImageSourcePropType | undefined;
  readonly style?: StyleProp<ViewStyle>;
  readonly progressBarStyle?: StyleProp<ViewStyle>;
}

function winsText(game: GameModel | undefined, wins: number, required: number): string {
  // Comes first, so that a reached goal outranks the other texts, also with wins to spare: 4 of 3
  // reads as completed.
  if (wins >= required) return loc('celebribots_gameslistcell_progress_completed');
  // Having made no move yet is not enough for the opening text. With 1 win of 3 and a fresh game,
  // the player still sees the count.
  const isFirstGame = !game || game.moveCountByLocalUser === 0;
  if (isFirstGame && wins === 0) {
    return sprintf(loc('celebribots_gameslistcell_progress_begin', { count: required }), numberText(required));
  }
  // The goal decides the form, not the wins: 1 of 3 takes the plural text. A goal of 1 gets here
  // only while there is no win yet.
  const key = required === 1 ? 'celebribots_gameslistcell_progress_singular' : 'celebribots_gameslistcell_progress';
  return sprintf(loc(key), numberText(wins), numberText(required));
}

/** How many wins against the famous bot the player has, and what they are for. */
export const CelebribotsProgressBar = observer(function CelebribotsProgressBar({
  game,
  wonGames = 0,
  requiredWins,
  player,
  frameURI,
  style,
  progressBarStyle,
}: CelebribotsProgressBarProps) {
  const isDone = wonGames >= requiredWins;
  return (
    <View style={[styles.row, style]}>
      <ProgressBar
        enableAnimation
        progress={wonGames}
        goal={requiredWins}
        renderBar={() => <GoalFill {...(isDone && { colors: CelebribotColors.fillDone })} />}
        renderText={wins => <ProgressText>{winsText(game, wins, requiredWins)}</ProgressText>}
        style={[styles.bar, progressBarStyle]}
      />
      <Avatar
        user={player}
        size={kAvatar}
        customFrameUri={frameURI}
        grayscale={!isDone}
        grayscaleDarkness={0.6}
        displayLocked={!isDone}

        includePresence={false}
        style={styles.avatar}
      />
    </View>
  );
});

/**
 * Half of this, 19, is how far the bar reaches under the picture, and the same amount of padding
 * keeps its content clear of it. It has to stand above the styles, which read it as the module
 * loads; the component reads it only when rendering.
 */
const kAvatar = 38;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: kAvatar },
  // It ends behind the picture.
  bar: { flex: 1, height: 21, marginRight: -kAvatar / 2, paddingRight: kAvatar / 2 },
  avatar: { marginRight: 4 },
});
