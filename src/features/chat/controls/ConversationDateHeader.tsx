import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { dateTextBy } from '@/core/text/dateText';
import { loc } from '@/core/text/loc';
import { DateUtils } from '@/core/time/DateUtils';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { FontNames } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import { chatColours } from './chatColours';

/** Stands above the first row of each day. */
export const ConversationDateHeader = observer(function ConversationDateHeader({ date }: { date: Date }) {
  const pattern = DependencyContainer.get(DomainStoreTypes.Config).getString('ConversationDateFormat') ?? '';
  // Its conversation may stay open past midnight.
  TimeUtils.serverNow(kMinuteInMillis);
  const text = DateUtils.isToday(date) ? loc('chat_today') : dateTextBy(pattern, date, loc('chat_date_format'));
  return <Text style={styles.date}>{text.toLocaleUpperCase()}</Text>;
});

const styles = StyleSheet.create({
  date: {
    marginTop: 14,
    marginBottom: 3,
    textAlign: 'center',
    fontFamily: FontNames.museo700,
    fontSize: 13,
    letterSpacing: 0.6,
    color: chatColours.note,
  },
});
