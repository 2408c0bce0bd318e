/*
 * Frames a dialog's content: an optional colour over the whole screen, then a card with a picture
 * that holds the children, a close button and a handler for the back button. The card's size
 * follows the window, at a fixed ratio and between two widths, so the children can place
 * themselves in percentages of it.
 */
import type { ReactNode } from 'react';
import {
  type ImageURISource,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { DialogFadingAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogCloseButton } from '@/ui/dialog/standard/DialogCloseButton';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';
import { StandardDialogAnimation } from '@/ui/dialog/standard/StandardDialogAnimation';
import { FastImageBackground } from '@/ui/pictures/FastImageBackground';
import { pageColour } from '../models/fieldsOf';

interface InAppDialogsGenericContainerProps {
  readonly source: ImageURISource;
  /** Behind the card, over the whole screen. */
  readonly backgroundColor?: string | undefined;
  /**
   * Given to the close button and the back button alike. When it is absent the prop is left out
   * altogether, not passed as undefined.
   */
  readonly onDismiss?: (() => unknown) | undefined;
  readonly rootStyle?: StyleProp<ViewStyle>;
  readonly wrapperStyle?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

/** The card's size, in points. */
const [kLeastWidth, kMostWidth, kRatio] = [288, 320, 568 / 320];
const kMargin = 50;

/** The card with its picture, and the way out. */
export function InAppDialogsGenericContainer(props: InAppDialogsGenericContainerProps) {
  const { backgroundColor, children, onDismiss, rootStyle, source, wrapperStyle } = props;
  const screen = useWindowDimensions();
  // The widest card that keeps the margin on all sides; the free height is turned into a width by
  // the ratio of 1.775. A window of 414 by 896 leaves 314 across and about 448 by height, so 314
  // counts.
  const room = Math.min(screen.width - 2 * kMargin, (screen.height - 2 * kMargin) / kRatio);
  // The least width wins over the margin: a window 375 wide leaves 275, yet the card takes 288. A
  // large tablet stops at 320, which makes the card 568 high.
  const width = Math.min(kMostWidth, Math.max(kLeastWidth, room));
  const colour = pageColour(backgroundColor, undefined);
  return (
    <View style={[styles.root, rootStyle]}>
      {colour && <DialogFadingAnimation style={[StyleSheet.absoluteFill, { backgroundColor: colour }]} />}
      <StandardDialogAnimation style={[styles.card, { width, height: width * kRatio }, wrapperStyle]}>
        <FastImageBackground source={source} resizeMode="cover" style={styles.picture}>
          {children}
        </FastImageBackground>
        <DialogCloseButton
          {...(onDismiss && { onPress: onDismiss })}
          dialogTheme={DialogTheme.Dark}
          style={styles.closeButton}
        />
      </StandardDialogAnimation>
      <DialogBackButtonHandler {...(onDismiss && { onPress: onDismiss })} />
    </View>
  );
}

/**
 * The hidden overflow cuts the picture to the card's rounded corners.
 */
const styles = StyleSheet.create({
  root: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  card: { borderRadius: 8, overflow: 'hidden' },
  picture: { flex: 1 },
  closeButton: { top: '3.5%', right: '6.25%' },
});
