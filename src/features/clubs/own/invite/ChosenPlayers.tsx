import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, ClubNeutralColors, FontNames, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';
import { ClubSurfaceColors } from '../../featureColours';
import '../texts/ownTexts';
import { GuildsInviteSectionHeader } from './headings';
import type { InviteSelection } from './InviteSelection';

/** Places in the row, taken or not. */
const kPlaces = 5;

/** The faces of those chosen so far. A press takes one off again. */
export const ChosenPlayers = observer(function ChosenPlayers({ selection }: { readonly selection: InviteSelection }) {
  const { maxGuildInvites, selectedUsers } = selection;
  if (selectedUsers.size === 0) return null;
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const users = [...selectedUsers].flatMap(plid => userStore.getUserByPlid(plid) ?? []);
  const free = Math.min(kPlaces, maxGuildInvites) - users.length;
  return (
    <View style={styles.card}>
      <GuildsInviteSectionHeader
        content={loc('guilds_invite_counter_header')}
        note={sprintf(loc('guilds_invite_chosen_count'), selectedUsers.size, maxGuildInvites)}
      />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.faces}
      >
        {users.map(user => (
          <Face key={user.id} user={user} onPress={() => selection.toggle(user)} />
        ))}
        {Array.from({ length: Math.max(0, free) }, (_, place) => (
          <View key={place} style={styles.place}>
            <View style={styles.hole} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
});

const Face = ({ user, onPress }: { readonly user: UserModel; readonly onPress: () => unknown }) => (
  <BetterTouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={sprintf(loc('guilds_invite_take_off'), user.displayName)}
    debounceDuration={0}
    onPress={onPress}
    style={styles.place}
  >
    <ZoomInView>
      <Avatar user={user} size={AvatarSize.Medium} includeEmblem={false} includeFrame={false} />
    </ZoomInView>
    <View style={styles.off}>
      <Image source={Images.icon_x_close_off} style={styles.cross} />
    </View>
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
      {user.displayName}
    </FittingText>
  </BetterTouchableOpacity>
);

const styles = StyleSheet.create({
  card: {
    marginTop: 12,
    marginHorizontal: 12,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: `0 2px 0 ${ClubSurfaceColors.cardBack}, 0 6px 14px rgba(44,33,70,0.08)`,
  },
  faces: { flexGrow: 1, gap: 2, paddingHorizontal: 8, paddingTop: 8, paddingBottom: 12 },
  place: { width: 68, alignItems: 'center' },
  hole: {
    width: AvatarSize.Medium,
    height: AvatarSize.Medium,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: AvatarSize.Medium / 2,
    borderColor: ClubSurfaceColors.hole,
    backgroundColor: ClubNeutralColors.bg,
  },
  off: {
    position: 'absolute',
    top: -4,
    right: 3,
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderWidth: 2,
    borderRadius: 11,
    borderColor: MainColors.cardBackground,
    backgroundColor: NeutralColors.slate,
  },
  cross: { width: 9, height: 9, resizeMode: 'contain', tintColor: NeutralColors.white },
  name: {
    maxWidth: '100%',
    marginTop: 6,
    fontFamily: FontNames.museo700,
    fontSize: 14,
    lineHeight: 17,
    color: NeutralColors.quillInk,
  },
});
