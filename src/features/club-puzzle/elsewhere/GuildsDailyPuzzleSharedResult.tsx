/*
 * Draws a daily puzzle result that was shared as a chat message. The result is read from the
 * message's meta; if that gives nothing, a plain line takes its place. Screen readers get the
 * whole message as one image, with a label that follows the same choice between result and plain
 * line.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { ConversationMessageModel } from '@/features/chat';
import { spokenMessage } from '@/features/chat/later';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { readSharedResult } from '../models/sharedResult';
import { GuildsDailyPuzzleResultMiddleContent } from '../result/GuildsDailyPuzzleResultMiddleContent';
import { spokenResult } from '../result/spokenResult';
import '../texts/puzzleTexts';

/** A result in the club's chat. */
export default observer(function GuildsDailyPuzzleSharedResult({
  message,
}: {
  readonly message: ConversationMessageModel;
}) {
  const { currentUser } = DependencyContainer.get(DomainStoreTypes.User);
  const { meta, plid } = message;
  // Read again only when meta is another object, so a change made inside the same meta would not
  // show.
  const result = useMemo(() => readSharedResult(meta?.dailyPuzzleMeta), [meta]);
  // Decides the side of the chat the message stands on, and is also passed on to the drawn result.
  const isCurrentUser = plid === currentUser.vantrel_account_id;
  return (
    <View
      accessible
      role="img"
      aria-label={spokenMessage(message, result ? spokenResult(result) : loc('guilds_daily_puzzle_shared_plain'))}
      style={[styles.place, isCurrentUser && styles.own]}
    >
      {result ? (
        <View aria-hidden>
          <GuildsDailyPuzzleResultMiddleContent {...result} isSharedMessage isCurrentUser={isCurrentUser} />
        </View>
      ) : (
        <FittingText numberOfLines={2} style={styles.plain}>
          {loc('guilds_daily_puzzle_shared_plain')}
        </FittingText>
      )}
    </View>
  );
});

/**
 * own comes after place in the style list, so its alignSelf wins and moves the player's own
 * results to the other side.
 */
const styles = StyleSheet.create({
  place: { alignSelf: 'flex-start', marginTop: 9 },
  own: { alignSelf: 'flex-end' },
  plain: { fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 19, color: NeutralColors.slate },
});
