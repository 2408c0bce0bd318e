import { DeepLinkAction, type DeepLinkGame, type DeepLinkLegacyFeature } from './deepLinkNames';
import type { DeepLinkScreen } from './DeepLinkScreen';

type Id = number | string;

/** What a link asks for. Links from outside can hold anything under any name: only the numbers are checked. */
export interface DeepLinkParameters {
  readonly qv_action?: DeepLinkAction;
  readonly qv_screen?: DeepLinkScreen;
  readonly qv_game?: DeepLinkGame;
  readonly qv_feature?: DeepLinkLegacyFeature;
  /** A section of the target, and of the games list before any other. */
  readonly qv_section?: string;
  readonly qv_games_list_section?: string;
  /** A tab of the target, and of the store before any other. */
  readonly qv_tab?: string;
  readonly qv_store_tab_index?: string;

  readonly qv_game_id?: number;
  /** The player to open a game against, or to begin one with. */
  readonly qv_opponent_id?: number;
  /** With an opponent: a game that is in play already will do. */
  readonly qv_find_game?: boolean;
  readonly qv_user_id?: number;
  readonly qv_smart_match?: boolean;
  readonly qv_guild_id?: number;

  readonly qv_content_identifier?: Id;
  readonly qv_edit?: unknown;
  readonly qv_tileset_id?: Id;
  readonly qv_coin_product_id?: Id;
  readonly qv_package_id?: Id;
  readonly qv_collection_id?: Id;
  readonly qv_goal?: string;
  readonly qv_grant_id?: Id;
  readonly qv_inbox_message_id?: Id;
  readonly qv_inbox_conversation_message_id?: Id;
  readonly qv_minigame_event_id?: Id;
  readonly qv_solo_challenge_type?: string;
  readonly qv_word?: string;
  readonly qv_context?: string;
  readonly autostart?: boolean;

  /** The target opens over the screen that the player is on. */
  readonly qv_present_modal?: boolean;
  /** Drawers, screens and dialogs stay open. */
  readonly qv_disable_dismiss?: boolean;
  readonly qv_dismiss_gameboard?: boolean;
  readonly qv_stay_on_current_screen?: boolean;
  /** The player's record need not be there yet. They must be signed in all the same. */
  readonly qv_user_authentication_not_required?: boolean;
  readonly qv_wait_for_optimizations?: boolean;

  // For the analytics of the link
  readonly qv_counter?: string;
  readonly qv_kingdom?: string;
  readonly qv_phylum?: string;
  readonly qv_class?: string;
  readonly qv_family?: string;
  readonly qv_genus?: string;
  readonly qv_value?: number | string;
  readonly qv_milestone?: string;

  /** The link itself, where there was one. */
  readonly link?: string;
}

/** As links and the native part have a parameter. */
export const textOfParameter = (value: unknown): string =>
  typeof value === 'object' ? JSON.stringify(value) : String(value);

/** Does nothing until a caller lays parameters of its own over it. */
export const defaultDeepLinkParameters = (): DeepLinkParameters => ({ qv_action: DeepLinkAction.Undefined });
