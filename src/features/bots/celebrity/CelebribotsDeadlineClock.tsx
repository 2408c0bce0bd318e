/*
 * Shows the time left of the bot's visit as a countdown with a single component. It observes the
 * store, so a new remaining time redraws it, and the width of the screen decides whether words go
 * with the time.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { GameListColors } from '@/ui/theme/tokens';

/** How long the famous bot is still here. */
export const CelebribotsDeadlineClock = observer(function CelebribotsDeadlineClock({
  style,
}: {
  style?: StyleProp<ViewStyle>;
}) {
  // Less than a day left changes the colour: 23 hours do, exactly 24 do not. Otherwise the style
  // is false, which React Native ignores.
  const { remainingTimeMillis } = DependencyContainer.get(DomainStoreTypes.Celebribots);
  const isNarrow = useIsNarrow();
  const format = loc('celebribots_gameslistcell_time_left');
  return (
    <CountdownClock
      timeRemaining={remainingTimeMillis}
      // The name beside it needs the room.
      stringFormat={isNarrow ? null : format}
      numComponents={1}
      style={style}
      textStyle={remainingTimeMillis < kDayInMillis && styles.isSoonOver}
    />
  );
});

const styles = StyleSheet.create({ isSoonOver: { color: GameListColors.lowTimeRemaining } });
