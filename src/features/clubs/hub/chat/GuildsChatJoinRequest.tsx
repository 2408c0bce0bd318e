/*
 * Draws a card for a player who asks to join the club, with picture, name, a short text and the
 * buttons to answer. It is given just the account id and finds the user in the user store. A press
 * on the card's ground opens the player cards, while the answer is left to AnswerButtons, which
 * gets the same id as a string.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { showPlayerCards } from '@/features/chat';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { HubColors } from '../hubColours';
import { AnswerButtons } from '../../members/AnswerButtons';
import '../texts/hubTexts';

/** Somebody would like to join the club. Every member can say yes. */
export const GuildsChatJoinRequest = observer(function GuildsChatJoinRequest({ plid }: { plid: number }) {
  // The lookup can come back empty, and then the row draws nothing at all, not even the answer
  // buttons.
  const user = DependencyContainer.get(DomainStoreTypes.User).getUserByPlid(plid);
  // May be undefined when no function is registered; the card is drawn all the same, and a press
  // on it does nothing.
  const showCards = showPlayerCards.get();
  if (!user) return null;
  return (
    <View style={styles.card}>
      <BetterTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={user.shortenedDisplayName}
        onPress={() => showCards?.([user])}
        style={styles.ground}
      />
      <Avatar user={user} size={AvatarSize.Small} includeFrame={false} includePresence={false} />
      <View style={styles.texts}>
        <FittingText numberOfLines={1} style={styles.name}>
          {user.shortenedDisplayName}
        </FittingText>
        <FittingText numberOfLines={2} adjustsFontSizeToFit={false} style={styles.text}>
          {loc('guilds_join_request_chat_message')}
        </FittingText>
        <AnswerButtons playerId={String(plid)} place="chat" style={styles.buttons} />
      </View>
    </View>
  );
});

/**
 * The ground is the card's first child and fills it, so it lies beneath the others. With box-none
 * the texts' container takes no presses itself: those between its children reach the ground, and
 * the buttons keep theirs. The bottom margin of 3 leaves room for the shadow, which reaches 3
 * below the card.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    marginTop: 9,
    marginBottom: 3,
    paddingHorizontal: 13,
    paddingTop: 12,
    paddingBottom: 15,
    borderWidth: 2,
    borderColor: HubColors.knock,
    borderRadius: 16,
    backgroundColor: MainColors.cardBackground,
    boxShadow: `0 3px 0 ${HubColors.knock}`,
  },
  /** All of the card but its buttons leads to the player. */
  ground: { ...StyleSheet.absoluteFill },
  texts: { flex: 1, pointerEvents: 'box-none' },
  name: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
  text: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 20, color: NeutralColors.slate },
  buttons: { marginTop: 9 },
});
