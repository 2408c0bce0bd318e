/*
 * Draws the low row of a card: portrait, name and whatever the caller puts below the name or
 * beside the touchable part. CardRow gives the frame, and OpenGameMark lies under the content. A
 * press runs the caller's onPress or else opens the game, after reporting the press where that is
 * wanted.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import { AnimatedElement } from '@/ui/animation/AnimatedElement';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, GameListColors, MainColors } from '@/ui/theme/tokens';
import { GameListTaxonomy } from '../../GameListTaxonomy';
import { GameListConstants } from '../../models/GameListConstants';
import { listedOpponent } from '../../models/listedOpponent';
import { spokenGame } from '../../models/spokenGame';
import { smallCellHeight } from '../../models/smallCellHeight';
import { openGame } from '../../openGame';
import { GameStripe } from '../stripes';
import { CardRow } from './CardRow';
import { UnreadChatBadge } from './marks';
import { OpenGameMark } from './OpenGameMark';

/**
 * What a cell needs from the list. CardRow rounds the lower corners and draws the shadow only
 * where isLast is set.
 */
export interface GameCellProps {
  game: GameModel;
  isLast: boolean;
}

/**
 * The caller fills the row through these. Without any of the optional ones it shows portrait and
 * name, and a press opens the game.
 */
export interface SmallGameCellProps extends GameCellProps {
  showStripe?: boolean | undefined;
  /** Takes the place of opening the game. */
  onPress?: (() => void) | undefined;
  /**
   * Concerns only the built-in press: with onPress given, nothing is reported here anyway.
   */
  disableTracking?: boolean | undefined;
  /** What the player can do besides opening the game. */
  action?: ReactNode;
  /** What has happened, for those who hear the list. */
  news?: string | undefined;
  /** Below the opponent's name. */
  children?: ReactNode;
}

/** A game on a line of its own: against whom, and what there is to say. */
export const SmallGameCell = observer(function SmallGameCell({
  game,
  isLast,
  showStripe = false,
  onPress,
  disableTracking = false,
  action,
  news,
  children,
}: SmallGameCellProps) {
  const presenceStore = DependencyContainer.get(DomainStoreTypes.Presence);
  const opponent = listedOpponent(game);
  // Without an opponent the line of the name stays empty.
  const name = opponent?.displayName ?? '';
  const open = () => {
    // A finished game opens without a report, whatever disableTracking says.
    if (!game.isGameOver && !disableTracking) {
      GameListTaxonomy.trackGameCellPress(presenceStore, game);
    }
    openGame(game);
  };
  // The mark comes first, so that the rest is drawn above it. The action stands beside the
  // touchable and not inside it: pressing it does not open the game, and screen readers can reach
  // it on its own.
  return (
    <CardRow height={smallCellHeight()} isLast={isLast}>
      <OpenGameMark game={game} />
      <BetterTouchableHighlight
        accessibilityLabel={spokenGame(game, news)}
        underlayColor={MainColors.screenBackground}
        onPress={onPress ?? open}
        style={styles.touchable}
      >
        <View style={styles.game}>
          <AnimatedElement name="avatar">
            <Avatar user={opponent} size={AvatarSize.Small}>
              <UnreadChatBadge game={game} />
            </Avatar>
          </AnimatedElement>
          <View style={styles.texts}>
            <AnimatedElement name="nameText">
              <FittingText numberOfLines={1} maxFontSizeMultiplier={GameListConstants.LargestText} style={styles.name}>
                {name}
              </FittingText>
            </AnimatedElement>
            {children}
          </View>
        </View>
      </BetterTouchableHighlight>
      {action}
      {showStripe && <GameStripe game={game} />}
    </CardRow>
  );
});

/**
 * The touchable takes the width that action and stripe leave, and the texts take what the portrait
 * leaves of that.
 */
const styles = StyleSheet.create({
  touchable: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  game: { flexDirection: 'row', alignItems: 'center', gap: 13, paddingLeft: 17, paddingRight: 10 },
  texts: { flex: 1 },
  name: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: GameListColors.playerName },
});
