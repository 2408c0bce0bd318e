import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { NewsDot, spokenNews } from '@/ui/controls/NewsDot';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { InboxTaxonomy } from '../InboxTaxonomy';
import '../texts/inboxTexts';

/** Home is there before the screens that it leads to. */
async function openInbox(): Promise<void> {
  InboxTaxonomy.trackGameslistClick();
  await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
  await DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.Inbox });
}

/** Leads from home to the inbox, and counts what is new there. */
export default observer(function InboxButton() {
  const { hudBadgeCount } = DependencyContainer.get(ScreenStoreTypes.Inbox);
  return (
    <BetterTouchableOpacity
      accessibilityLabel={loc('inbox_title')}
      aria-valuetext={spokenNews(hudBadgeCount)}
      onPress={openInbox}
      style={styles.button}
    >
      <Image source={Images.icon_inbox} style={styles.icon} />
      <NewsDot
        count={hudBadgeCount}
        badgeKey={NotificationBadgeKey.GamesListHUDInbox}
        ringColor={SkuUtils.getColours().velvet[0]}
        style={styles.badge}
      />
    </BetterTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  button: { justifyContent: 'center', height: 44 },
  icon: { width: 36, height: 32 },
  badge: { top: 3, right: -3 },
});
