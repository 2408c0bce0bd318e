/*
 * Measures merging a page of new messages into a long conversation, against parsing the page's
 * text alone. Pages are serialised beforehand, and the two ways share `next`, the first id of the
 * page whose turn it is. The baseline must be asked first, because ours moves `next` on.
 */
import { ConversationModel } from '@/features/chat/models/ConversationModel';
import { MessageType } from '@/features/chat/models/MessageType';
import { medians, type Bench } from './Bench';

const kHeld = 2000;
const kPage = 50;

/** Messages as the server sends them, by id. */
const page = (first: number, count: number) =>
  Object.fromEntries(
    Array.from({ length: count }, (_, index) => {
      const id = first + index;
      const text = `One day I will frame this rack (${id})`;
      const meta = { type: MessageType.plaintext, QVGameID: '5001' };
      return [id, { plid: 9101 + (id % 2), text, originalText: text, creationTime: 1_790_000_000 + id, meta }];
    }),
  );

const timeOf = (work: () => unknown): number => {
  const begun = performance.now();
  work();
  return performance.now() - begun;
};

/** One page after another, by their first message. */
const texts = new Map(
  Array.from({ length: 150 }, (_, index) => {
    const first = kHeld + 1 + index * kPage;
    return [first, JSON.stringify(page(first, kPage))];
  }),
);

export default {
  name: `Merging ${kPage} messages into ${kHeld.toLocaleString('en')}`,
  baseline: 'JSON.parse of the same text',
  aim: 3,
  run() {
    const conversation = new ConversationModel();
    conversation.updateMessages(page(1, kHeld), 9101, false);
    let next = kHeld + 1;
    return medians(100, {
      baseline: async () => timeOf(() => JSON.parse(texts.get(next)!)),
      ours: async () => {
        const time = timeOf(() => conversation.updateMessages(JSON.parse(texts.get(next)!), 9101, true));
        next += kPage;
        // Dropping the oldest page keeps 2000 messages held: after the first merge `next` is 2051,
        // and ids 51 to 2050 remain. The time is taken before this, so it does not count.
        conversation.forgetMessagesBelow(next - kHeld);
        return time;
      },
    });
  },
} satisfies Bench;
