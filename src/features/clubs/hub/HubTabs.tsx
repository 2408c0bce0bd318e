import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';
import { ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { BadgeBubble } from '@/ui/controls/BadgeBubble';
import { Dot } from '@/ui/controls/Dot';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { GuildsMainTab } from '../models/GuildsMainTab';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';
import { HubColors } from './hubColours';
import { otherTabs } from './otherTabs';
import './texts/hubTexts';

/** In milliseconds: so long the chat's tooltip stays. */
export const kTooltipPatience = 10_000;

interface HubTabProps {
  title: string;
  isSelected: boolean;
  badgeCount: number;
  /** There is something new that nobody counts. */
  hasNews?: boolean;
  onPress: () => void;
}

const HubTab = ({ title, isSelected, badgeCount, hasNews = false, onPress }: HubTabProps) => (
  <Pressable
    accessibilityRole="tab"
    accessibilityState={{ selected: isSelected }}
    onPress={onPress}
    style={[styles.tab, isSelected && styles.selected]}
  >
    <FittingText numberOfLines={1} style={[styles.title, isSelected && styles.selectedTitle]}>
      {title}
    </FittingText>
    {!isSelected && <BadgeBubble value={badgeCount} fontSize={12} badgeKey={null} style={styles.badge} />}
    {!isSelected && hasNews && badgeCount === 0 && <Dot style={styles.dot} />}
  </Pressable>
);

const HubTabWithTooltip = withTooltip(HubTab);

/** What there is in the club. */
export const HubTabs = observer(function HubTabs() {
  const store = useDependency(ScreenStoreTypes.Guilds);
  const { counts, selectedTab } = store;
  return (
    <View role="tablist" style={styles.tabs}>
      <HubTabWithTooltip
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
      {[...otherTabs()].map(([tab, { badgeCount, title }]) => (
        <HubTab
          key={tab}
          title={title()}
          isSelected={selectedTab === tab}
          badgeCount={badgeCount?.() ?? 0}
          onPress={() => store.selectTab(tab)}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    height: 40,
    marginHorizontal: 12,
    marginBottom: 12,
    padding: 3,
    borderRadius: 20,
    backgroundColor: HubColors.tabs,
  },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 17,
  },
  selected: { backgroundColor: NeutralColors.white },
  title: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 21, color: NeutralColors.white },
  selectedTitle: { fontFamily: FontNames.museo700, color: NeutralColors.quillInk },
  badge: { position: 'absolute', top: -8, right: 6, boxShadow: `0 0 0 2px ${HubColors.badgeRing}` },
  dot: { top: -3, right: 12, width: 11, height: 11, boxShadow: `0 0 0 2px ${HubColors.badgeRing}` },
});
