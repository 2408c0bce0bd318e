/*
 * Drops messages into players' inboxes from the panel; it answers no routes. The switches share a
 * small state: which player is the reader, and how many messages were sent so far, a number that
 * gives each message its own id. Personal messages go to the reader's inbox, and the one for
 * everybody goes to a common inbox. Either conversation is begun when its first message is sent.
 */
import { addMessage, begin, conversations } from '../chats/conversations';
import { drafts, kMakers, textOf } from '../inbox/inboxMessages';
import { inboxOf, kInboxOfAll } from '../inbox/inboxes';
import { playerCalled, players } from '../players';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { action, choice, memory, now, service } from '../service';

const readers = ['Maya', 'Greta', 'Leo'];
/**
 * Both kinds of messages raise the same counter, so after sent_1 the next one for everybody is
 * all_2.
 */
const chosen = memory(() => ({ reader: 'Maya', sent: 0 }));

/**
 * Takes a function instead of a finished text, because the id is made here and has to be part of
 * the text. The unreadable message simply ignores it.
 */
function send(text: (id: string) => string, writer = kMakers): void {
  const { plid } = playerCalled(chosen.now.reader)!;
  const id = inboxOf(plid);
  chosen.now.sent += 1;
  addMessage(conversations.now.get(id) ?? begin(id, [plid]), writer, text(`sent_${chosen.now.sent}`), {
    type: 'inbox',
  });
}

/**
 * An age of 0 overrides the draft's own age, so the message begins at the moment of the click.
 */
const draftSwitch = (name: keyof typeof drafts) =>
  action(() => send(id => textOf(id, { ...drafts[name], age: 0 }, now())));

export default service({
  title: 'Inbox',
  routes: {},
  switches: {
    Whose: choice(
      readers,
      () => chosen.now.reader,
      name => void (chosen.now.reader = name),
    ),
    'A present': draftSwitch('present'),
    'A present that is used up': draftSwitch('usedUp'),
    'A link': draftSwitch('fire'),
    'A sale': draftSwitch('finders'),
    'A tile style': draftSwitch('waves'),
    'For a newer app': draftSwitch('tomorrow'),
    'Ends in a minute': action(() => send(id => textOf(id, { ...drafts.fire, age: 0, left: kMinuteInMillis }, now()))),
    'Begins in a minute': action(() =>
      send(id => textOf(id, { ...drafts.fire, age: -kMinuteInMillis, left: kDayInMillis }, now())),
    ),
    'Cannot be read': action(() => send(() => '{"id": "broken", "startTimestamp": "soon"')),
    'From a stranger': action(() => send(id => textOf(id, drafts.present, now()), 9102)),
    'To everybody': action(() => {
      chosen.now.sent += 1;
      const all = players.now.map(({ plid }) => plid);
      // The list of players is used only when the conversation is begun; later messages reuse the
      // conversation as it is.
      const conversation = conversations.now.get(kInboxOfAll) ?? begin(kInboxOfAll, all);
      addMessage(conversation, kMakers, textOf(`all_${chosen.now.sent}`, { ...drafts.waves, age: 0 }, now()), {});
    }),
  },
});
