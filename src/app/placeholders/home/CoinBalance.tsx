import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { LocUtils } from '@/core/text/LocUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { Wallet } from '@/ui/controls/Wallet';
import { useDependency } from '@/ui/hooks/useDependency';
import { FontNames } from '@/ui/theme/tokens';

/** The player's coins. They lead to the store. */
export const CoinBalance = observer(function CoinBalance() {
  const navigationService = useDependency(ServiceTypes.Navigation);
  const { coinBalance, isBalanceKnown } = useDependency(DomainStoreTypes.Economy);
  return (
    <Wallet
      iconSource={Images.icon_coin_small}
      text={isBalanceKnown ? coinBalance.toLocaleString(LocUtils.getCurrentLocaleCode()) : ''}
      onPress={() => navigationService.navigate({ routeName: NavigationRouteName.Store })}
      style={styles.pill}
      iconStyle={styles.coin}
      textStyle={styles.amount}
      ctaStyle={styles.plus}
    />
  );
});

const styles = StyleSheet.create({
  pill: {
    width: 'auto',
    minWidth: 96,
    height: 32,
    borderRadius: 16,
    paddingRight: 4,
    backgroundColor: '#1810426B',
    boxShadow: 'inset 0 2px 0 #0A052840',
  },
  coin: { width: 34, height: 36, marginLeft: -5 },
  amount: { paddingHorizontal: 6, fontFamily: FontNames.museo700, fontSize: 16 },
  plus: { width: 24, height: 25 },
});
