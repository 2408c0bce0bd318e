import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import '../hub/texts/hubTexts';
import { kAutoDismissTooltipTime } from '../models/kAutoDismissTooltipTime';

const AcceptButtonWithTooltip = withTooltip(StandardPrimaryButton);

interface AnswerButtonsProps {
  /** The account of the player who asks to join the club. */
  readonly playerId: string;
  /** Tells these buttons from others about the same player. */
  readonly place?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** Every member lets players in. Only the leader and officers refuse them. */
export const AnswerButtons = observer(function AnswerButtons({ playerId, place, style }: AnswerButtonsProps) {
  const { isCurrentGuildLeader, isCurrentGuildOfficer } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const { answeredPlayers, onRejectPress } = DependencyContainer.get(ScreenStoreTypes.Guilds);
  return (
    <View style={[styles.buttons, answeredPlayers.has(playerId) && styles.answered, style]}>
      <AcceptButton playerId={playerId} place={place} />
      {(isCurrentGuildLeader || isCurrentGuildOfficer) && (
        <StandardSecondaryButton buttonSize="small" disableUpperCasing onPress={() => onRejectPress(playerId)}>
          {loc('guilds_reject_button_title')}
        </StandardSecondaryButton>
      )}
    </View>
  );
});

const AcceptButton = observer(function AcceptButton({ playerId, place }: Omit<AnswerButtonsProps, 'style'>) {
  const { currentGuild, isGuildFull } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const { acceptJoinRequest } = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const isFull = Boolean(currentGuild && isGuildFull(currentGuild));
  const event = [AppEvents.ShowGuildAcceptErrorTooltip, ...(place ? [place] : []), playerId].join('_');
  const explain = () => {
    // On another device somebody has let them in already.
    const isIn = DependencyContainer.get(DomainStoreTypes.Guilds).isPlayerInGuild(Number(playerId));
    if (!isIn) DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, kAtOnce);
  };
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
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 9 },
  answered: { opacity: 0.45, pointerEvents: 'none' },
  dim: { opacity: 0.45 },
});
