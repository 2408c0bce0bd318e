import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import { useMountEffect } from '../hooks/useMountEffect';
import { BlurredBackground } from '../layout/BlurredBackground';
import { StandardOverlayAnimation } from '../overlay/StandardOverlayAnimation';
import '../texts/uiTexts';
import { FontNames, NeutralColors } from '../theme/tokens';
import { LoadingSpinner } from './LoadingSpinner';

export interface LoadingPageProps {
  animateSpinner?: boolean | undefined;
  showText?: boolean | undefined;
  text?: string | undefined;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** The page is a dialog's content and comes and goes with it. */
  isDialog?: boolean | undefined;
  /** The page lies over a blurred picture of what is beneath it. */
  blurBackground?: boolean | undefined;
}

let shownPages = 0;
/** What takes the place of a loading page goes on with one at once, or the player would see an empty page between them. */
export const isLoadingPageShown = (): boolean => shownPages > 0;

/** A spinner and a line of text in place of content that is not there yet. Touches pass through it. */
export const LoadingPage = observer(function LoadingPage({
  animateSpinner = true,
  showText = true,
  text = loc('loading_page_default_message'),
  textStyle,
  style,
  isDialog = false,
  blurBackground = false,
}: LoadingPageProps) {
  useMountEffect(() => {
    shownPages += 1;
    return () => {
      shownPages -= 1;
    };
  });
  if (isDialog && blurBackground) throw new Error('Loading page incompatible props isDialog and blurBackground');
  const Container = blurBackground ? Blurred : isDialog ? StandardOverlayAnimation : View;
  return (
    <Container pointerEvents="none" style={[styles.page, style]}>
      <LoadingSpinner animate={animateSpinner} explanation={showText ? text : undefined} />
      {showText && <Text style={[styles.text, isDialog && styles.textOnColour, textStyle]}>{text}</Text>}
    </Container>
  );
});

interface BlurredProps {
  pointerEvents: 'none';
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

const Blurred = ({ style, ...props }: BlurredProps) => <BlurredBackground {...props} containerStyle={style} />;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: {
    marginTop: 11,
    paddingHorizontal: 24,
    fontFamily: FontNames.museo300,
    fontSize: 16,
    color: NeutralColors.quillInk,
    textAlign: 'center',
  },
  textOnColour: { color: NeutralColors.white },
});
