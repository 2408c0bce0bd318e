import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { IncentivizedFbConnectButton } from '../connectOfferParts';
import '../texts/discoverTexts';
import './texts/firstGamesTexts';

/** Offers a connection to the social network, above the opponents; with a reward where there is one. */
export const MultiOpponentSelectorFbConnectCell = observer(({ onFbConnectPress }: { onFbConnectPress: () => void }) => {
  const [hasConnected, setConnected] = useState(false);
  const { isLoggedInToFacebook } = DependencyContainer.get(DomainStoreTypes.Login);
  const facebookUIStore = DependencyContainer.get(ScreenStoreTypes.Facebook);
  const offer = DependencyContainer.get(ScreenStoreTypes.IncentivizedFbConnect);
  const isRewarded = DependencyContainer.get(DomainStoreTypes.IncentivizedFbConnect).isEnabled;
  const text = isRewarded ? offer.bannerTitle : loc('new_react_dialog_fb_connect_text');
  const connect = async () => {
    onFbConnectPress();
    if (await facebookUIStore.tryToConnect('FBLoginSourceMultiOpponentSelector')) setConnected(true);
  };
  const noteOutcome = (isConnected: boolean) => {
    onFbConnectPress();
    if (isConnected) setConnected(true);
  };
  return (
    <View style={styles.row}>
      <Image
        source={isRewarded ? offer.icon : Images.icon_discover_facebook}
        resizeMode="contain"
        style={styles.icon}
      />
      {hasConnected || isLoggedInToFacebook ? (
        <Text numberOfLines={2} style={styles.text}>
          {loc('new_react_dialog_fb_connect_confirmation_text')}
        </Text>
      ) : (
        <>
          <Text numberOfLines={2} style={styles.text}>
            {text}
          </Text>
          {isRewarded ? (
            <IncentivizedFbConnectButton surfacingPoint="multi_opponent_selector" onPress={noteOutcome} />
          ) : (
            <StandardPrimaryButton buttonSize="small" disableUpperCasing onPress={connect}>
              {loc('new_react_dialog_fb_connect_btn_text')}
            </StandardPrimaryButton>
          )}
        </>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 14,
    backgroundColor: NeutralColors.denimTint,
  },
  icon: { width: 46, height: 46 },
  text: { flex: 1, fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 19, color: NeutralColors.quillInk },
});
