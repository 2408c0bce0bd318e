import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Image, StatusBar, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { useDependency } from '@/ui/hooks/useDependency';
import { Gradient } from '@/ui/layout/Gradient';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { FittingText } from '@/ui/platform/FittingText';
import { AvatarSize, editions, Fonts, FontNames, MainColors, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

/** Who is playing, on the edition's colours. */
export const PlayerHeader = observer(function PlayerHeader() {
  const { loggedInUser } = useDependency(DomainStoreTypes.User);
  const name = loggedInUser?.displayName ?? '';
  const picture = usePicture(loggedInUser?.vantrel_account_id);
  return (
    <Gradient
      colors={editions[AppInfoService.skuShortHand() ?? 'lrm3'].hero}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[styles.header, { paddingTop: ScreenSize.topBarHeight() + 14 }]}
    >
      <StatusBar barStyle="light-content" />
      <Image source={Images.bg_tiles} style={styles.tiles} />
      <View style={styles.frame}>
        {picture ? <RemoteImage uri={picture} style={styles.picture} /> : <Text style={styles.initial}>{name[0]}</Text>}
      </View>
      <View style={styles.texts}>
        <FittingText numberOfLines={1} style={styles.name}>
          {name}
        </FittingText>
        <Text style={styles.greeting}>{loc('placeholder_home_greeting')}</Text>
      </View>
    </Gradient>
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

const kFrame = AvatarSize.Large + 8;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 16, paddingBottom: 44 },
  tiles: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'cover' },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: kFrame,
    height: kFrame,
    borderRadius: kFrame / 2,
    backgroundColor: PrimaryColors.sunflower,
    boxShadow: '0 3px 0 #B86A0C',
  },
  picture: { width: AvatarSize.Large, height: AvatarSize.Large, borderRadius: AvatarSize.Large / 2 },
  initial: { fontFamily: FontNames.tile, fontSize: 38, color: MainColors.tileLetter },
  texts: { flex: 1 },
  name: { ...Fonts.label4, color: NeutralColors.white },
  greeting: { ...Fonts.label2, color: NeutralColors.white },
});
