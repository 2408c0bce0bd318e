import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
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
  const name = loggedInUser?.displayName ?? '';
  const picture = usePicture(loggedInUser?.vantrel_account_id);
  const openProfile = () => navigationService.navigate({ routeName: NavigationRouteName.TabbedProfile });
  return (
    <HeroBand style={[styles.header, !DeviceInfoService.hasNotch() && styles.belowLowBar]}>
      <StatusBar barStyle="light-content" />
      <BetterTouchableOpacity accessibilityRole="button" onPress={openProfile} style={styles.player}>
        <View style={styles.frame}>
          {picture ? (
            <RemoteImage uri={picture} style={styles.picture} />
          ) : (
            <Text style={styles.initial}>{name[0]}</Text>
          )}
        </View>
        <View style={styles.texts}>
          <FittingText numberOfLines={1} style={styles.name}>
            {name}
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

function usePicture(accountId?: number): string | undefined {
  const networkAccountService = useDependency(ServiceTypes.NetworkAccount);
  const loggingService = useDependency(ServiceTypes.Logging);
  const [picture, setPicture] = useState<string>();
  useEffect(() => {
    if (!accountId) return;
    networkAccountService
      .fetchProfiles({ fields: ['image'], plids: [accountId] })
      .then(answer => setPicture(answer?.profiles[accountId]?.image as string | undefined))
      .catch((error: unknown) => loggingService.warn('PlayerHeader usePicture', error));
  }, [accountId, networkAccountService, loggingService]);
  return picture;
}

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
