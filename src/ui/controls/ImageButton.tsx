import { useState } from 'react';
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { BetterTouchableOpacity, type BetterTouchableOpacityProps } from './BetterTouchableOpacity';

export interface ImageButtonProps extends Omit<BetterTouchableOpacityProps, 'debounceDuration' | 'children'> {
  normal: ImageSourcePropType;
  pressed: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
}

/** A button drawn as one picture, and as another one while the finger is on it. Acts at most twice a second. */
export function ImageButton({ normal, pressed, imageStyle, onPressIn, onPressOut, ...props }: ImageButtonProps) {
  const [isDown, setDown] = useState(false);
  return (
    <BetterTouchableOpacity
      activeOpacity={1}
      {...props}
      debounceDuration={500}
      onPressIn={event => {
        setDown(true);
        onPressIn?.(event);
      }}
      onPressOut={event => {
        setDown(false);
        onPressOut?.(event);
      }}
    >
      <Image source={isDown ? pressed : normal} style={imageStyle} />
    </BetterTouchableOpacity>
  );
}
