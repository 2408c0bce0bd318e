import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import type { UserModel } from '@/features/players';
import { StandardIconButton } from '@/ui/buttons/StandardIconButton';
import { Card } from '@/ui/controls/cards';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import '../texts/profileTexts';
import { HelpSection } from './HelpSection';
import { PlayerLines } from './PlayerLines';
import { kCardPadding, profileStyles } from './profileStyles';
import { SocialSection } from './SocialSection';

interface ProfileSectionProps {
  user: UserModel;
  onEditPress: () => void;
  onHelpPress: () => void;
  onSettingsPress: () => void;
  onAvatarPress: (() => void) | null;
}

const kPicture = 84;
const kEdit = 42;

/** Who the player is, and what leads on from there. */
export const ProfileSection = observer(function ProfileSection(props: ProfileSectionProps) {
  const { user, onAvatarPress, onEditPress, onHelpPress, onSettingsPress } = props;
  return (
    <Card style={styles.card}>
      <View style={styles.player}>
        <Avatar user={user} size={kPicture} onPress={onAvatarPress ?? undefined} style={styles.avatar} />
        <View style={styles.texts}>
          <FittingText role="heading" numberOfLines={1} style={styles.name}>
            {user.displayName}
          </FittingText>
          <PlayerLines user={user} style={styles.line} />
        </View>
        <StandardIconButton
          accessibilityLabel={loc('profile_edit')}
          buttonType="Secondary"
          width={kEdit}
          height={36}
          shadowHeight={4}
          source={Images.icon_profile_edit}
          iconWidth={22}
          iconHeight={22}
          onPress={onEditPress}
          style={styles.edit}
        />
      </View>
      <SocialSection />
      <View style={styles.help}>
        <HelpSection onSettingsPress={onSettingsPress} onHelpPress={onHelpPress} />
      </View>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { ...StyleSheet.flatten(profileStyles.card), paddingBottom: 0, overflow: 'hidden' },
  player: { flexDirection: 'row', alignItems: 'center' },
  avatar: { marginLeft: 2 },
  texts: { flex: 1, marginLeft: 16 },
  /** Beside the button; the lines below pass under it. */
  name: {
    marginRight: kEdit + 8,
    marginBottom: 10,
    fontFamily: FontNames.museo900,
    fontSize: 26,
    lineHeight: 31,
    color: NeutralColors.quillInk,
  },
  line: { ...Fonts.label2, color: NeutralColors.slate },
  edit: { position: 'absolute', top: 0, right: 0 },
  help: { marginHorizontal: -kCardPadding },
});
