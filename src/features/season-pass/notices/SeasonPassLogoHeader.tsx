import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { SeasonPassLogoHeaderProps } from '../slots';

/** The logo of a season, or the one of all seasons where it brings none. */
const SeasonPassLogoHeader = observer(function SeasonPassLogoHeader({
  seasonOverride,
  style,
  subtitle,
  textProps,
  useWideVersion = false,
}: SeasonPassLogoHeaderProps) {
  const { currentSeasonPassChallenge } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const { genericLogoSource } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const season = seasonOverride ?? currentSeasonPassChallenge;
  const headerImageSource = season?.getAssetSourceByKey(useWideVersion ? 'logo_wide' : 'logo') ?? genericLogoSource;
  return (
    <View style={[styles.whole, style]}>
      <Image source={headerImageSource} resizeMode="contain" style={styles.logo} />
      {subtitle !== undefined && (
        <FittingText {...textProps} style={[styles.subtitle, textProps?.style]}>
          {subtitle}
        </FittingText>
      )}
    </View>
  );
});
export default SeasonPassLogoHeader;

const styles = StyleSheet.create({
  whole: { justifyContent: 'center', width: '100%' },
  logo: { flex: 1, width: '100%' },
  subtitle: { fontFamily: FontNames.museo300, fontSize: 24, color: NeutralColors.white, textAlign: 'center' },
});
