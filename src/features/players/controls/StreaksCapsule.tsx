import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { FontNames } from '@/ui/theme/tokens';
import type { RivalryStatsModel } from '../models/RivalryStatsModel';

interface StreaksCapsuleProps {
  rivalryStat: RivalryStatsModel;
  style?: StyleProp<ViewStyle>;
}

/** How long the player and an opponent have played day after day. Without a streak nothing shows. */
export const StreaksCapsule = observer(function StreaksCapsule({ rivalryStat, style }: StreaksCapsuleProps) {
  const { streak } = rivalryStat;
  if (streak <= 0) return null;
  return (
    <View style={[styles.capsule, style]}>
      <Image source={Images.icon_streaks_18x24_3} style={styles.flame} />
      <Text style={styles.count}>{streak}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  capsule: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    height: 28,
    paddingLeft: 4,
    paddingRight: 10,
    borderWidth: 1.5,
    borderColor: '#FFDCA6',
    borderRadius: 14,
    backgroundColor: '#FFF1DC',
  },
  flame: { width: 22, height: 22 },
  count: { fontFamily: FontNames.museo700, fontSize: 15, color: '#8A3D0B' },
});
