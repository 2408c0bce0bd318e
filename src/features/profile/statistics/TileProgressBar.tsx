/*
 * Draws one row: a square with its picture, then a bar as long as the player's share, with the
 * opponent's percentage at the far end. The shares are taken as they come, except when both are 0,
 * which is drawn as an even split. Colours and picture are the caller's.
 */
import {
  Image,
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { FontNames } from '@/ui/theme/tokens';

interface TileProgressBarProps {
  background: StyleProp<ViewStyle>;
  foreground: StyleProp<ViewStyle>;
  image: () => ImageSourcePropType;
  /** From 0 to 1, as the opponent's. */
  userProgress: number;
  opponentProgress: number;
  textStyle: StyleProp<TextStyle>;
}

/**
 * The least width of the bar, which leaves some room for the number in it. The number stays true:
 * a share of 0.04 gives a bar of 10% that reads 4 %.
 */
const kLeastShare = 0.1;

/** How two players have shared one kind of bonus square. */
export function TileProgressBar(props: TileProgressBarProps) {
  const { background, foreground, image, textStyle } = props;
  // Neither has caught such a square, so 0 and 0 become 50 % each. With 0 and 1 the zero stays.
  const hasNone = props.userProgress === 0 && props.opponentProgress === 0;
  const [own, theirs] = hasNone ? [0.5, 0.5] : [props.userProgress, props.opponentProgress];
  return (
    <View style={[styles.row, background]}>
      <View style={[styles.square, foreground]}>
        {/* Its rim lies outside: only the letters show. */}
        <Image source={image()} />
      </View>
      <View style={styles.track}>
        <View
          style={[styles.bar, foreground, { width: `${Math.max(kLeastShare, own) * 100}%` }, own === 1 && styles.full]}
        >
          <Percentage share={own} style={textStyle} />
        </View>
      </View>
      <View style={styles.theirs}>
        <Percentage share={theirs} style={textStyle} />
      </View>
    </View>
  );
}

const Percentage = ({ share, style }: { share: number; style: StyleProp<TextStyle> }) => (
  <Text numberOfLines={1} style={[styles.text, style]}>
    {Math.round(share * 100)}
    <Text style={styles.sign}>{' %'}</Text>
  </Text>
);

const kRadius = 10;

/**
 * `theirs` lies over the right end of the row, so it takes no width from `track`, against which
 * the bar's percentage is measured.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: 35, marginTop: 8, borderRadius: kRadius, overflow: 'hidden' },
  square: { alignItems: 'center', justifyContent: 'center', width: 38, height: 35, overflow: 'hidden' },
  track: { flex: 1 },
  bar: { justifyContent: 'center', height: 35, paddingLeft: 10 },
  full: { borderTopRightRadius: kRadius, borderBottomRightRadius: kRadius },
  theirs: { position: 'absolute', top: 0, right: 12, bottom: 0, justifyContent: 'center' },
  text: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20 },
  sign: { fontSize: 12 },
});
