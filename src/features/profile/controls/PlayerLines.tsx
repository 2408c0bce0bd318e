import { observer } from 'mobx-react-lite';
import type { StyleProp, TextStyle } from 'react-native';
import type { UserModel } from '@/features/players';
import { FittingText } from '@/ui/platform/FittingText';
import { ProfileUtils } from '../ProfileUtils';

/** What stands under a player's name: the username where it is another one, since when they play, and where. */
export const PlayerLines = observer(function PlayerLines({
  user,
  style,
}: {
  user: UserModel;
  style: StyleProp<TextStyle>;
}) {
  const { displayName, isCurrentUser, name, profile } = user;
  const username = name === displayName ? '' : name;
  const whereabouts = ProfileUtils.getLocationAndGenderDisplay(profile, isCurrentUser);
  const lines = [username, ProfileUtils.getSchoolOrJoinDateDisplay(profile), whereabouts];
  return lines.filter(Boolean).map(line => (
    <FittingText key={line} numberOfLines={line === username ? 1 : 2} style={style}>
      {line}
    </FittingText>
  ));
});
