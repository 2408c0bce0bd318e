/*
 * Shows the time left on the club's trophy boost as a single line of text that shrinks to fit. The
 * expiration comes from the trophy store and is turned into a remaining time on each render, so
 * nothing is kept here.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kHourInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { durationText } from '@/core/text/durationText';
import { TimeUtils } from '@/core/time/TimeUtils';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

/** A leaf: the rest of the widget does not tick. */
export const BoostCountdown = observer(function BoostCountdown() {
  const { trophyBoostExpiration } = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
  // The store holds the expiration in seconds, while the time helpers count in milliseconds.
  const left = TimeUtils.timeUntil(trophyBoostExpiration * kSecondInMillis);
  // With 90 minutes left two units are asked for; at exactly one hour or below, one.
  const units = left > kHourInMillis ? 2 : 1;
  return (
    <FittingText numberOfLines={1} minimumFontScale={0.7} maxFontSizeMultiplier={1.1} style={styles.text}>
      {sprintf(loc('guilds_trophy_boost_time_left'), durationText(left, { units }))}
    </FittingText>
  );
});

const styles = StyleSheet.create({
  text: { fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
});
