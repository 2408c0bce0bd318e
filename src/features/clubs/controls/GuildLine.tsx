import { observer } from 'mobx-react-lite';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { AvatarRow } from '@/ui/players/AvatarRow';
import type { GuildModel } from '../models/GuildModel';
import { clubLine } from './guildTexts';

interface GuildLineProps {
  readonly guild: GuildModel;
  readonly textStyle: StyleProp<TextStyle>;
}

/** What there is to say about a club in a line, with the pictures of the player's friends there. */
export const GuildLine = observer(function GuildLine({ guild, textStyle }: GuildLineProps) {
  const friends = guild.guildFriendMembers(DependencyContainer.get(DomainStoreTypes.User).friends);
  const isNarrow = useIsNarrow();
  return (
    <View style={styles.line}>
      {friends.length > 0 && (
        <AvatarRow users={friends} avatarSize={20} avatarSpaceBetween={-5} maxAvatars={3} avatarBorderWidth={1} />
      )}
      <FittingText numberOfLines={1} style={[styles.text, textStyle]}>
        {clubLine(guild, isNarrow)}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 22, maxWidth: '100%' },
  text: { flexShrink: 1 },
});
