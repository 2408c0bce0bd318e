/*
 * Draws the row of tabs and writes the player's choice to the guild screen store, which is also
 * where the selected tab is read from. The chat's tab is written out by itself because it carries
 * a tooltip; the others follow in the order in which otherTabs lists them.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { ClubTab, ClubTabs } from '../controls/ClubTabs';
import { GuildsMainTab } from '../models/GuildsMainTab';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';
import { otherTabs } from './otherTabs';
import './texts/hubTexts';

/** How long the chat's tooltip stays, in milliseconds. */
export const kTooltipPatience = 10_000;

/**
 * Wrapped once for the module: wrapping during render would make a new component type each time,
 * and React would mount the tab anew.
 */
const ClubTabWithTooltip = withTooltip(ClubTab);

/** What there is in the club. */
export const HubTabs = observer(function HubTabs() {
  const store = DependencyContainer.get(ScreenStoreTypes.Guilds);
  // The chat's number and its news mark come from two different counts. The other tabs supply
  // functions for title and badge, called at each render; a tab without a badge function gets 0.
  const { counts, selectedTab } = store;
  return (
    <ClubTabs>
      <ClubTabWithTooltip
        event={AppEvents.ShowGuildChatTooltip}
        tooltipText={loc('guilds_chat_tooltip')}
        arrowAlignment="left"
        useStandardTooltip
        useDynamicPositioning
        autoDismiss={kTooltipPatience}
        onTooltipShown={GuildsTaxonomy.trackWelcomeTooltipViewed}
        title={loc('guilds_chat_tab_title')}
        isSelected={selectedTab === GuildsMainTab.Chat}
        badgeCount={counts.chatTabBadgeCount}
        hasNews={counts.numUnreadChatMessages > 0}
        onPress={() => store.selectTab(GuildsMainTab.Chat)}
      />
      {[...otherTabs()].map(([tab, { badgeCount, badgeKey, title }]) => (
        <ClubTab
          key={tab}
          title={title()}
          isSelected={selectedTab === tab}
          badgeCount={badgeCount?.() ?? 0}
          badgeKey={badgeKey}
          isNews
          onPress={() => store.selectTab(tab)}
        />
      ))}
    </ClubTabs>
  );
});
