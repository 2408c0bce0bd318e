/*
 * Connects the boost widget to the trophy store and to the tooltip system. The screen store
 * decides whether it shows at all. One event serves two bubbles: after a purchase it is emitted
 * without a text, and a press on the widget emits it with the rules as text and with tracking for
 * when they are shown.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { TooltipEventProps } from '@/ui/tooltip/TooltipRequest';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kTipTime } from '../../leagues/screen/LeagueVisit';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import '../texts/trophyTexts';
import { TrophyBoostWidget } from './TrophyBoostWidget';

const TrophyBoostWidgetWithTooltip = withTooltip(TrophyBoostWidget);
const { ShowGuildsBoostPurchasedTooltip } = AppEvents;

/**
 * The request is spread last, so its fields win over the two flags. An empty request leaves the
 * text to the tooltipText property of the wrapped widget.
 */
const say = (request: TooltipEventProps): unknown =>
  DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(ShowGuildsBoostPurchasedTooltip, {
    bypassPopupStore: true,
    ignoreExecuteTooltip: true,
    ...request,
  } satisfies TooltipEventProps);

/** Over the league's board: the club's boost. A bubble explains it. */
export default observer(function LeaderboardTrophyBoostWidget() {
  const { boostState, trophyBoostMultiplier } = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
  if (!DependencyContainer.get(ScreenStoreTypes.GuildsTrophy).shouldShowTrophyBoostWidget) return null;
  // Tracking hangs on onShow, not on the press, so it is tied to the bubble appearing.
  const explain = () =>
    say({
      tooltipText: sprintf(loc('guilds_trophy_boost_rules'), trophyBoostMultiplier),
      onShow: GuildsLeaderboardTaxonomy.trackTrophyBoostRulesTooltipViewed,
    });
  return (
    <TrophyBoostWidgetWithTooltip
      event={ShowGuildsBoostPurchasedTooltip}
      tooltipText={sprintf(loc('guilds_trophy_boost_purchased_tooltip'), trophyBoostMultiplier)}
      tooltipPosition="below"
      arrowAlignment="center"
      useStandardTooltip
      tooltipMinScreenMargin={16}
      autoDismiss={kTipTime}
      boostState={boostState}
      onExplain={explain}
      onPurchased={() => say({})}
    />
  );
});
