import { StyleSheet } from 'react-native';
import { FadingOverlay, type FadingOverlayProps } from '@/ui/loading/FadingOverlay';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { NeutralColors } from '@/ui/theme/tokens';
import { AuthBackground } from './AuthBackground';

/** The one thing to look at from the press that signs a player in until home is there. */
export const SigningIn = (props: Pick<FadingOverlayProps, 'delay' | 'fadeInOverlay' | 'showOverlay'>) => (
  <FadingOverlay shieldsWhileFading {...props}>
    <AuthBackground hasHeader style={styles.wholeHeight}>
      <LoadingPage textStyle={styles.text} />
    </AuthBackground>
  </FadingOverlay>
);

const styles = StyleSheet.create({
  wholeHeight: { paddingBottom: 0 },
  text: { color: NeutralColors.white },
});
