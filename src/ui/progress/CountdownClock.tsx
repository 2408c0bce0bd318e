import { observer } from 'mobx-react-lite';
import {
  Image,
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Images } from '@/assets/images';
import { LocUtils } from '@/core/text/LocUtils';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { FittingText } from '../platform/FittingText';
import { FontNames, NeutralColors } from '../theme/tokens';

export interface CountdownClockProps {
  /** Milliseconds. The clock does not tick: its owner draws it again. */
  timeRemaining: number;
  /** Stands there once the time is up; without it the clock goes. */
  expiredString?: string | undefined;
  /** "Ends in %1$s". */
  stringFormat?: string | null | undefined;
  /** How many units the time may take: one in the last hour, two before, unless given. */
  numComponents?: number | undefined;
  title?: string | undefined;
  hideClock?: boolean | undefined;
  imageSource?: ImageSourcePropType | undefined;
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  adjustsFontSizeToFit?: boolean | undefined;
}

/** How long something has left. */
export const CountdownClock = observer(function CountdownClock({
  timeRemaining,
  expiredString,
  stringFormat,
  numComponents = timeRemaining <= kHourInMillis ? 1 : 2,
  title,
  hideClock = false,
  imageSource = Images.icon_clock_normal,
  imageStyle,
  textStyle,
  style,
  adjustsFontSizeToFit = false,
}: CountdownClockProps) {
  const Line = adjustsFontSizeToFit ? FittingText : Text;
  const isExpired = timeRemaining <= 0;
  if (isExpired && !expiredString) return null;
  const time = isExpired
    ? expiredString
    : LocUtils.getStringFromTimeInterval(timeRemaining, stringFormat, numComponents);
  return (
    <View style={[styles.row, style]}>
      {!hideClock && <Image source={imageSource} style={[styles.icon, imageStyle]} />}
      <Line numberOfLines={1} style={[styles.text, textStyle]}>
        {title ? `${title} ${time}` : time}
      </Line>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { width: 10, height: 10 },
  text: {
    marginLeft: 3,
    fontFamily: FontNames.museo300,
    fontSize: 13,
    color: NeutralColors.slate,
    textAlign: 'right',
  },
});
