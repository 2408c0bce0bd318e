/*
 * Draws the card that holds a dialog's content and moves it through `StandardDialogAnimation`.
 * Height limit, edition colour and border colour are read at render and turned into styles by a
 * cache that the cards share. With a `BackgroundWrapper` the content goes inside that element, and
 * the card gives up its white for a shadow in the edition's colour.
 */
import { observer } from 'mobx-react-lite';
import { cloneElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { SkuUtils } from '../../edition/SkuUtils';
import { StyleCache } from '../../theme/StyleCache';
import { boxShadows, NeutralColors, velvetShadows } from '../../theme/tokens';
import { kCardBorderRadius, kStandardDialogSideMargin, kStandardDialogWidth } from '../dialogConstants';
import { tabletLayout } from '../tabletLayout';
import { StandardDialogAnimation } from './StandardDialogAnimation';

export interface DialogBackgroundProps {
  style?: StyleProp<ViewStyle>;
  /** Gets the card's content as its children; the card then has no white of its own. */
  BackgroundWrapper?: ReactElement<{ children?: ReactNode }>;
  borderColor?: string;
  children?: ReactNode;
}

/** The card of a dialog. */
export const DialogBackground = observer(
  ({ style, BackgroundWrapper, borderColor, children }: DialogBackgroundProps) => {
    // Without a tablet layout the window's height is the limit.
    const maxHeight = tabletLayout()?.sidePanelHeight ?? ScreenSize.windowHeight();
    const styles = styleCache.getOrCreateStyle(maxHeight, SkuUtils.getColours().deep, borderColor);
    // The border lies over the content through its `zIndex` and lets touches through. As part of
    // the content it ends up inside the wrapper too.
    const content = (
      <>
        {borderColor !== undefined && <View style={styles.border} />}
        {children}
      </>
    );
    // `cloneElement` keeps the wrapper's own props but replaces its children. The caller's `style`
    // comes last and wins.
    return (
      <StandardDialogAnimation style={[styles.card, BackgroundWrapper ? styles.velvet : styles.paper, style]}>
        {BackgroundWrapper ? cloneElement(BackgroundWrapper, {}, content) : content}
      </StandardDialogAnimation>
    );
  },
);

const styleCache = new StyleCache((maxHeight: number, deep: string, borderColor?: string) =>
  StyleSheet.create({
    card: {
      alignItems: 'center',
      justifyContent: 'center',
      width: kStandardDialogWidth,
      maxHeight,
      marginHorizontal: kStandardDialogSideMargin,
      borderRadius: kCardBorderRadius,
    },
    paper: { backgroundColor: NeutralColors.white, boxShadow: boxShadows.dialog },
    velvet: { boxShadow: velvetShadows.dialog(deep) },
    border: {
      ...StyleSheet.absoluteFill,
      pointerEvents: 'none',
      zIndex: 1,
      borderWidth: 2,
      borderRadius: kCardBorderRadius,
      borderColor,
    },
  }),
);
