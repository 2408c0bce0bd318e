import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import {
  AccentColors,
  DividerColors,
  Fonts,
  FontNames,
  MainColors,
  NeutralColors,
  PrimaryColors,
  radii,
} from '@/ui/theme/tokens';
import { linearGradient } from '@/ui/theme/linearGradient';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { ClubSurfaceColors } from '../../featureColours';
import { kAutoDismissTooltipTime } from '../../models/kAutoDismissTooltipTime';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';
import '../texts/ownTexts';
import type { InviteSelection } from './InviteSelection';

interface InviteRowProps {
  readonly user: UserModel;
  readonly isLast: boolean;
  readonly selection: InviteSelection;
}

/** A player to choose, or one who is invited already. */
export const InviteRow = observer(function InviteRow({ user, isLast, selection }: InviteRowProps) {
  const { displayName, name } = user;
  const isInvited = selection.isInvited(user);
  const isSelected = selection.selectedUsers.has(user.vantrel_account_id);
  const event = `ShowGuildInviteCapTooltip_${user.id}`;
  const toggle = () => {
    if (selection.toggle(user)) return;
    GuildsTaxonomy.trackSingleInviteCapLimitTooltip();
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, kAtOnce);
  };
  return (
    <BetterTouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={displayName}
      accessibilityState={{ checked: isSelected, disabled: isInvited }}
      activeOpacity={0.7}
      debounceDuration={0}
      disabled={isInvited}
      onPress={toggle}
      style={[styles.row, isSelected && styles.chosen, isLast ? styles.last : styles.line]}
    >
      <Avatar user={user} size={42} includeEmblem={false} />
      <View style={styles.texts}>
        <FittingText numberOfLines={1} minimumFontScale={0.8} style={styles.name}>
          {displayName}
        </FittingText>
        {name !== displayName && (
          <FittingText numberOfLines={1} style={styles.username}>
            {name}
          </FittingText>
        )}
      </View>
      {isInvited ? (
        <View style={styles.invited}>
          <Image source={Images.icon_checkmark_without_container} style={styles.check} />
          <FittingText numberOfLines={1} style={styles.done}>
            {loc('guilds_invite_section_sent')}
          </FittingText>
        </View>
      ) : (
        <MarkWithTooltip
          event={event}
          tooltipText={sprintf(loc('guilds_invite_cap_tooltip'), selection.maxGuildInvites)}
          arrowAlignment="right"
          useStandardTooltip
          useDynamicPositioning
          autoDismiss={kAutoDismissTooltipTime}
          isSelected={isSelected}
        />
      )}
    </BetterTouchableOpacity>
  );
});

const Mark = ({ isSelected }: { readonly isSelected: boolean }) => (
  <Piece
    {...(isSelected ? ClubSurfaceColors.picked : ClubSurfaceColors.pick)}
    depth={3}
    radius={17}
    style={styles.mark}
  >
    <Image
      source={isSelected ? Images.icon_checkmark_without_container : Images.icon_plus_sign}
      style={[styles.sign, { tintColor: isSelected ? NeutralColors.white : PrimaryColors.denim }]}
    />
  </Piece>
);

const MarkWithTooltip = withTooltip(Mark);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 62,
    paddingLeft: 14,
    paddingRight: 13,
    backgroundColor: MainColors.cardBackground,
  },
  chosen: { backgroundImage: linearGradient(ClubSurfaceColors.chosenRow) },
  last: {
    borderBottomLeftRadius: radii.card,
    borderBottomRightRadius: radii.card,
    boxShadow: `0 2px 0 ${ClubSurfaceColors.cardBack}`,
  },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: DividerColors.grey },
  texts: { flex: 1, minWidth: 0 },
  name: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
  username: { ...Fonts.body, fontSize: 14, lineHeight: 18, color: NeutralColors.slate },
  mark: { width: 34, height: 34 },
  sign: { width: 17, height: 17, resizeMode: 'contain' },
  invited: { flexDirection: 'row', alignItems: 'center', gap: 5, maxWidth: 130 },
  check: { width: 14, height: 14, resizeMode: 'contain', tintColor: AccentColors.leaf },
  done: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 15, color: AccentColors.leaf },
});
