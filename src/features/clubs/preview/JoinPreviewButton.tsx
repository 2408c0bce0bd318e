import { observer } from 'mobx-react-lite';
import { useEffect, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { rememberPlace } from '@/shell/navigation/rememberPlace';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { ClubPrimaryColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { ClubButton } from '../controls/ClubButton';
import { explainJoining } from '../controls/explainJoining';
import { joinStateOf } from '../controls/joinStateOf';
import { isOutOfReach } from '../controls/UnreachableClubDialog';
import { markNoteSeen } from '../discover/GuildsRecommendedGuildCell';
import type { GuildModel } from '../models/GuildModel';
import { kAutoDismissTooltipTime } from '../stores/GuildsUIStore';
import { showJoinError } from '../stores/JoinFlows';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';

const { PulsingAnimationGuildPreviewJoin, ShowGuildRequestErrorTooltip } = AppEvents;
const { Guilds } = NavigationRouteName;

/** Joins the club of the page, or says why that is not possible. */
export const JoinPreviewButton = observer(function JoinPreviewButton({ guild }: { guild: GuildModel }) {
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  const canJoin = !guildsStore.isGuildFull(guild) && !guildsStore.isInCooldown(guild);
  usePulse(canJoin && !guildsStore.isRequestingToJoinGuild(guild));
  return (
    <View pointerEvents="box-none" style={styles.place}>
      <PulseAnimationWrapper
        eventKey={PulsingAnimationGuildPreviewJoin}
        pulseColor={ClubPrimaryColors.purple + HexOpacity(0.3)}
        pulseDistanceScaleX={1.3}
        pulseDistanceScaleY={1.6}
        iterations={3}
        style={styles.pulse}
      >
        <ButtonWithTooltip
          guild={guild}
          event={ShowGuildRequestErrorTooltip}
          tooltipPosition="above"
          arrowAlignment="center"
          useStandardTooltip
          autoDismiss={kAutoDismissTooltipTime}
          onTooltipShown={() => markNoteSeen(guild)}
        />
      </PulseAnimationWrapper>
    </View>
  );
});

interface ButtonProps {
  readonly guild: GuildModel;
  readonly ref?: Ref<{ readonly onPress: () => unknown }>;
}

const Button = observer(function JoinButton({ guild, ref }: ButtonProps) {
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  const state = joinStateOf(guild);
  const isFlat = state === 'pending' || guildsStore.isInCooldown(guild) || guildsStore.isGuildFull(guild);
  return (
    <ClubButton
      ref={ref}
      title={loc(`guilds_${state}_button_preview_title`)}
      isFlat={isFlat}
      isBusy={DependencyContainer.get(ScreenStoreTypes.Guilds).joining.isUnderWay(guild)}
      onPress={() => join(guild)}
    />
  );
});

const ButtonWithTooltip = withTooltip(Button);

const emit = (event: string, payload: object) =>
  DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, payload);

/** The button asks to be pressed once the screen stands still. */
function usePulse(isWanted: boolean): void {
  useEffect(() => {
    if (!isWanted) return undefined;
    let isThere = true;
    void InteractionManager.whenInteractionsEnd().then(
      () => isThere && emit(PulsingAnimationGuildPreviewJoin, { shouldStartAnimation: true }),
    );
    return () => {
      isThere = false;
      emit(PulsingAnimationGuildPreviewJoin, { shouldStartAnimation: false });
    };
  }, [isWanted]);
}

async function join(guild: GuildModel): Promise<void> {
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  const guildsUIStore = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const explain = (hasAsked?: boolean) => explainJoining(guild, ShowGuildRequestErrorTooltip, hasAsked);
  if (guildsStore.isGuildFull(guild) || guildsStore.isInCooldown(guild)) return explain();
  const isStillHere = rememberPlace();
  try {
    const isInvited = guildsStore.hasBeenInvitedByGuild(guild.guildId);
    const hasAsked = await guildsUIStore.onJoinPress(guild);
    if (!hasAsked || guildsStore.currentGuild !== guild) return explain(hasAsked);
    if (isInvited) GuildsTaxonomy.trackJoinFromInvite(guild.guildId);
    if (isStillHere()) void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: Guilds });
  } catch (error) {
    await showJoinError(guild, error, 'GuildPreview');
    if (isOutOfReach(error) && isStillHere()) DependencyContainer.get(ServiceTypes.Navigation).navigateBack();
  }
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, bottom: 40, alignItems: 'center' },
  pulse: { maxWidth: '94%' },
});
