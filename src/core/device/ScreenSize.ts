import { Dimensions } from 'react-native';
import { safeArea } from './safeArea';

/** Sizes of the screen, the app's window and the system's bars, in layout points. Ask when drawing: a rotation changes them. */
export class ScreenSize {
  static screenWidth = (): number => Dimensions.get('screen').width;
  static screenHeight = (): number => Dimensions.get('screen').height;
  static windowWidth = (): number => Dimensions.get('window').width;
  static windowHeight = (): number => Dimensions.get('window').height;

  static topBarHeight = (): number => safeArea().top;
  static bottomBarHeight = (): number => safeArea().bottom;
  static contentAreaHeight = (): number =>
    ScreenSize.windowHeight() - ScreenSize.topBarHeight() - ScreenSize.bottomBarHeight();

  /** Turns a length that the native part measured in its window into the screen's points: the two can differ in density. */
  static windowToScreenScale = (): number => Dimensions.get('window').scale / Dimensions.get('screen').scale;
}
