/*
 * Lays out the app's buttons in titled groups, from bare pieces to capsule, image and dialog
 * buttons, so that their looks can be compared side by side. The page holds no state of its own:
 * the press handlers passed here do nothing, and a look such as disabled or sunk is fixed by
 * props. Capsule buttons go through a small local wrapper that supplies the handler and the
 * positioning, while the other controls are used directly.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import {
  ClassicStartOfGameAcceptButton,
  ClassicStartOfGameDeclineButton,
} from '@/features/games/create/dialogs/startOfGameButtons';
import { BackButton } from '@/ui/controls/BackButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { CapsuleButton, type CapsuleButtonProps } from '@/ui/controls/CapsuleButton';
import { DialogButton } from '@/ui/dialog/standard/DialogButton';
import { DialogTextButton } from '@/ui/dialog/standard/DialogTextButton';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { HeaderRightButton } from '@/ui/controls/HeaderRightButton';
import { ImageButton } from '@/ui/controls/ImageButton';
import { Piece } from '@/ui/controls/Piece';
import { SettingsButton } from '@/ui/controls/SettingsButton';
import { SettingsButtonWithoutCapsule } from '@/ui/controls/SettingsButtonWithoutCapsule';
import { AccentColors, Fonts, MainColors, NeutralColors, StandardGradientButtonColors } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

/**
 * The order of the props matters. The empty onPress comes before the spread, so a sample can pass
 * its own handler. The style comes after the spread, so a sample's style is added to inPlace
 * instead of replacing it; being later in the array, it wins where both set the same property.
 * With no style given, the second entry is undefined, which React Native ignores.
 */
const Capsule = (props: CapsuleButtonProps) => (
  <CapsuleButton onPress={() => {}} {...props} style={[styles.inPlace, props.style]} />
);

export default function Buttons() {
  // These two colour sets and the secondary denim make the three pressable pieces, each keyed by
  // its shadowColor, so any set added to that list needs a shadow colour of its own. The sunk
  // piece reuses denim outside any touchable: isSunk alone holds it down, and pressing it changes
  // nothing.
  const { denim, merlot } = StandardGradientButtonColors.Primary;
  return (
    <>
      <States title="Pieces">
        {[denim, merlot, StandardGradientButtonColors.Secondary.denim].map(colours => (
          <BetterTouchableOpacity key={colours.shadowColor} activeOpacity={1} onPress={() => {}} debounceDuration={0}>
            <Piece
              face={[colours.gradientTopColor, colours.gradientBottomColor]}
              back={colours.shadowColor}
              radius={24}
              style={styles.piece}
              faceStyle={styles.face}
            >
              <Text style={[styles.label, { color: colours.fontColor }]}>Play</Text>
            </Piece>
          </BetterTouchableOpacity>
        ))}
        <Piece
          isSunk
          face={[denim.gradientTopColor, denim.gradientBottomColor]}
          back={denim.shadowColor}
          radius={24}
          style={styles.piece}
          faceStyle={styles.face}
        >
          <Text style={styles.label}>Sunk</Text>
        </Piece>
      </States>
      <States title="Capsule button">
        <State name="at rest">
          <Capsule title="Nudge" />
        </State>
        <State name="disabled">
          <Capsule title="Nudge" disabled style={styles.pale} />
        </State>
        <State name="shrinks to fit">
          <Capsule title="Noch einmal einladen" style={styles.narrow} />
        </State>
        <State name="with an icon">
          <Capsule
            title="Share"
            innerContentWrapper={(title, pressed) => (
              <>
                <Image
                  source={Images.icon_share}
                  style={[styles.icon, { tintColor: pressed ? NeutralColors.white : AccentColors.leaf }]}
                />
                {title}
              </>
            )}
            underlayColor={AccentColors.leaf}
            style={styles.green}
            titleStyle={styles.greenTitle}
          />
        </State>
      </States>
      <States title="Image buttons" background={MainColors.headerBackground}>
        <HeaderLeftButton />
        <HeaderLeftButton title="Settings" />
        <BackButton />
        <SettingsButton />
        <SettingsButtonWithoutCapsule />
        <HeaderRightButton icon_off={Images.icon_settings_chat_off} icon_on={Images.icon_settings_chat_on} />
        <ImageButton normal={Images.button_rematch_off} pressed={Images.button_rematch_on} />
        <DialogTextButton text="Not now" onPress={() => {}} />
      </States>
      <States title="A game that somebody else has begun">
        <View style={styles.dialog}>
          <ClassicStartOfGameAcceptButton onPress={() => {}} />
          <ClassicStartOfGameDeclineButton onPress={() => {}} />
        </View>
      </States>
      <States title="Row buttons">
        <View style={styles.dialog}>
          <DialogButton text="Join the club" onPress={() => {}} />
          <DialogButton text="Vielleicht ein andermal" isSecondary onPress={() => {}} />
        </View>
      </States>
    </>
  );
}

/**
 * The label takes its font family from label4 because that entry follows the largeCta spread;
 * swapped, largeCta could overwrite it. Its white is only a default: the pressable pieces put
 * their own fontColor after it, and the sunk one keeps the white. The width of 170 in narrow
 * squeezes the long German title. The green styles use the same leaf colour as the underlay, which
 * is why the icon turns white while pressed.
 */
const styles = StyleSheet.create({
  piece: { height: 48 },
  face: { paddingHorizontal: 24 },
  label: { ...Fonts.largeCta, fontFamily: Fonts.label4.fontFamily, color: NeutralColors.white },
  inPlace: { position: 'relative' },
  dialog: { width: 300, borderRadius: 10, backgroundColor: NeutralColors.white, boxShadow: '0 4px 0 #D6CCDD' },
  narrow: { width: 170 },
  pale: { opacity: 0.45 },
  icon: { width: 16, height: 16, marginRight: 5 },
  green: { borderColor: AccentColors.leaf },
  greenTitle: { color: AccentColors.leaf },
});
