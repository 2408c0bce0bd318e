import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { QuickPlayColors } from '../featureColours';

/** How long the week still runs. */
export default observer(function LeaderboardClock() {
  const { currentLeaderboardStatus, timeLeft } = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  if (timeLeft <= 0 || currentLeaderboardStatus !== 'Running') return null;
  return (
    <View style={styles.clock}>
      <Image source={Images.icon_clock_normal} tintColor={NeutralColors.white} style={styles.icon} />
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.text}>
        {TimeUtils.getLocalizedLongTimeIntervalText(timeLeft, true)}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  clock: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 24,
    paddingLeft: 8,
    paddingRight: 10,
    borderRadius: 12,
    backgroundColor: QuickPlayColors.clock,
  },
  icon: { width: 13, height: 13 },
  text: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
});
