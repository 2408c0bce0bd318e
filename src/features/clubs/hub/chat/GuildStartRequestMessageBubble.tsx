/*
 * Draws a member's request for a game as a chat bubble, together with its state. The sender sees a
 * check mark once the message is sent; others see a button to play, or a check mark when the guild
 * store counts the request as accepted. The button hands the message to the guild screen store and
 * holds a busy flag meanwhile. A player who has the maximum number of games gets a tooltip
 * instead, opened through an event that belongs to this one message.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import type { ConversationMessageModel } from '@/features/chat';
import { NotSent, spokenMessage } from '@/features/chat/later';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { HubColors } from '../hubColours';
import '../texts/hubTexts';

/**
 * Wrapped once for the module, since a wrapper made within PlayButton would be mounted anew at
 * each render and lose an open tooltip.
 */
const PlayButtonWithTooltip = withTooltip(StandardPrimaryButton);
/**
 * In milliseconds.
 */
const kTooltipTime = 5000;

interface RequestProps {
  message: ConversationMessageModel;
  /**
   * Chooses the wording, the side and colours of the bubble, and whether there is a button at all.
   */
  isOwn: boolean;
}

/** A member would like to play with anybody in the club. */
export const GuildStartRequestMessageBubble = observer(function GuildStartRequestMessageBubble({
  message,
  isOwn,
}: RequestProps) {
  // Called while rendering, so that this observer can follow the accepted requests and replace the
  // button with the check mark.
  const { hasAcceptedGameRequest } = DependencyContainer.get(DomainStoreTypes.Guilds).gameRequests;
  const text = loc(isOwn ? 'guilds_you_request_game_text' : 'guilds_request_game_text');
  // A message without a messageID has not been sent yet: the bubble is dimmed to 0.6 and the
  // sender's check mark is left out.
  const isSent = message.messageID !== undefined;
  return (
    <>
      <View style={[styles.bubble, isOwn && styles.own, !isSent && styles.waiting]}>
        <FittingText
          aria-label={spokenMessage(message, text)}
          numberOfLines={3}
          adjustsFontSizeToFit={false}
          style={[styles.text, isOwn && styles.ownText]}
        >
          {text}
        </FittingText>
        {isOwn ? (
          isSent && <Done text={loc('guilds_request_sent')} isOwn />
        ) : hasAcceptedGameRequest(message) ? (
          <Done text={loc('guilds_request_accepted')} />
        ) : (
          <PlayButton message={message} />
        )}
      </View>
      <NotSent message={message} />
    </>
  );
});

/**
 * Serves both sides: the text is white on the sender's dark bubble and slate on the white one.
 */
const Done = ({ text, isOwn = false }: { text: string; isOwn?: boolean }) => (
  <View style={styles.done}>
    <View style={styles.check}>
      <Image source={Images.icon_checkmark_without_container} style={styles.sign} />
    </View>
    <FittingText numberOfLines={1} style={[styles.doneText, isOwn && styles.ownText]}>
      {text}
    </FittingText>
  </View>
);

/** It can be pressed also by players who cannot begin another game: then it says so. */
const PlayButton = observer(function PlayButton({ message }: { message: ConversationMessageModel }) {
  const { acceptGameRequest } = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const [isBusy, setBusy] = useState(false);
  // The id keeps the bubbles apart when several requests are in the chat. For message 42 the name
  // ends in "_42", so the tooltip opens at that button and not at the others.
  const event = `${AppEvents.ShowGuildAcceptRequestGameTooltip}_${message.messageID}`;
  // Uses find and not get, so a game store that is not there counts as not being at the maximum.
  const isAtMaxGames = DependencyContainer.find(DomainStoreTypes.Game)?.isAtMaxGames ?? false;
  const accept = async () => {
    // Checked before anything else, so at the maximum no request goes out and the busy flag stays
    // untouched. The button is dimmed but not disabled, because a disabled one could not open the
    // tooltip.
    if (isAtMaxGames) return DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, kAtOnce);
    if (isBusy) return undefined;
    setBusy(true);
    // A failure is swallowed here, so the next line runs in either case and the button can be
    // pressed again.
    await acceptGameRequest(message).catch(() => {});
    return setBusy(false);
  };
  return (
    <PlayButtonWithTooltip
      event={event}
      tooltipText={loc('guilds_request_max_game_tooltip')}
      tooltipPosition="above"
      arrowAlignment="left"
      verticalDistanceBetweenTooltipAndComponent={6}
      autoDismiss={kTooltipTime}
      buttonSize="small"
      disableUpperCasing
      onPress={accept}
      style={isAtMaxGames && styles.dim}
    >
      {loc('guilds_request_accept')}
    </PlayButtonWithTooltip>
  );
});

/**
 * Of the 268 points, 244 remain within the paddings. Text at its full 150 and the gap of 16 leave
 * 78 for the button or check mark; anything wider wraps below the text. The sender's style moves
 * the small corner from left to right and lifts the text's limit.
 */
const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 16,
    rowGap: 8,
    maxWidth: 268,
    marginTop: 9,
    paddingLeft: 14,
    paddingRight: 10,
    paddingTop: 9,
    paddingBottom: 10,
    borderRadius: 18,
    borderBottomLeftRadius: 5,
    backgroundColor: NeutralColors.white,
    boxShadow: `0 2px 0 ${HubColors.saidBack}`,
  },
  own: {
    alignSelf: 'flex-end',
    borderBottomLeftRadius: 18,
    borderBottomRightRadius: 5,
    backgroundColor: PrimaryColors.denim,
  },
  waiting: { opacity: 0.6 },
  text: {
    flexShrink: 1,
    maxWidth: 150,
    fontFamily: FontNames.museo300,
    fontSize: 17,
    lineHeight: 22,
    color: NeutralColors.quillInk,
  },
  ownText: { maxWidth: undefined, color: NeutralColors.white },
  done: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  check: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 18,
    height: 18,
    borderRadius: 9,
    backgroundColor: AccentColors.leaf,
  },
  sign: { width: 10, height: 10, resizeMode: 'contain' },
  doneText: { fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 20, color: NeutralColors.slate },
  dim: { opacity: 0.45 },
});
