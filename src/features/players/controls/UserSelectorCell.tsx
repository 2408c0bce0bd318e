/*
 * Draws one row of a player list, with picture, name, optional subtitle and checkbox. The row
 * holds no choice of its own: it reads its mark from the shared map and reports presses through
 * toggle, leaving it to the owner to change the map.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { CheckBox } from '@/ui/controls/CheckBox';
import { PressArea } from '@/ui/controls/PressArea';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { UserSelectorCellProps } from '../UserSelectorCell';

export default observer(function UserSelectorCell({
  user,
  toggle,
  cellCheckmarkStatus,
  multiSelect,
  subtitleContent,
  offImage,
  style,
}: UserSelectorCellProps) {
  // A player without an entry in the map counts as not chosen.
  const isChosen = cellCheckmarkStatus.get(user.id) ?? false;
  // Row and checkbox both report the user id alone. The checkbox's new value is ignored, because
  // the mark comes back through the map.
  return (
    <PressArea onPress={() => toggle(user.id)} style={[styles.row, !multiSelect && isChosen && styles.chosen, style]}>
      <Avatar user={user} size={AvatarSize.Small} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {user.displayName}
        </Text>
        {subtitleContent}
      </View>
      <CheckBox
        accessibilityLabel={user.displayName}
        value={isChosen}
        onValueChange={() => toggle(user.id)}
        onImage={Images.icon_checkbox_large}
        offImage={offImage}
        imageStyle={styles.box}
      />
    </PressArea>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 14,
    backgroundColor: NeutralColors.white,
  },
  chosen: { backgroundColor: NeutralColors.denimTint },
  texts: { flex: 1 },
  name: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
  box: { width: 35, height: 35 },
});
