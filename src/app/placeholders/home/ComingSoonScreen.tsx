import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { VelvetGround } from '@/ui/layout/VelvetGround';
import { FittingText } from '@/ui/platform/FittingText';
import { boxShadows, Fonts, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import type { ComingFeature } from './comingFeatures';
import './texts/homeTexts';
import { TileWord } from '@/ui/controls/TileWord';

/** Keeps the place of a part of the game that is still to come, and says so. */
export default observer(function ComingSoonScreen() {
  const name = useRoute().name as ComingFeature;
  const { height } = useWindowDimensions();
  return (
    <ScreenBackground>
      <StatusBar barStyle="light-content" />
      <View style={styles.page}>
        <VelvetGround />
        <ScrollView contentContainerStyle={styles.content}>
          <Image source={Images[`image_soon_${name}`]} style={height < kLow ? styles.smallOtto : styles.otto} />
          <View style={styles.card}>
            <TileWord word={loc('placeholder_soon')} tileSize={34} />
            <FittingText adjustsFontSizeToFit={false} textBreakStrategy="balanced" style={styles.note}>
              {loc(`placeholder_soon_${name}`)}
            </FittingText>
          </View>
        </ScrollView>
      </View>
    </ScreenBackground>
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
  note: { ...Fonts.label1, marginTop: 20, color: NeutralColors.quillInk, textAlign: 'center' },
});
