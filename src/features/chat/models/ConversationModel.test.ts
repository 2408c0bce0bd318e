/*
 * Tests how a conversation matches the server's records with the messages that wait on the device,
 * and how it orders, counts and hides messages. A helper builds a conversation whose messages are
 * marked as sent, as only those can be confirmed. The tests pass records by message id to
 * `updateMessages` and then compare what still waits, what is listed and what counts as unread.
 */
import { runInAction } from 'mobx';
import { expect, it } from 'vitest';
import { TimeUtils } from '@/core/time/TimeUtils';
import { ConversationMessageModel, type MessageRecord } from './ConversationMessageModel';
import { ConversationModel } from './ConversationModel';

const [kMe, kPartner] = [1, 2];
/**
 * In seconds, as in the records; `serverTime` is in milliseconds.
 */
const now = () => TimeUtils.serverTime / 1000;
/**
 * `more` is spread last, so a case can replace any field, such as the time.
 */
const by = (plid: number, text: string, more: Partial<MessageRecord> = {}): MessageRecord => ({
  plid,
  text,
  originalText: text,
  creationTime: now(),
  ...more,
});

function conversationWaitingFor(...texts: readonly string[]): ConversationModel {
  const conversation = new ConversationModel();
  for (const message of texts) {
    const unsent = new ConversationMessageModel({ conversationId: '1:2', message, plid: kMe });
    // Without this mark `findUnsentMessage` passes the message over, and a record with the same
    // words is added beside it.
    runInAction(() => (unsent.wasSent = true));
    conversation.addLocalMessage(unsent);
  }
  return conversation;
}
const waiting = ({ unsentMessages }: ConversationModel) => unsentMessages.map(({ text }) => text);

// Each row has a title, the record that arrives and the texts still waiting after it. Two equal
// messages wait at first, so one confirmation must leave exactly one. In the second row only
// `originalText` matches. In the third the record is 60 seconds older than the waiting messages,
// beyond the 3 allowed for clocks. In the fourth the writer is the partner, so no waiting message
// is looked for.
it.each<[string, MessageRecord, readonly string[]]>([
  ['the first of two equal ones', by(kMe, 'ok'), ['ok']],
  ['one whose words the server has changed', by(kMe, '••', { originalText: 'ok' }), ['ok']],
  ['none with an old message', by(kMe, 'ok', { creationTime: now() - 60 }), ['ok', 'ok']],
  ['none with what the other says', by(kPartner, 'ok'), ['ok', 'ok']],
])('confirms %s', (_title, record, left) => {
  const conversation = conversationWaitingFor('ok', 'ok');
  conversation.updateMessages({ 7: record }, kMe, false);
  expect(waiting(conversation)).toEqual(left);
  // One record means one confirmed message, whether it took over a waiting one or was added as
  // new.
  expect(conversation.messages.size).toBe(1);
});

it('confirms nothing that has not left this device', () => {
  const conversation = conversationWaitingFor('ok');
  runInAction(() => (conversation.unsentMessages[0]!.wasSent = false));
  conversation.updateMessages({ 7: by(kMe, 'ok') }, kMe, false);
  // The waiting message and the record's stand side by side, as two different messages.
  expect(conversation.conversationMessages).toHaveLength(2);
});

// Id 1 is known with time 1, and the new record under it is far more than 3 seconds later, so the
// conversation begins anew and drops ids 1 to 3. That record then confirms the waiting 'ok'.
// 'Hello!' finds id 2 free, so it is added and is the only unread message.
it('takes the messages of a new conversation for new ones, though their ids are those of the one that has ended', () => {
  const conversation = conversationWaitingFor('ok');
  const old = (id: number) => by(kPartner, 'old', { creationTime: id });
  conversation.updateMessages({ 1: old(1), 2: old(2), 3: old(3) }, kMe, false);
  conversation.updateMessages({ 1: by(kMe, 'ok') }, kMe, true);
  conversation.updateMessages({ 2: by(kPartner, 'Hello!') }, kMe, true);
  expect(conversation.messagesArrayFromMap.map(({ text }) => text)).toEqual(['Hello!', 'ok']);
  expect([waiting(conversation), conversation.unreadMsgCount]).toEqual([[], 1]);
});

it('lists what waits first, then what is not deleted, newest first', () => {
  const conversation = conversationWaitingFor();
  const at = (id: number) => by(kPartner, String(id), { creationTime: id });
  conversation.updateMessages({ 5: at(5), 3: at(3) }, kMe, false);
  conversation.updateMessages({ 4: at(4) }, kMe, true);
  // The first update does not count unread messages, so only id 4 adds to the count.
  expect([conversation.lowestMessageID, conversation.highestMessageID, conversation.unreadMsgCount]).toEqual([3, 5, 1]);
  // Sets the limit to 5, the highest id so far. Ids 3 to 5 are hidden from here on, and 6 lies
  // above the limit.
  conversation.updateNewestDeletedID();
  conversation.updateMessages({ 6: at(6) }, kMe, false);
  // Never marked as sent, yet listed: a waiting message is shown from the moment it is added.
  conversation.addLocalMessage(new ConversationMessageModel({ conversationId: '1:2', message: 'new', plid: kMe }));
  expect(conversation.conversationMessages.map(({ text }) => text)).toEqual(['new', '6']);
});
