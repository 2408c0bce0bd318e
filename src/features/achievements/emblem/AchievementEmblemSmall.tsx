import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { numberText } from '@/core/text/numberText';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import type { AvatarUser } from '@/ui/players/avatarParts';
import { FontNames } from '@/ui/theme/tokens';
import { AchievementUtils } from '../AchievementUtils';

/** A player’s level, on their picture. */
export default observer(function AchievementEmblemSmall({ user }: { user: AvatarUser }) {
  const { displayableLevel } = DependencyContainer.get(DomainStoreTypes.Achievements);
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const raw = (user.isCurrentUser ? userStore.loggedInUser : userStore.getUser(user.id))?.level;
  const level = raw ? displayableLevel(raw) : 0;
  if (level === 0) return null;
  return (
    <ImageBackground source={AchievementUtils.getGenreFrameImage(level)} style={styles.frame}>
      <Text allowFontScaling={false} style={[styles.level, { color: AchievementUtils.getGenreEmblemFontColor(level) }]}>
        {numberText(level)}
      </Text>
    </ImageBackground>
  );
});

const styles = StyleSheet.create({
  /** It hangs from the picture’s lower edge. */
  frame: { alignItems: 'center', width: 44, height: 26, marginBottom: -11 },
  level: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 23 },
});
