/*
 * Lays out the sign-in page in two parts: the title with the picture, and the ways in with the
 * offline note, the agreement text and a help link. The window's size is read on each render and
 * turned into two independent flags, isWide and isLarge, which choose the styles laid over the
 * base ones. The buttons arrive as children with their handlers attached, so no sign-in state is
 * kept here.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNProfileBridge } from '@/features/players';
import { HighlightText } from '@/ui/controls/HighlightText';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { AgreementText } from '../../controls/AgreementText';
import { linkStyles } from '../../controls/linkStyles';
import '../../texts/signInTexts';
import { LoginArt } from './LoginArt';
import { OfflineNote } from './OfflineNote';

interface LoginLayoutProps {
  title: string;
  isNew?: boolean;
  /** The ways in. */
  children: ReactNode;
}

/** From here on there is more room than Otto needs. */
const kLargeSide = 600;

/**
 * Module and method are both optional, so a press does nothing where either is missing.
 */
const contactUsPressed = () => nativeModule<RNProfileBridge>('RNProfileBridge')?.openHelpshift?.(false);

/** Otto and the ways in: above one another, or side by side on a wide screen. What does not fit scrolls. */
export const LoginLayout = observer(function LoginLayout({ title, isNew = false, children }: LoginLayoutProps) {
  const { width, height } = useWindowDimensions();
  // The comparison is strict, so a square window is laid out as a tall one.
  const isWide = width > height;
  // The shorter side decides, so turning the device keeps the size class: 844 by 390 gives 390
  // either way, which is below 600, while 1024 by 768 gives 768 and counts as large.
  const isLarge = Math.min(width, height) >= kLargeSide;
  return (
    <ScrollView alwaysBounceVertical={false} contentContainerStyle={[styles.content, isWide && styles.wide]}>
      <View style={[styles.part, isWide ? styles.beside : !isLarge && styles.above]}>
        <FittingText role="heading" style={[styles.title, isLarge && styles.largeTitle]}>
          {title}
        </FittingText>
        <View style={[styles.art, isLarge && styles.largeArt]}>
          <LoginArt isNew={isNew} />
        </View>
      </View>
      <View style={[styles.part, styles.ways, isWide && styles.beside]}>
        <OfflineNote />
        <AgreementText />
        {children}
        <HighlightText
          adjustsFontSizeToFit
          baseTextStyle={linkStyles.text}
          touchTextStyle={linkStyles.link}
          onPress={contactUsPressed}
        >
          {loc('onboarding_login_dialog_questions')}
        </HighlightText>
      </View>
    </ScrollView>
  );
});

/**
 * Later entries of a style array win, so the large variants must follow their base styles. On a
 * small tall screen `above` and `art` both grow, and the picture takes the spare height from 130
 * upwards; `largeArt` stops that growth and sets 380.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 16 },
  wide: { flexDirection: 'row', gap: 56 },
  part: { width: '100%', maxWidth: 440 },
  above: { flexGrow: 1 },
  beside: { flexShrink: 1 },
  title: {
    fontFamily: FontNames.museo900,
    fontSize: 34,
    lineHeight: 38,
    color: NeutralColors.white,
    textAlign: 'center',
  },
  largeTitle: { fontSize: 44, lineHeight: 49 },
  art: { flexGrow: 1, height: 130, marginVertical: 12 },
  largeArt: { flexGrow: 0, height: 380 },
  ways: { gap: 13, paddingHorizontal: 8 },
});
