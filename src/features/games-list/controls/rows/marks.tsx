/** The small signs beside a game: its kind, its language, the streak against its opponent. */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import { StreaksCapsule } from '@/features/players';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Bubble } from '@/ui/controls/Bubble';
import { LanguageFlag } from '@/ui/controls/LanguageFlag';
import { PrimaryColors } from '@/ui/theme/tokens';
import { hasFlag, signOf } from '../../models/spokenGame';
import { unreadChatCount } from '../../slots';

/** How many messages of the opponent are new: a speech bubble over their picture. */
export const UnreadChatBadge = observer(function UnreadChatBadge({ game }: { game: GameModel }) {
  // The slot holds a function that counts by account. Without an opponent it is asked for account
  // 0.
  const count = unreadChatCount.get()(game.opponent?.vantrel_account_id ?? 0);
  // Nothing is drawn for 0. Counts up to 99 appear as they are, and from 100 on the bubble says
  // "99+".
  return count > 0 && <Bubble value={count > kMost ? `${kMost}+` : count} fontSize={13} style={styles.unread} />;
});

/**
 * Read only while rendering, when the whole module has been loaded, so it may stand below its use.
 */
const kMost = 99;

/**
 * The negative offsets let the bubble stick out over the corner of the portrait, and one smaller
 * radius gives it the corner of a speech bubble.
 */
const styles = StyleSheet.create({
  unread: {
    position: 'absolute',
    top: -7,
    right: -9,
    minWidth: 29,
    height: 26,
    borderWidth: 2,
    borderRadius: 13,
    borderBottomLeftRadius: 5,
    backgroundColor: PrimaryColors.denim,
  },
});

/**
 * The style is for the picture itself, not for a box around it.
 */
interface MarkProps {
  game: GameModel;
  style?: StyleProp<ImageStyle>;
}

/**
 * The keys are the signs that signOf gives. GameTypeIcon looks pictures up by them, so a new sign
 * needs an entry here.
 */
const icons = {
  practice: Images.icon_soloplay,
  partner: Images.icon_practicepartner,
  fast: Images.icon_fastplay,
  ladder: Images.icon_soloseries,
};

/**
 * Draws nothing for a game without a sign. The caller's style comes after the size of 22 and can
 * override it.
 */
export const GameTypeIcon = observer(function GameTypeIcon({ game, style }: MarkProps) {
  const sign = signOf(game);
  return sign ? <Image source={icons[sign]} style={[{ width: 22, height: 22 }, style]} /> : null;
});

/**
 * Whether a flag is shown is decided by hasFlag alone; without one nothing is drawn and no room is
 * taken.
 */
export const GameLanguageFlag = observer(function GameLanguageFlag({ game, style }: MarkProps) {
  return hasFlag(game) && <LanguageFlag language={game.language} style={style} />;
});

/**
 * Shows the streak against the opponent and explains it on a press.
 */
export const GameStreaksCapsule = observer(function GameStreaksCapsule({ game }: { game: GameModel }) {
  const opponentId = game.opponent?.id ?? 0;
  const rivalryStat = DependencyContainer.get(DomainStoreTypes.Stats).getRivalryStatForOpponent(opponentId);
  // The store of the streaks is looked up with find and may be absent. The capsule is then left
  // out, just as without a stat or with a streak that is not valid.
  const streaksUIStore = DependencyContainer.find(ScreenStoreTypes.Streaks);
  if (!rivalryStat || !streaksUIStore?.isStreakValid(rivalryStat)) return null;
  // The capsule takes the press itself, so touching it explains the streak instead of opening the
  // game. With void the handler returns nothing to the button.
  const explain = () => void streaksUIStore.showStreaksInfoDialog(String(opponentId), 'gamelist');
  // The row around it is the button: a second one inside would be out of reach for screen readers.
  return (
    <BetterTouchableOpacity accessible={false} accessibilityRole="none" hitSlop={8} onPress={explain}>
      <StreaksCapsule rivalryStat={rivalryStat} />
    </BetterTouchableOpacity>
  );
});
