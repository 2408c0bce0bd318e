import { lazyObservable, Model, raw, serialisable, takeFields } from '@/core/model';
import type { LocaleCode } from '@/core/text/LocaleCode';

type Data = Readonly<Record<string, unknown>>;

/** One of a game's special rules, under its name. */
export type GameRule = Data & {
  readonly MoveCountGameOverRule?: { readonly move_count?: number; readonly game_over_delay?: number };
};

/** What belongs to one game alone: its rules, its language, its power-ups. Features declare here what they read. */
export class GameDataModel extends Model {
  @serialisable() @lazyObservable accessor game_lang: LocaleCode | undefined;
  /** Games of a newer version than the app knows are not shown. */
  @serialisable() @lazyObservable accessor game_version: number | undefined;
  @serialisable(raw()) @lazyObservable accessor rules: readonly GameRule[] | undefined;
  @serialisable(raw()) @lazyObservable accessor extra_rules: readonly GameRule[] | undefined;
  /** The squares of a board of its own, row by row. */
  @serialisable(raw()) @lazyObservable accessor board_layout: readonly (readonly number[])[] | undefined;
  @serialisable(raw()) @lazyObservable accessor bot_config: BotConfig | undefined;

  /** Games against others in real time. */
  @serialisable(raw()) @lazyObservable accessor pending_draft_move: Data | undefined;
  @serialisable(raw()) @lazyObservable accessor intermediate_state: Data | undefined;
  @serialisable(raw()) @lazyObservable accessor word_rivals_timestamp: Data | undefined;

  /** The moves at which each power-up was last used. */
  @serialisable() @lazyObservable accessor last_heat_map_move_index: number | undefined;
  @serialisable() @lazyObservable accessor last_heat_map_plus_move_index: number | undefined;
  @serialisable() @lazyObservable accessor last_vision_move_index: number | undefined;
  @serialisable() @lazyObservable accessor last_vision_plus_move_index: number | undefined;

  @serialisable() @lazyObservable accessor nudge_count: number | undefined;
  /** When the opponent was last nudged, in seconds. */
  @serialisable() @lazyObservable accessor nudged: number | undefined;

  /** The solo series. */
  @serialisable() @lazyObservable accessor used_desperate_buy: boolean | undefined;
  @serialisable() @lazyObservable accessor rejected_desperate_buy: boolean | undefined;
  @serialisable() @lazyObservable accessor goal_index: number | undefined;
  @serialisable() @lazyObservable accessor challenge_id: number | undefined;
  /** The game has begun by itself. */
  @serialisable() @lazyObservable accessor auto_start: boolean | undefined;

  /** What features keep for each player, by their place in the game. */
  @serialisable(raw()) @lazyObservable accessor player_data_0: Data | undefined;
  @serialisable(raw()) @lazyObservable accessor player_data_1: Data | undefined;

  @serialisable() @lazyObservable accessor practice_partner: boolean | undefined;
  @serialisable() @lazyObservable accessor open_practice_partner: boolean | undefined;
  @serialisable() @lazyObservable accessor practice_partner_rematched: boolean | undefined;
  @serialisable() @lazyObservable accessor practice_partner_autostart_content_identifier: string | undefined;
  @serialisable() @lazyObservable accessor max_practice_partner_games: number | undefined;
  @serialisable() @lazyObservable accessor ignore_practice_partner_invite_limit: boolean | undefined;
  @serialisable() @lazyObservable accessor playback_seconds: number | undefined;
  @serialisable() @lazyObservable accessor suppress_gameboard_notification_dialogs: boolean | undefined;

  /** The scripted first game. */
  @serialisable() @lazyObservable accessor is_onboarding: boolean | undefined;
  @serialisable() @lazyObservable accessor immediate_playback: boolean | undefined;

  /** Takes over a server's record. What stands in `passingFields` goes when the record lacks it. */
  update(record: object | null | undefined): void {
    if (!record) return;
    const gone = Object.fromEntries(passingFields.map(name => [name, null]));
    takeFields(this, { ...gone, ...record });
  }

  /** Takes over the given fields and changes nothing else. */
  updatePartially(fields: object): void {
    takeFields(this, fields instanceof GameDataModel ? fields.toJSON() : fields);
  }
}

interface BotConfig extends Data {
  /** The app plays the bot's moves, not the server. */
  readonly client_authoritative?: boolean;
}

const passingFields = [
  'pending_draft_move',
  'intermediate_state',
  'word_rivals_timestamp',
  'last_heat_map_move_index',
  'last_heat_map_plus_move_index',
  'last_vision_move_index',
  'last_vision_plus_move_index',
] as const satisfies readonly (keyof GameDataModel)[];
