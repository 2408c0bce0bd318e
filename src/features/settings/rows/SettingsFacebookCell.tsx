import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { IncentivizedFbConnectTaxonomy } from '@/features/friends';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import { SettingsCell } from '@/ui/controls/SettingsCell';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { SettingsTaxonomy } from '../SettingsTaxonomy';
import { showNotice } from './showNotice';

const facebookUIStore = () => DependencyContainer.get(ScreenStoreTypes.Facebook);

async function connect(): Promise<void> {
  try {
    await facebookUIStore().connectToFacebook('FBLoginSourceSettings');
    SettingsTaxonomy.trackClickedConnectToFacebook();
  } catch (error) {
    SettingsTaxonomy.trackClickedConnectToFacebook((error as { readonly code?: string }).code);
    showNotice(loc('settings_not_saved'));
  }
}

function disconnect(): void {
  SettingsTaxonomy.trackClickedDisconnectFromFacebook();
  AuthTaxonomy.trackFbDisconnect();
  facebookUIStore().disconnectFromFacebook();
}

const askToDisconnect = (): void => {
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('settings_fb_disconnect_title')}
      message={loc('settings_fb_disconnect_message')}
      buttonText={loc('game_settings_fb_disconnect_button')}
      onPress={disconnect}
      secondaryButtonText={loc('settings_fb_stay')}
    />
  ));
};

/** The offer says what connecting brings. */
const ConnectOffer = observer(function ConnectOffer() {
  const { creativeType } = DependencyContainer.get(DomainStoreTypes.IncentivizedFbConnect);
  const offer = DependencyContainer.get(ScreenStoreTypes.IncentivizedFbConnect);
  useMountEffect(() => IncentivizedFbConnectTaxonomy.trackView(Taxonomy.settings));
  const promises: Readonly<Record<string, string>> = {
    coins: loc('incentivized_fb_connect_settings_coins'),
    friends: loc('incentivized_fb_connect_settings_friends'),
  };
  return (
    <SettingsCell
      picture={Images.picture_setting_facebook}
      title={loc('settings_facebook')}
      details={promises[creativeType]}
      onPress={() => void offer.connectToFacebook(Taxonomy.settings)}
    />
  );
});

/** The player's account there: connected for coins while they are offered, else just so. */
export const SettingsFacebookCell = observer(function SettingsFacebookCell() {
  const { isLoggedInToFacebook } = DependencyContainer.get(DomainStoreTypes.Login);
  const { isEnabled } = DependencyContainer.get(DomainStoreTypes.IncentivizedFbConnect);
  const offer = DependencyContainer.get(ScreenStoreTypes.IncentivizedFbConnect);
  if (isEnabled && !isLoggedInToFacebook) return <ConnectOffer />;
  const disconnectAfterAsking = isEnabled ? () => void offer.showSettingsDisconnectDialog() : askToDisconnect;
  return (
    <SettingsCell
      picture={Images.picture_setting_facebook}
      title={loc('settings_facebook')}
      value={isLoggedInToFacebook ? loc('settings_facebook_connected') : loc('game_settings_fb_connect_button')}
      onPress={isLoggedInToFacebook ? disconnectAfterAsking : () => void connect()}
    />
  );
});
