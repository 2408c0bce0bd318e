import type { Player } from './players';
import { memory } from './service';

type Fields = Readonly<Record<string, unknown>>;

/** What players have set themselves, by player. */
const settings = memory(() => new Map<number, Fields>());

export const settingsOf = ({ id }: Pick<Player, 'id'>): Fields => settings.now.get(id) ?? {};

export const changeSettings = (player: Player, fields: Fields): void =>
  void settings.now.set(player.id, { ...settingsOf(player), ...fields });
