import { expectSuccess, type GuildAnswer, GuildRefusal, isUnsure } from '../models/guildAnswers';
import type { GuildModel } from '../models/GuildModel';
import { GuildResponseStatusCode } from '../models/guildNames';
import type { GuildsStore } from './GuildsStore';

type Answer<Data> = Promise<GuildAnswer<Data> | undefined>;

/** Stands in for an answer that got lost, where all went well. */
export const kDone = { status: GuildResponseStatusCode.Success } as const;

/** Where the answer to a change gets lost, `findOut` answers instead: what has come of it, or nothing where that is not there. */
export async function askForChange<Data>(ask: () => Answer<Data>, findOut: () => Answer<Data>): Answer<Data> {
  const answer = await ask().catch((error: unknown) => ({ error, httpStatus: 500 }));
  if (!answer || !isUnsure(answer)) return answer;
  const found = await findOut().catch(() => undefined);
  if (found) return found;
  throw 'error' in answer ? answer.error : new GuildRefusal(answer);
}

/** Changes the player's club. Where the answer gets lost, the club is loaded again, and `isDone` looks at it. */
export async function changeGuild<Data>(
  store: GuildsStore,
  guild: GuildModel,
  ask: () => Answer<Data>,
  isDone: () => boolean,
): Answer<Data> {
  const findOut = async () => ((await store.fetchGuildFull(guild.guildId)) && isDone() ? kDone : undefined);
  return expectSuccess(await askForChange(ask, findOut));
}
