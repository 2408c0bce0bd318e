/*
 * Shows on a bot's place in the ladder how many trophies a win brings, and explains it on a press.
 * Players with a club get a tooltip; those without get a dialog that leads to finding one. Both
 * ways are counted as the same view. The amount comes from the trophy store by place.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import '../texts/trophyTexts';
import { GuildsTrophyRewardCapsule } from './GuildsTrophyRewardCapsule';

const CapsuleWithTooltip = withTooltip(GuildsTrophyRewardCapsule);

/**
 * Used by the tooltip when it is shown and by the dialog directly. Without a solo challenge store
 * an empty sequence type is reported.
 */
const countView = (): void =>
  GuildsLeaderboardTaxonomy.trackSoloChallengeGuildTooltipShown(
    DependencyContainer.find(DomainStoreTypes.SoloChallenge)?.sequenceTypeToShow ?? '',
  );

/** Only clubs win trophies. */
function leadToClubs(): void {
  countView();
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('guilds_trophy_no_club_title')}
      message={loc('guilds_trophy_no_club_message')}
      buttonText={loc('guilds_trophy_no_club_cta')}
      onPress={() => void DependencyContainer.get(ScreenStoreTypes.Guilds).showDiscover()}
    />
  ));
}

/** On the ladder: what a win against this bot brings the club. */
export default observer(function BotTrophies({ place }: { place: number }) {
  const { isEnabled } = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
  const { hasNoGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const trophies = DependencyContainer.get(DomainStoreTypes.GuildsTrophy).trophiesForBot(place);
  // Nothing is drawn when the leaderboard is off or the place brings no trophies, so no capsule
  // reads x0.
  if (!isEnabled || trophies === 0) return null;
  // The place is part of the event name, so a press at place 3 opens the bubble there and not the
  // one at place 4.
  const event = `${AppEvents.ShowGuildsTrophyRewardCapsuleTooltip}:${place}`;
  const explain = () => DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, kAtOnce);
  // The capsule is disabled unless told otherwise, so disabled={false} is needed for onPress to
  // work.
  return (
    <CapsuleWithTooltip
      event={event}
      tooltipText={sprintf(loc('guilds_trophy_bot_tooltip', { count: trophies }), trophies)}
      tooltipPosition="above"
      arrowAlignment="center"
      useStandardTooltip
      tooltipMinScreenMargin={16}
      onTooltipShown={countView}
      reward={trophies}
      disabled={false}
      onPress={hasNoGuild ? leadToClubs : explain}
      style={styles.capsule}
      iconStyle={styles.icon}
      textStyle={styles.text}
    />
  );
});

/**
 * Laid over the capsule's own styles: the fixed 80 by 28 becomes 22 high and as wide as its
 * content.
 */
const styles = StyleSheet.create({
  capsule: { width: 'auto', height: 22, paddingLeft: 4, paddingRight: 7, gap: 2 },
  icon: { width: 17, height: 17 },
  text: { fontSize: 14, lineHeight: 18 },
});
