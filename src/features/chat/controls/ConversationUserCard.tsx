import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { Avatar } from '@/ui/players/Avatar';
import { boxShadows, FontNames, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import { showPlayerCards } from '../slots';
import { chatColours } from './chatColours';

const kPicture = 70;

function relationOf(user: UserModel): string {
  if (user.isFacebookFriend) return loc('chat_user_card_fb_friend');
  return loc(user.isRecentOpponent ? 'chat_user_card_previous_opponent' : 'chat_user_card_new_contact');
}

/** Introduces a player who writes for the first time. */
export const ConversationUserCard = observer(function ConversationUserCard({ user }: { user: UserModel }) {
  const showCards = showPlayerCards.get();
  const { startDate } = user;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Avatar user={user} size={kPicture} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {user.displayName}
          </Text>
          <Text style={styles.text}>{relationOf(user)}</Text>
          {isValid(startDate) && (
            <Text style={styles.text}>{sprintf(loc('chat_user_card_joined_on'), format(startDate, 'M/yy'))}</Text>
          )}
        </View>
      </View>
      {showCards && (
        <StandardSecondaryButton buttonSize="medium" onPress={() => showCards([user])}>
          {loc('chat_user_card_view_profile')}
        </StandardSecondaryButton>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    gap: 14,
    margin: 12,
    padding: 16,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: boxShadows.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1 },
  name: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 24, color: NeutralColors.quillInk },
  text: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 20, color: chatColours.note },
});
