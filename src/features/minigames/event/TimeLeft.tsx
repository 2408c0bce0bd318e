import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { LocUtils } from '@/core/text/LocUtils';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { MinigameEvent } from '../models/MinigameEvent';
import { EventPageColors } from './featureColours';

/** How long an event still runs. Only this is drawn anew as time goes by. */
export const TimeLeft = observer(function TimeLeft({ event }: { event: MinigameEvent }) {
  if (event.isExpired) return null;
  return (
    <View style={styles.time}>
      <Image source={Images.icon_clock_normal} style={styles.clock} />
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.timeText}>
        {LocUtils.getStringFromTimeInterval(event.timeLeft, null, 1)}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 24,
    paddingRight: 10,
    paddingLeft: 8,
    borderRadius: 12,
    backgroundColor: EventPageColors.clock,
  },
  clock: { width: 13, height: 13, tintColor: NeutralColors.white },
  timeText: { fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
});
