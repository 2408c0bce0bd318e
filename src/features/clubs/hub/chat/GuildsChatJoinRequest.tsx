import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { showPlayerCards } from '@/features/chat';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { HubColors } from '../hubColours';
import { kAutoDismissTooltipTime } from '../../models/kAutoDismissTooltipTime';
import '../texts/hubTexts';
import { kAtOnce } from './kAtOnce';

const AcceptButtonWithTooltip = withTooltip(StandardPrimaryButton);

/** Somebody would like to join the club. Every member can say yes. */
export const GuildsChatJoinRequest = observer(function GuildsChatJoinRequest({ plid }: { plid: number }) {
  const { isCurrentGuildLeader, isCurrentGuildOfficer } = useDependency(DomainStoreTypes.Guilds);
  const { answeredPlayers, rejectJoinRequest } = useDependency(ScreenStoreTypes.Guilds);
  const user = useDependency(DomainStoreTypes.User).getUserByPlid(plid);
  const showCards = showPlayerCards.get();
  if (!user) return null;
  const playerId = String(plid);
  return (
    <View style={styles.card}>
      <BetterTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={user.shortenedDisplayName}
        onPress={() => showCards?.([user])}
        style={styles.ground}
      />
      <Avatar user={user} size={AvatarSize.Small} includeFrame={false} includePresence={false} />
      <View style={styles.texts}>
        <FittingText numberOfLines={1} style={styles.name}>
          {user.shortenedDisplayName}
        </FittingText>
        <FittingText numberOfLines={2} adjustsFontSizeToFit={false} style={styles.text}>
          {loc('guilds_join_request_chat_message')}
        </FittingText>
        <View style={[styles.buttons, answeredPlayers.has(playerId) && styles.answered]}>
          <AcceptButton playerId={playerId} />
          {(isCurrentGuildLeader || isCurrentGuildOfficer) && (
            <StandardSecondaryButton buttonSize="small" disableUpperCasing onPress={() => rejectJoinRequest(playerId)}>
              {loc('guilds_reject_button_title')}
            </StandardSecondaryButton>
          )}
        </View>
      </View>
    </View>
  );
});

const AcceptButton = observer(function AcceptButton({ playerId }: { playerId: string }) {
  const { currentGuild, isGuildFull } = useDependency(DomainStoreTypes.Guilds);
  const { acceptJoinRequest } = useDependency(ScreenStoreTypes.Guilds);
  const isFull = currentGuild !== null && isGuildFull(currentGuild);
  const event = `${AppEvents.ShowGuildAcceptErrorTooltip}_chat_${playerId}`;
  const explain = () => DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, kAtOnce);
  return (
    <AcceptButtonWithTooltip
      event={event}
      tooltipText={loc(isFull ? 'guild_is_full_cannot_accept_tooltip' : 'guild_player_ineligible_to_join_tooltip')}
      arrowAlignment="center"
      useStandardTooltip
      autoDismiss={isFull ? 0 : kAutoDismissTooltipTime}
      buttonSize="small"
      disableUpperCasing
      onPress={() => acceptJoinRequest(playerId).catch(explain)}
      style={isFull && styles.dim}
    >
      {loc('guilds_accept_button_title')}
    </AcceptButtonWithTooltip>
  );
});

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    marginTop: 9,
    marginBottom: 3,
    paddingHorizontal: 13,
    paddingTop: 12,
    paddingBottom: 15,
    borderWidth: 2,
    borderColor: HubColors.knock,
    borderRadius: 16,
    backgroundColor: MainColors.cardBackground,
    boxShadow: `0 3px 0 ${HubColors.knock}`,
  },
  /** All of the card but its buttons leads to the player. */
  ground: { ...StyleSheet.absoluteFill },
  texts: { flex: 1, pointerEvents: 'box-none' },
  name: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
  text: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 20, color: NeutralColors.slate },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 9, marginTop: 9 },
  answered: { opacity: 0.45, pointerEvents: 'none' },
  dim: { opacity: 0.45 },
});
