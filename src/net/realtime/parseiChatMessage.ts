import type { LoggingService } from '@/core/logging/LoggingService';
import { splitAtBlank } from './messageFields';

const kTag = 'WhirraService extractIChatMessageParts';

/** The server's answer to a message for a player who is offline. */
const kNotOnline = '[User is not online right now.]';

/** A message from another player. */
interface IChatMessage {
  /** As it came: an account id. */
  readonly sender: string;
  readonly text: string;
  /** What the text says, in JSON. */
  readonly msg: unknown;
}

/** Reads `private 9102 %7B…%7D`: who may read it, the sender and the message. What makes no sense is logged. */
export function parseiChatMessage(args: string, loggingService: LoggingService): IChatMessage | undefined {
  const parts = extractIChatMessageParts(args, loggingService);
  if (!parts) return undefined;
  if (parts.text === kNotOnline) {
    loggingService.info('WhirraService User is not online right now.');
    return undefined;
  }
  try {
    return { ...parts, msg: JSON.parse(parts.text) as unknown };
  } catch {
    // The error itself would quote the message.
    loggingService.error('WhirraService parseiChatMessage', 'malformed JSON');
    return undefined;
  }
}

function extractIChatMessageParts(args: string, loggingService: LoggingService) {
  const [accessType, rest] = splitAtBlank(args);
  const [sender, encoded] = splitAtBlank(rest);
  const missing = [
    [args.includes(' '), 'space', 'no first space'],
    [accessType, 'accessType', 'no access type'],
    [rest.includes(' '), 'space', 'no second space'],
    [sender, 'uid', 'uid'],
    [encoded, 'msg', 'no msg'],
  ].find(([isThere]) => !isThere);
  if (missing) {
    loggingService.error(`${kTag} ${missing[1]}`, missing[2]);
    return undefined;
  }
  try {
    return { sender, text: decodeURIComponent(encoded) };
  } catch (error) {
    loggingService.warn(kTag, error);
    return undefined;
  }
}
