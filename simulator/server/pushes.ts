import type { Player } from './players';
import { localised } from './localised';
import { memory, note } from './service';
import { askedLanguage } from './spoken';

/** Where each player's devices can be reached, by the player's id. */
const addresses = memory(() => new Map<number, ReadonlySet<string>>());

/** By the player's id, the language of their latest device. */
const languages = memory(() => new Map<number, string>());

/** A device belongs to the player who signed in on it last. */
export function registerDevice({ id }: Pick<Player, 'id'>, address: string): void {
  for (const [other, known] of addresses.now)
    addresses.now.set(other, new Set([...known].filter(each => each !== address)));
  addresses.now.set(id, new Set([...(addresses.now.get(id) ?? []), address]));
  languages.now.set(id, askedLanguage());
}

type Message = {
  readonly title: string;
  /** In all languages, as `localised` takes it. */
  readonly message: string;
  /** What a touch on it opens: the words of a link, as `qv_action=game&qv_game_id=5001`, or a whole short one. */
  readonly link: string;
  /** One more thing waits for the player: the number on the app's icon rises. */
  readonly isNews: boolean;
  /** For the app itself. */
  readonly data?: PushedMove | undefined;
};

/** What stands in the console of a notification on its way. The panel brings it to the device. */
export type Push = Message & { readonly to: readonly string[] };

/** In the short names that pushes have: the game, the points and the word. */
export type PushedMove = { readonly game_id: number; readonly mp: number; readonly wp?: string | undefined };

export function push(player: Player, { message: texts, ...rest }: Message): void {
  const to = [...(addresses.now.get(player.id) ?? [])];
  const message = localised(texts)[languages.now.get(player.id) ?? 'en']!;
  note('push', `To ${player.name}: ${rest.title}`, { ...rest, message, to } satisfies Push);
}
