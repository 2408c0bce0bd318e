import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { Piece } from '@/ui/controls/Piece';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LogInColor } from '../featureColours';
import '../texts/signInTexts';

const looks = {
  Facebook: { title: 'login_facebook_signin', icon: Images.icon_auth_facebook },
  Email: { title: 'login_email_signin', icon: Images.icon_refresh_login_screen_email },
  Apple: { title: 'login_apple_signin', icon: Images.icon_refresh_login_screen_apple },
};
type Method = keyof typeof looks;

interface SignInButtonProps {
  method: Method;
  /** The way that most players take is a piece, the others are outlines. */
  isMain?: boolean;
  onPress: (method: Method) => unknown;
}

/** One of the ways in, as wide as its place. */
export const SignInButton = observer(function SignInButton({ method, isMain = false, onPress }: SignInButtonProps) {
  const { title, icon } = looks[method];
  const withIcon = (label: ReactElement) => (
    <View style={styles.content}>
      <Image source={icon} style={styles.icon} />
      <View style={styles.label}>{label}</View>
    </View>
  );
  const onPiece = (label: ReactElement) => (
    <Piece
      face={NeutralColors.white}
      back={SkuUtils.getColours().softBack}
      radius={kHeight / 2}
      light={0}
      style={styles.piece}
    >
      {withIcon(label)}
    </Piece>
  );
  return (
    <CapsuleButton
      title={loc(title)}
      onPress={() => onPress(method)}
      borderRadius={kHeight / 2}
      underlayColor={isMain ? 'transparent' : LogInColor.halfTransparentWhite}
      innerContentWrapper={isMain ? onPiece : withIcon}
      style={[styles.button, isMain ? styles.main : styles.outline]}
      titleStyle={[styles.title, isMain && styles.titleOnPiece]}
      onHighlightTitleStyle={null}
    />
  );
});

const kHeight = 52;

const styles = StyleSheet.create({
  button: { position: 'relative', width: '100%', height: kHeight, paddingVertical: 0 },
  main: { marginBottom: 4, paddingHorizontal: 0, borderWidth: 0 },
  outline: {
    paddingHorizontal: 0,
    borderWidth: 1.5,
    borderColor: LogInColor.outline,
    backgroundColor: LogInColor.outlineGround,
  },
  piece: { width: '100%', height: kHeight },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    maxWidth: '100%',
    paddingHorizontal: 20,
  },
  icon: { width: 24, height: 24 },
  label: { flexShrink: 1 },
  title: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 24, color: NeutralColors.white },
  titleOnPiece: { color: NeutralColors.quillInk },
});
