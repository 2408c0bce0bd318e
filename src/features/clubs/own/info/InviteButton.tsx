import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { Gradient } from '@/ui/layout/Gradient';
import { ClubNeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { ClubButton } from '../../controls/ClubButton';
import { kAutoDismissTooltipTime } from '../../models/kAutoDismissTooltipTime';
import type { GuildModel } from '../../models/GuildModel';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';
import '../texts/ownTexts';

const ButtonWithTooltip = withTooltip(ClubButton);
const { bg } = ClubNeutralColors;

/** Floats over the list of members. Where the club is full, a press says so. */
export const InviteButton = observer(function InviteButton({ guild }: { guild: GuildModel }) {
  const isFull = DependencyContainer.get(DomainStoreTypes.Guilds).isGuildFull(guild);
  const handleInviteButtonClick = () => {
    if (isFull) {
      const events = DependencyContainer.get(ServiceTypes.EventEmitter);
      return events.emitWithType(AppEvents.ShowGuildFullNoInvitesTooltip, kAtOnce);
    }
    GuildsTaxonomy.trackGuildInfoInviteButtonClicked();
    const destination = { routeName: NavigationRouteName.GuildsInvite };
    return DependencyContainer.get(ServiceTypes.Navigation).navigate(destination);
  };
  return (
    <View style={styles.place}>
      <Gradient colors={[`${bg}00`, bg]} style={styles.veil} />
      <ButtonWithTooltip
        event={AppEvents.ShowGuildFullNoInvitesTooltip}
        tooltipText={loc('guilds_invite_disabled_full_guild')}
        tooltipPosition="above"
        arrowAlignment="center"
        useStandardTooltip
        autoDismiss={kAutoDismissTooltipTime}
        title={loc('guilds_invite_button_cta')}
        icon={Images.icon_club_invite}
        isFlat={isFull}
        onPress={handleInviteButtonClick}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    paddingTop: 24,
    paddingBottom: 34,
    pointerEvents: 'box-none',
  },
  /** The list fades out below the button. */
  veil: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
