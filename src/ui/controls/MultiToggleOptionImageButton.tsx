import {
  Image,
  Pressable,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { FittingText } from '../platform/FittingText';
import { Fonts, NeutralColors } from '../theme/tokens';
import type { MultiToggleButtonProps } from './MultiToggleSelector';

interface MultiToggleOptionImageButtonProps extends MultiToggleButtonProps {
  selectedImage: ImageSourcePropType;
  unselectedImage: ImageSourcePropType;
  selectedTextStyle?: StyleProp<TextStyle>;
  unselectedTextStyle?: StyleProp<TextStyle>;
}

/** An option drawn as a picture over its title. */
export const MultiToggleOptionImageButton = ({
  title,
  onPress,
  isSelected,
  style,
  selectedImage,
  unselectedImage,
  selectedTextStyle,
  unselectedTextStyle,
}: MultiToggleOptionImageButtonProps) => (
  <Pressable accessibilityRole="button" accessibilityState={{ selected: isSelected }} onPress={onPress} style={style}>
    <Image source={isSelected ? selectedImage : unselectedImage} resizeMode="contain" style={styles.image} />
    <View style={styles.rest}>
      <FittingText numberOfLines={1} style={[styles.title, isSelected ? selectedTextStyle : unselectedTextStyle]}>
        {title}
      </FittingText>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  image: { alignSelf: 'center', width: 26, height: 26, marginTop: 9 },
  rest: { flex: 1, alignItems: 'center', justifyContent: 'center', marginBottom: 5 },
  title: { ...Fonts.label6, color: NeutralColors.quillInk, textAlign: 'center' },
});
