/*
 * Puts a pill in the header that opens the screen with the sources of trophies. A tooltip, opened
 * by the kTrophiesTip event, can point to it, and its showing is tracked separately from presses.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { HeaderPill } from '../../leagues/screen/HeaderPill';
import { kTipTime, kTrophiesTip } from '../../leagues/screen/LeagueVisit';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import '../texts/trophyTexts';

const PillWithTooltip = withTooltip(HeaderPill);

/**
 * A press of null is counted as a click on the tooltip and then as a header click as well; any
 * other value counts as a header click alone. Both lead to the same screen, and the navigation is
 * not awaited.
 */
function showSources(press: unknown): void {
  if (press === null) GuildsLeaderboardTaxonomy.trackLeaderboardTrophyTooltipFTUEClicked();
  GuildsLeaderboardTaxonomy.trackHeaderTrophyButtonClick();
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.GuildTrophySources });
}

/** Leads to all that brings trophies. */
export default observer(() => (
  <PillWithTooltip
    event={kTrophiesTip}
    tooltipText={loc('guilds_trophy_sources_tip')}
    arrowAlignment="center"
    useStandardTooltip
    useDynamicPositioning
    tooltipMinScreenMargin={16}
    autoDismiss={kTipTime}
    onTooltipShown={GuildsLeaderboardTaxonomy.trackLeaderboardTrophyTooltipFTUEViewed}
    title={loc('guilds_trophy_sources_title')}
    onPress={showSources}
  />
));
