/*
 * Draws the line that tells how long a message is still there. Two computed values, the text and
 * whether less than a day is left, hang on the server's clock through `left`, and the observer
 * component reads just these two. The texts, the icon and the ground follow from them.
 */
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, semantic } from '@/ui/theme/tokens';
import { InboxColors } from '../featureColours';
import type { InboxMessageModel } from '../models/InboxMessageModel';

/** How long the message still stands. On its last day the line turns red. */
export const MessageExpiry = observer(function MessageExpiry({ message }: { readonly message: InboxMessageModel }) {
  // The clock ticks each second: the line is drawn again only when it says something else.
  const [text, isShort] = useMemo(() => {
    // Held at one second or more, so a message that has just ended still reads as its last minute
    // and not as a negative time. With 59 seconds left the fixed text stands, with 90 the interval
    // is spelled out. The values are kept per message, since new ones at each drawing would lose
    // what they had cached.
    const left = computed(() => Math.max(message.shownEnd - TimeUtils.serverNow(kSecondInMillis), kSecondInMillis));
    return [
      computed(() =>
        left.get() < kMinuteInMillis
          ? loc('inbox_last_minute')
          : TimeUtils.getLocalizedLongTimeIntervalText(left.get(), true),
      ),
      computed(() => left.get() < kDayInMillis),
    ];
  }, [message]);
  // False until less than a day is left, and React Native passes over a false style. At 23 hours
  // the short style is laid over the usual one; at exactly 24 it is not yet.
  const colour = isShort.get() && styles.shortText;
  return (
    <View style={[styles.line, isShort.get() && styles.shortLine]}>
      <FittingText numberOfLines={1} style={[styles.text, colour]}>
        {message.expiryPrefix || loc('inbox_expiry_prefix_default')}
      </FittingText>
      <Image source={isShort.get() ? Images.icon_clock_warning : Images.icon_clock_normal} style={styles.clock} />
      <FittingText numberOfLines={1} style={[styles.text, colour]}>
        {text.get()}
      </FittingText>
    </View>
  );
});

/**
 * The short styles come later in the style arrays, so they replace just the font, colour and
 * shadow that they name and keep the measures of the line.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 28,
    marginTop: 8,
    paddingHorizontal: 14,
    backgroundColor: InboxColors.expiry,
    boxShadow: `inset 0 2px 0 ${InboxColors.expiryEdge}`,
  },
  shortLine: { backgroundColor: InboxColors.warning, boxShadow: `inset 0 2px 0 ${InboxColors.warningEdge}` },
  text: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18, color: semantic.quietText },
  shortText: { fontFamily: FontNames.museo700, color: InboxColors.warningText },
  clock: { width: 15, height: 15 },
});
