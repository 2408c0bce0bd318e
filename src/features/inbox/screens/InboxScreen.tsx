import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { BadgedSegmentedButton } from '@/ui/controls/BadgedSegmentedButton';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { NeutralColors } from '@/ui/theme/tokens';
import { InboxColors } from '../featureColours';
import { TabbedInboxScreenTab } from '../models/inboxNames';
import '../texts/inboxTexts';
import { InboxHeader } from './InboxHeader';
import { InboxTabFeatured } from './InboxTabFeatured';
import { InboxTabMessages } from './InboxTabMessages';

const { Featured, Messages } = TabbedInboxScreenTab;

const tabs = [
  { tab: Featured, Content: InboxTabFeatured },
  { tab: Messages, Content: InboxTabMessages },
] as const;

/** Messages to the player, and what runs at present. */
const InboxScreen = observer(function InboxScreen() {
  const { featuredBadgeCount, messagesBadgeCount } = DependencyContainer.get(ScreenStoreTypes.Inbox);
  const [open, setOpen] = useState<TabbedInboxScreenTab>(() =>
    messagesBadgeCount === 0 && featuredBadgeCount > 0 ? Featured : Messages,
  );
  // What the player has looked at stays marked until they leave the inbox, so a tab stays once it has been opened.
  const [opened, setOpened] = useState<readonly TabbedInboxScreenTab[]>([open]);
  const choose = (index: number) => {
    const { tab } = tabs[index]!;
    setOpen(tab);
    if (!opened.includes(tab)) setOpened([...opened, tab]);
  };
  return (
    <ScreenBackground>
      <InboxHeader title={loc('inbox_title')}>
        <BadgedSegmentedButton
          titles={[loc('inbox_tab_featured'), loc('inbox_tab_messages')]}
          badgeCounts={[featuredBadgeCount, messagesBadgeCount]}
          badgeKey={NotificationBadgeKey.GamesListHUDInbox}
          selectedIndex={tabs.findIndex(({ tab }) => tab === open)}
          onSelectedIndexChange={choose}
          containerStyle={styles.tabs}
          buttonStyle={styles.tab}
          buttonTitleStyle={styles.tabTitle}
        />
      </InboxHeader>
      {tabs.map(
        ({ tab, Content }) =>
          opened.includes(tab) && (
            <View key={tab} style={tab === open ? styles.page : styles.away}>
              <Content />
            </View>
          ),
      )}
    </ScreenBackground>
  );
});

export default belowBanner(InboxScreen);

const styles = StyleSheet.create({
  tabs: { height: 42, borderRadius: 21, backgroundColor: InboxColors.tray },
  tab: { minWidth: 0, paddingHorizontal: 8 },
  tabTitle: { color: NeutralColors.white },
  page: { flex: 1 },
  away: { display: 'none' },
});
