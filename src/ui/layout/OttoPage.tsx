import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { StandardPrimaryButton } from '../buttons/StandardPrimaryButton';
import { TileWord } from '../controls/TileWord';
import { FittingText } from '../platform/FittingText';
import { boxShadows, Fonts, MainColors, NeutralColors, radii, spacing } from '../theme/tokens';
import { VelvetGround } from './VelvetGround';

interface OttoPageProps {
  /** Otto with something in his arms, 244 by 214. */
  readonly picture: ImageSourcePropType;
  /** Laid in tiles. */
  readonly word: string;
  readonly text: string;
  /** What the player can do about it. */
  readonly button?: { readonly text: string; readonly onPress: () => unknown } | undefined;
}

/** Fills a page that has nothing else to show: Otto says why. */
export const OttoPage = observer(function OttoPage({ picture, word, text, button }: OttoPageProps) {
  const window = useWindowDimensions();
  /** The page has what bars, headers and ads leave of the window. */
  const [height, setHeight] = useState(window.height - kUsualBars);
  return (
    <View style={styles.page} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <VelvetGround />
      <ScrollView contentContainerStyle={[styles.content, height < kVeryLow && styles.tight]}>
        <Image
          source={picture}
          style={[styles.otto, height < kLow && styles.smallOtto, height < kVeryLow && styles.tinyOtto]}
        />
        <View style={styles.card}>
          <TileWord word={word} tileSize={34} maxWidth={260} />
          <FittingText adjustsFontSizeToFit={false} style={styles.note}>
            {text}
          </FittingText>
          {button && (
            <StandardPrimaryButton buttonSize="large" onPress={button.onPress} style={styles.button}>
              {button.text}
            </StandardPrimaryButton>
          )}
        </View>
      </ScrollView>
    </View>
  );
});

const kUsualBars = 160;
/** On a lower page a smaller Otto leaves room for what he says. */
const kLow = 540;
const kVeryLow = 420;
/** How far he sits on the card's edge. */
const kSeat = 14;

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.listSide,
    paddingTop: 24,
    paddingBottom: 44,
  },
  page: { flex: 1 },
  otto: { width: 244, height: 214, marginBottom: -kSeat, zIndex: 1 },
  smallOtto: { width: 171, height: 150, marginBottom: -10 },
  tinyOtto: { width: 103, height: 90, marginBottom: -6 },
  tight: { paddingTop: 8, paddingBottom: 36 },
  card: {
    width: '100%',
    maxWidth: 420,
    paddingTop: 24 + kSeat,
    paddingHorizontal: 24,
    paddingBottom: 28,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: boxShadows.dialog,
  },
  button: { alignSelf: 'center', marginTop: 20 },
  note: { ...Fonts.label1, marginTop: 20, color: NeutralColors.quillInk, textAlign: 'center' },
});
