import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { UserModel } from '@/features/players';
import { Card } from '@/ui/controls/cards';
import { boxShadows, NeutralColors, radii } from '@/ui/theme/tokens';
import { GuildProfileInfoCell } from '../slots';
import { ProfileCardButtons } from './ProfileCardButtons';
import { kProfileCardWidth, ProfileCardHeader, type ProfileCardHeaderLook } from './ProfileCardHeader';

export interface ProfileCardProps extends ProfileCardHeaderLook {
  readonly user: UserModel;
  /** Between the club and the buttons. */
  readonly cardBodyRenderItem: (user: UserModel) => ReactNode;
  readonly cardStyle?: StyleProp<ViewStyle>;
  /** A game from this card is the match of the day. */
  readonly isMotD?: boolean | undefined;
}

/** One player, with a button that begins a game. Stands in a dialog. */
export const ProfileCard = observer(function ProfileCard({
  user,
  cardBodyRenderItem,
  cardStyle,
  isMotD = false,
  ...look
}: ProfileCardProps) {
  return (
    <Card style={[styles.card, cardStyle]}>
      <ProfileCardHeader user={user} isMOTD={isMotD} {...look} />
      <GuildProfileInfoCell user={user} />
      {cardBodyRenderItem(user)}
      <ProfileCardButtons user={user} isMOTD={isMotD} />
    </Card>
  );
});

const styles = StyleSheet.create({
  card: {
    width: kProfileCardWidth,
    marginTop: 0,
    padding: 0,
    overflow: 'hidden',
    borderRadius: radii.dialog,
    backgroundColor: NeutralColors.white,
    boxShadow: boxShadows.dialog,
  },
});
