import type { Settings } from './ServerSettings';

/** What is configured for all languages. Features read members of their own. */
export interface ChallengeConfig extends Settings {
  readonly is_chained?: boolean;
  /** The tiles that the challenge gives. */
  readonly feature_earned_tile?: { readonly tileset_id?: string };
}

/** What is configured in one language. */
export interface ChallengeTexts extends Settings {
  readonly feature_earned_tileset_message?: string;
  readonly weekly_challenge_widget_v2?: { readonly weekly_challenge_widget_header_text?: string };
  readonly weekly_challenge_dialog_v2?: { readonly weekly_challenge_dialog_secondary_progress?: string };
}
