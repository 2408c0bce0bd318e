/*
 * Shows the coin balance from the economy store on a general wallet control and opens the store
 * screen on a press.
 */
import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { Wallet, type WalletProps } from '@/ui/controls/Wallet';
import '../texts/economyTexts';

/**
 * The highest balance written out in full: 9999 stays 9999, while 10000 becomes "9999+".
 */
const kMostShown = 9999;

/** The player's coins. A press leads to the store. Properties of the caller replace the wallet's own. */
const CoinWallet = observer(({ style, disabled, ...props }: Partial<WalletProps>) => {
  // Read while the observer renders, so a change to an observable balance draws the wallet again.
  // Style and disabled are taken out of the props above to be merged here, not replaced.
  const { coinBalance } = DependencyContainer.get(DomainStoreTypes.Economy);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  return (
    <Wallet
      iconSource={Images.icon_coin_small}
      name={loc('word_coins', { count: 2 })}
      text={coinBalance > kMostShown ? `${kMostShown}+` : coinBalance}
      onPress={() => navigationService.navigate({ routeName: NavigationRouteName.Store })}
      disabled={disabled}
      style={[{ opacity: disabled ? 0.15 : 1 }, style]}
      {...props}
    />
  );
});
export default CoinWallet;
