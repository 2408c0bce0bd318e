import { observer } from 'mobx-react-lite';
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
  const { height } = useWindowDimensions();
  return (
    <View style={styles.page}>
      <VelvetGround />
      <ScrollView contentContainerStyle={styles.content}>
        <Image source={picture} style={height < kLow ? styles.smallOtto : styles.otto} />
        <View style={styles.card}>
          <TileWord word={word} tileSize={34} maxWidth={260} />
          <FittingText adjustsFontSizeToFit={false} textBreakStrategy="balanced" style={styles.note}>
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

/** In a lower window a smaller Otto leaves room for what he says. */
const kLow = 700;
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
  smallOtto: { width: 171, height: 150, marginBottom: -10, zIndex: 1 },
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
