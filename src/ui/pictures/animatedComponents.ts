import { Animated } from 'react-native';
import { ImageBackground } from './ImageBackground';

/** Lists and pictures whose properties and scroll events can be bound to animated values. */
export const AnimatedFlatList = Animated.FlatList;
export const AnimatedSectionList = Animated.SectionList;
export const AnimatedFastImage = Animated.Image;
export const AnimatedImageBackground = Animated.createAnimatedComponent(ImageBackground);
