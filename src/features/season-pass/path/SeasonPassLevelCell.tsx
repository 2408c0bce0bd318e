import {
  type HostInstance,
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Images } from '@/assets/images';
import { FontNames } from '@/ui/theme/tokens';
import { SeasonPathColors } from '../featureColours';
import { SeasonPassLevelState } from '../models/SeasonPassLevelState';

interface SeasonPassLevelCellProps {
  /** From 1. */
  level: number;
  state: SeasonPassLevelState;
  /** In place of the usual size. */
  container?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Receives the gem, from which rewards fly. */
  setLevelIconImageRef?: ((view: HostInstance | null) => void) | undefined;
}

/** A level's gem: gold once it is reached, and aglow while the player stands on it. */
export const SeasonPassLevelCell = ({
  container,
  level,
  setLevelIconImageRef,
  state,
  textStyle,
}: SeasonPassLevelCellProps) => {
  const isAhead = state === SeasonPassLevelState.Incomplete;
  return (
    <View style={[styles.gem, container]}>
      {state === SeasonPassLevelState.Current && <View style={styles.glow} />}
      <Image
        ref={setLevelIconImageRef}
        source={isAhead ? Images.icon_level_gem_ahead : Images.icon_level_gem}
        resizeMode="contain"
        style={styles.picture}
      />
      <Text allowFontScaling={false} style={[styles.number, isAhead && styles.ahead, textStyle]}>
        {level}
      </Text>
    </View>
  );
};

/** The gem's back hangs below its face, on which the number stands. */
const kBackShare = '6%';

const styles = StyleSheet.create({
  gem: { alignItems: 'center', justifyContent: 'center', width: 48, height: 52 },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  glow: {
    position: 'absolute',
    width: '60%',
    height: '60%',
    borderRadius: 30,
    boxShadow: `0 0 12px 11px ${SeasonPathColors.glow}`,
  },
  number: {
    marginBottom: kBackShare,
    fontFamily: FontNames.tile,
    fontSize: 21,
    lineHeight: 25,
    color: SeasonPathColors.onGold,
  },
  ahead: { color: SeasonPathColors.onSea },
});
