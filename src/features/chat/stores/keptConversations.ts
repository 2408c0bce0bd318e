import type { ObservableMap } from 'mobx';
import { custom, type Schema } from '@/core/model';
import type { RecordCopies } from '@/core/model/serialisable';
import { ConversationMessageModel } from '../models/ConversationMessageModel';
import { ConversationModel } from '../models/ConversationModel';

/** The newest of each conversation, as many as the server sends at once. */
const kMostMessages = 50;
/** In characters, of all that the server has too. The store is written anew at each change. */
const kRoom = 60_000;

interface KeptConversation {
  readonly messages: readonly object[];
  readonly unsentMessages: readonly object[];
}

type Conversations = ObservableMap<string, ConversationModel>;

const latestFirst = (a: ConversationModel, b: ConversationModel): number =>
  (b.mostRecentActionTime ?? 0) - (a.mostRecentActionTime ?? 0);

function write(conversations: Conversations): readonly object[] {
  let room = kRoom;
  return [...conversations.values()].toSorted(latestFirst).map(conversation => {
    const messages: object[] = [];
    for (const message of conversation.messagesArrayFromMap.slice(0, kMostMessages)) {
      const json = message.toJSON();
      room -= JSON.stringify(json).length;
      // What is left out lies below what is kept, so that nothing is missing in between.
      if (room < 0) break;
      messages.push(json);
    }
    const unsentMessages = conversation.unsentMessages.map(message => message.toJSON());
    return { ...conversation.toJSON(), messages, unsentMessages };
  });
}

/** What the server has confirmed comes again. */
export const copiedConversations: RecordCopies = {
  id: 'convId',
  onlyHere: conversation => (isEmpty(conversation.messages) ? conversation : { ...conversation, messages: [] }),
};

const isEmpty = (messages: unknown): boolean => !Array.isArray(messages) || messages.length === 0;

function read(json: KeptConversation): readonly [string, ConversationModel] {
  const conversation = ConversationModel.fromJson(json);
  conversation.restoreMessages(
    ConversationMessageModel.listFromJson(json.messages),
    ConversationMessageModel.listFromJson(json.unsentMessages),
  );
  return [conversation.convId, conversation];
}

/** How conversations are kept on the device: all that is still to be sent, and of the rest the newest. */
export const keptConversations = (): Schema =>
  custom(write, (json, _context, current) =>
    (current as Conversations).replace(new Map((json as readonly KeptConversation[]).map(read))),
  );
