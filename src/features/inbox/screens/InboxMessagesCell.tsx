import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { loc } from '@/core/text/loc';
import { DateUtils } from '@/core/time/DateUtils';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { boxShadows, FontNames, MainColors, NeutralColors, PrimaryColors, radii, semantic } from '@/ui/theme/tokens';
import { InboxColors } from '../featureColours';
import type { InboxMessageModel } from '../models/InboxMessageModel';
import { MessageButton } from './MessageButton';
import { MessageExpiry } from './MessageExpiry';
import { MessagePicture } from './MessagePicture';

interface MessageProps {
  readonly message: InboxMessageModel;
}

/** One message: what it says, how long it stands, and what it offers. */
export const InboxMessagesCell = observer(function InboxMessagesCell({ message }: MessageProps) {
  const isNew = !DependencyContainer.get(ScreenStoreTypes.Inbox).cellsSeen.has(message.id);
  // Cut short, a message would not say what it is.
  const lines = useIsNarrow() ? 2 : 1;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        {isNew && <View style={styles.dot} />}
        <FittingText role="heading" numberOfLines={lines} minimumFontScale={0.75} style={styles.title}>
          {message.title}
        </FittingText>
      </View>
      {message.record.showExpiry && Number.isFinite(message.shownEnd) && <MessageExpiry message={message} />}
      <View style={styles.body}>
        <MessagePicture message={message} />
        <View style={styles.side}>
          <FittingText numberOfLines={2 * lines} minimumFontScale={0.75} style={styles.text}>
            {message.message}
          </FittingText>
          <View style={styles.foot}>
            <MessageDate message={message} />
            <MessageButton message={message} />
          </View>
        </View>
      </View>
    </View>
  );
});

const MessageDate = observer(function MessageDate({ message: { startTimestamp } }: MessageProps) {
  TimeUtils.serverNow(kMinuteInMillis);
  const date = new Date(startTimestamp);
  return (
    <FittingText numberOfLines={2} style={styles.date}>
      {DateUtils.isToday(date) ? loc('inbox_today') : LocUtils.getFormattedDate(date)}
    </FittingText>
  );
});

const kDot = 11;

const styles = StyleSheet.create({
  card: {
    paddingTop: 12,
    paddingBottom: 14,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: boxShadows.card,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 14 },
  dot: { width: kDot, height: kDot, borderRadius: kDot / 2, backgroundColor: PrimaryColors.sunflower },
  title: { flex: 1, fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 22, color: NeutralColors.quillInk },
  body: { flexDirection: 'row', gap: 14, marginTop: 11, paddingHorizontal: 14 },
  side: { flex: 1, justifyContent: 'space-between', gap: 4 },
  text: { fontFamily: FontNames.museo300, fontSize: 16, lineHeight: 20, color: InboxColors.message },
  foot: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', gap: 8, minHeight: 35 },
  date: { flexShrink: 1, fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 18, color: semantic.quietText },
});
