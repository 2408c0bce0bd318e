import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import { ConversationTaxonomy } from '../ConversationTaxonomy';
import type { ConversationModel } from '../models/ConversationModel';
import { AcceptButtons } from './AcceptButtons';
import { optInScreenBackgroundColor } from './chatColours';

interface ConversationOptInScreenProps {
  user: UserModel;
  game: GameModel;
  conversation: ConversationModel | undefined;
}

/** Stands before the first chat with somebody. */
export const ConversationOptInScreen = observer(function ConversationOptInScreen({
  user,
  game,
  conversation,
}: ConversationOptInScreenProps) {
  useMountEffect(() => {
    if (game.id > 0) ConversationTaxonomy.trackOptinScreenViewed(game.id, user.vantrel_account_id);
  });
  if (!conversation) return null;
  return (
    <View style={styles.screen}>
      <Avatar user={user} size={AvatarSize.XLarge} />
      <FittingText adjustsFontSizeToFit={false} style={styles.text}>
        {sprintf(loc('chat_view_optin_content'), user.displayName)}
      </FittingText>
      <AcceptButtons user={user} game={game} conversationId={conversation.convId} />
    </View>
  );
});

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 26,
    padding: 24,
    backgroundColor: optInScreenBackgroundColor,
  },
  text: {
    maxWidth: 300,
    fontFamily: FontNames.museo500,
    fontSize: 21,
    lineHeight: 27,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
});
