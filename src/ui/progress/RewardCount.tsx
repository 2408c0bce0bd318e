/*
 * Draws an amount in a capsule with the reward's picture over its left end. The picture is
 * positioned absolutely, so the capsule's padding has to keep its place free. Without a picture
 * that room stays empty, and setRewardImageRef receives no view.
 */
import {
  Image,
  StyleSheet,
  Text,
  View,
  type HostInstance,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { getFastImageSourceWithWebCacheControl } from '../pictures/remoteSources';
import { FontNames, MainColors, NeutralColors } from '../theme/tokens';

interface RewardCountProps {
  number: number | string;
  image?: ImageSourcePropType | undefined;
  /** Shown in place of `image`, where there is one. */
  remoteImage?: ImageSourcePropType | null | undefined;
  /** Receives the picture, from which rewards fly off. */
  setRewardImageRef?: ((view: HostInstance | null) => void) | undefined;
  /**
   * These four are applied after the built-in styles and so win over them.
   */
  style?: StyleProp<ViewStyle>;
  capsuleStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A reward and how much of it. */
export function RewardCount({
  number,
  image,
  remoteImage,
  setRewardImageRef,
  style,
  capsuleStyle,
  imageStyle,
  textStyle,
}: RewardCountProps) {
  const source = remoteImage ?? image;
  return (
    <View style={[styles.row, style]}>
      <View style={[styles.capsule, capsuleStyle]}>
        <Text style={[styles.number, textStyle]}>{number}</Text>
      </View>
      {source && (
        <Image
          ref={setRewardImageRef}
          source={getFastImageSourceWithWebCacheControl(source)}
          resizeMode="contain"
          style={[styles.image, imageStyle]}
        />
      )}
    </View>
  );
}

/**
 * The picture runs from -3 to 24, and the padding of 27 leaves 3 points before the number. A
 * change to its width or left needs the same change in paddingLeft.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  capsule: {
    justifyContent: 'center',
    minWidth: 44,
    height: 22,
    paddingLeft: 27,
    paddingRight: 9,
    borderRadius: 11,
    backgroundColor: MainColors.tileBackground,
  },
  image: { position: 'absolute', left: -3, width: 27, height: 27 },
  number: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 18, color: NeutralColors.quillInk },
});
