/*
 * Draws a round button that opens the invitation route, or nothing where inviting makes no sense.
 * The Guilds store decides that on render, and a press records the click before it navigates.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { clubButton } from '../../featureColours';
import type { GuildModel } from '../../models/GuildModel';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';
import '../texts/hubTexts';

/**
 * Side of the square in layout units; half of it, 23, is the radius that makes the button a
 * circle.
 */
const kSize = 46;

function openInvitations(): void {
  GuildsTaxonomy.trackGuildHubInviteButtonClicked();
  // The navigation is not awaited, so the press handler returns at once.
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.GuildsInvite });
}

/** Brings players into the club, as long as there is room. */
export const HubInviteButton = observer(function HubInviteButton({ guild }: { guild: GuildModel }) {
  const { invites, isGuildFull } = DependencyContainer.get(DomainStoreTypes.Guilds);
  // Both conditions are read while rendering, so the observer draws again when observable state
  // behind them changes. Returning null leaves no empty space behind for the 46 units.
  if (!invites.isInvitesEnabled || isGuildFull(guild)) return null;
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={loc('guilds_invite_hub_button')}
      activeOpacity={1}
      onPress={openInvitations}
    >
      <Piece
        face={[clubButton.gradientTopColor, clubButton.gradientBottomColor]}
        back={clubButton.shadowColor}
        radius={kSize / 2}
        depth={4}
        style={styles.button}
        faceStyle={styles.face}
      >
        <Image source={Images.icon_club_invite} style={styles.icon} />
      </Piece>
    </BetterTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  button: { width: kSize, height: kSize },
  face: { alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
});
