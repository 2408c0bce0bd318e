import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { HighlightText } from '@/ui/controls/HighlightText';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { AccentColors, FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { MigrationColors } from '../featureColours';
import '../texts/editionTexts';
import { cellStyles } from '../cellStyles';
import { Lrm2SunsetTaxonomy } from './Lrm2SunsetTaxonomy';
import { Lrm2SunsetInstallActionSource } from './passthrough';

/** Counts down to the end of the edition, and leads to its successor. */
export default observer(function Lrm2SunsetCell() {
  const store = DependencyContainer.get(ScreenStoreTypes.Lrm2Sunset);
  const { formattedSunsetDate, hasLorimo3, secondsToSunset, timeToSunset = 0, urgencyState } = store;
  useMountEffect(() => Lrm2SunsetTaxonomy.trackGamesListCellView(hasLorimo3, secondsToSunset));
  const press = () => {
    Lrm2SunsetTaxonomy.trackGamesListCellClick(hasLorimo3, secondsToSunset);
    store.openOrInstallLrm3(Lrm2SunsetInstallActionSource.GamesList);
  };
  const state = hasLorimo3 ? 'installed' : 'not_installed';
  return (
    <View style={cellStyles.cell}>
      <Image source={Images.bg_migration_cell_lorimo2} style={cellStyles.background} />
      <BetterTouchableHighlight
        accessible={false}
        accessibilityRole="none"
        underlayColor={NeutralColors.black + HexOpacity(0.2)}
        onPress={press}
        style={StyleSheet.absoluteFill}
      >
        <View style={styles.content}>
          <Image
            source={hasLorimo3 ? Images.image_top_overflow_redirection_lrm2sunset : Images.image_redirection_lrm2sunset}
            resizeMode="contain"
            style={cellStyles.logo}
          />
          <View style={cellStyles.texts}>
            <HighlightText adjustsFontSizeToFit numberOfLines={2} minimumFontScale={0.8} style={cellStyles.text}>
              {sprintf(loc(`lrm2_sunset_games_list_cell_${state}_body`), formattedSunsetDate)}
            </HighlightText>
            <CountdownClock
              timeRemaining={timeToSunset}
              stringFormat={loc('lrm2_sunset_games_list_cell_time_left')}
              numComponents={2}
              imageSource={Images.icon_clock_ss_normal}
              textStyle={styles.time}
              style={[styles.clock, styles[urgencyState]]}
            />
            <CapsuleButton
              title={loc(`lrm2_sunset_games_list_cell_${state}_cta`)}
              onPress={press}
              titleStyle={styles.title}
              style={styles.button}
            />
          </View>
        </View>
      </BetterTouchableHighlight>
    </View>
  );
});

const styles = StyleSheet.create({
  content: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  clock: { alignSelf: 'flex-start', height: 22, marginTop: 5, paddingHorizontal: 8, borderRadius: 11 },
  normal: { backgroundColor: NeutralColors.black + HexOpacity(0.25) },
  soon: { backgroundColor: MigrationColors.soon },
  last_day: { backgroundColor: AccentColors.scarlet },
  time: { fontFamily: FontNames.museo700, color: NeutralColors.white },
  button: {
    position: 'relative',
    alignSelf: 'flex-start',
    marginTop: 7,
    paddingHorizontal: 16,
    borderColor: NeutralColors.white,
    backgroundColor: NeutralColors.white,
  },
  title: { fontFamily: FontNames.museo500, fontSize: 16, color: PrimaryColors.denim },
});
