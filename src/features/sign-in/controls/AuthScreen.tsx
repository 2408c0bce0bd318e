import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  KeyboardAvoidingView,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { easings } from '@/ui/animation/easings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { ScreenWithLoadingSpinner, type ScreenWithLoadingSpinnerProps } from '@/ui/loading/ScreenWithLoadingSpinner';
import { kNavigationHeaderHeight } from '@/shell/navigation/screenOptions';
import { boxShadows, MainColors } from '@/ui/theme/tokens';
import { AuthBackground } from './AuthBackground';

interface AuthScreenProps extends Pick<
  ScreenWithLoadingSpinnerProps,
  'name' | 'isLoading' | 'renderContentWhileLoading' | 'delay'
> {
  /** Otto, on the card's upper edge. */
  art: ImageSourcePropType;
  children: ReactNode;
  /** On the velvet below the card. */
  footer?: ReactNode;
}

/** Where the card begins, as a share of the screen's height: what has to be typed stays above every keyboard. */
const kCardTop = { upright: 0.15, sideways: 0.07 };
const entry = { delay: 100, duration: 400, easing: easings.outBack };
/** How far his arms hang over the card's edge. */
const kOverlap = 36;

/** A screen below a header on which a player says who they are: a card on velvet, which waits and goes offline. */
export const AuthScreen = ({ art, children, footer, renderContentWhileLoading = true, ...frame }: AuthScreenProps) => {
  const { width, height } = useWindowDimensions();
  const cardTop = width > height ? kCardTop.sideways : kCardTop.upright;
  const artHeight = Math.min(150, (ScreenSize.screenHeight() - kNavigationHeaderHeight) * cardTop + kOverlap);
  return (
    <AuthBackground hasHeader style={styles.wholeHeight}>
      <ScreenWithLoadingSpinner
        {...frame}
        renderContentWhileLoading={renderContentWhileLoading}
        blurBackground
        style={styles.frame}
      >
        <KeyboardAvoidingView
          behavior="padding"
          keyboardVerticalOffset={kNavigationHeaderHeight + ScreenSize.topBarHeight()}
          style={styles.frame}
        >
          <ScrollView
            alwaysBounceVertical={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={[styles.content, { paddingBottom: 16 + ScreenSize.bottomBarHeight() }]}
          >
            <ZoomInView animationConfig={entry} style={[styles.art, { height: artHeight }]}>
              <Image source={art} style={styles.picture} />
            </ZoomInView>
            <View
              style={[styles.card, { boxShadow: `0 5px 0 ${SkuUtils.getColours().softBack}, ${boxShadows.sheet}` }]}
            >
              {children}
            </View>
            <View style={styles.footer}>{footer}</View>
          </ScrollView>
        </KeyboardAvoidingView>
      </ScreenWithLoadingSpinner>
    </AuthBackground>
  );
};

const styles = StyleSheet.create({
  /** The loading page and the offline screen cover the home indicator's strip too. */
  wholeHeight: { paddingBottom: 0 },
  frame: { flex: 1, backgroundColor: 'transparent' },
  content: { flexGrow: 1, alignItems: 'center', padding: 16 },
  art: { zIndex: 1, width: '100%', marginTop: -8, marginBottom: -kOverlap, pointerEvents: 'none' },
  picture: { width: '100%', height: '100%', resizeMode: 'contain' },
  card: {
    gap: 12,
    width: '100%',
    maxWidth: 420,
    paddingTop: kOverlap,
    paddingHorizontal: 16,
    paddingBottom: 16,
    borderRadius: 16,
    backgroundColor: MainColors.cardBackground,
  },
  footer: { gap: 14, width: '100%', maxWidth: 420, marginTop: 24, paddingHorizontal: 8 },
});
