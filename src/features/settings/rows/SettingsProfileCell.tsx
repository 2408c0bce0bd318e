import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, semantic } from '@/ui/theme/tokens';

/** Who the player is, and the way to change it. */
export const SettingsProfileCell = observer(function SettingsProfileCell() {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  if (!loggedInUser) return null;
  const { displayName, name } = loggedInUser;
  return (
    <View style={styles.row}>
      <Avatar user={loggedInUser} size={AvatarSize.MedLarge} />
      <View style={styles.texts}>
        <FittingText numberOfLines={1} style={styles.name}>
          {displayName}
        </FittingText>
        {name !== displayName && (
          <FittingText numberOfLines={1} style={styles.userName}>
            {name}
          </FittingText>
        )}
      </View>
      <StandardSecondaryButton
        buttonSize="medium"
        onPress={() => void navigationService.navigate({ routeName: NavigationRouteName.EditProfile })}
      >
        {loc('settings_edit_profile')}
      </StandardSecondaryButton>
    </View>
  );
});

const styles = StyleSheet.create({
  // Where a name would hardly find room beside the button, that goes below.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: 12,
    minHeight: 84,
    paddingHorizontal: 14,
    paddingVertical: 12,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 96 },
  name: { fontFamily: FontNames.museo900, fontSize: 22, lineHeight: 26, color: semantic.text },
  userName: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: semantic.quietText },
});
