import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { numberText } from '@/core/text/numberText';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { EventGood } from '../earning/meter/EventGood';
import type { MinigameEvent } from '../models/MinigameEvent';

/** How many flips the player has for an event. */
export const ResourceBalance = observer(function ResourceBalance({ event }: { event: MinigameEvent }) {
  return (
    <View style={styles.badge}>
      <EventGood challengeId={event.challengeId} kind="resource" size={24} />
      <FittingText numberOfLines={1} allowFontScaling={false} style={styles.amount}>
        {numberText(event.resourceAmount)}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 26,
    paddingRight: 10,
    paddingLeft: 6,
    borderRadius: 13,
    backgroundColor: AccentColors.azure,
  },
  amount: { fontFamily: FontNames.museo700, fontSize: 15, color: NeutralColors.white },
});
