import { observer } from 'mobx-react-lite';
import { StatusBar, StyleSheet, Text, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useDependency } from '@/ui/hooks/useDependency';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { CoinBalance } from './home/CoinBalance';
import { HeroBand } from './home/HeroBand';

/** Who is playing, on the edition's colours. It leads to the player's profile. */
export const PlayerHeader = observer(function PlayerHeader() {
  const { loggedInUser } = useDependency(DomainStoreTypes.User);
  const navigationService = useDependency(ServiceTypes.Navigation);
  const configStore = useDependency(DomainStoreTypes.Config);
  const picture = loggedInUser?.getImageUrl(kPicture, configStore.getString('FacebookProfileUrlFormatter'));
  const openProfile = () => navigationService.navigate({ routeName: NavigationRouteName.TabbedProfile });
  return (
    <HeroBand style={[styles.header, !DeviceInfoService.hasNotch() && styles.belowLowBar]}>
      <StatusBar barStyle="light-content" />
      <BetterTouchableOpacity accessibilityRole="button" onPress={openProfile} style={styles.player}>
        <View style={styles.frame}>
          {picture ? (
            <RemoteImage uri={picture} style={styles.picture} />
          ) : (
            <Text style={styles.initial}>{loggedInUser?.firstInitial}</Text>
          )}
        </View>
        <View style={styles.texts}>
          <FittingText numberOfLines={1} style={styles.name}>
            {loggedInUser?.displayName}
          </FittingText>
          <FittingText numberOfLines={1} style={styles.greeting}>
            {loc('placeholder_home_greeting')}
          </FittingText>
        </View>
      </BetterTouchableOpacity>
      <CoinBalance />
    </HeroBand>
  );
});

const kPicture = 48;
const kFrame = kPicture + 6;

const styles = StyleSheet.create({
  /** The heads-up display covers the lower end. */
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingBottom: 41 },
  /** A low bar leaves less air. */
  belowLowBar: { paddingTop: 6 },
  player: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 13, height: 58 },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: kFrame,
    height: kFrame,
    borderRadius: kFrame / 2,
    backgroundColor: '#FFD774',
    boxShadow: '0 0 0 1px #B5650C, 0 3px 0 1px #B5650C',
  },
  picture: { width: kPicture, height: kPicture, borderRadius: kPicture / 2 },
  initial: { fontFamily: FontNames.tile, fontSize: 30, color: MainColors.tileLetter },
  texts: { flexShrink: 1 },
  name: { fontFamily: FontNames.museo700, fontSize: 20, lineHeight: 22, color: NeutralColors.white },
  greeting: { marginTop: 2, fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 17, color: NeutralColors.white },
});
