import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { SourceType } from '@/features/players';

interface PlayerFacingUIVariables {
  /** The kinds of suggestions that lead the row, by position. Servers may name some that the app does not know. */
  readonly first_3_cells: readonly string[];
  /** Says of players who are here how many points their moves bring. */
  readonly show_avg_move_score: boolean;
  /** Whether the row also offers a connection to the social network, and a match that the app picks. */
  readonly fb_connect_enabled: boolean;
  readonly pick_my_match_enabled: boolean;
}

const playerFacingUI: PlayerFacingUIVariables = {
  first_3_cells: [SourceType.Rival, SourceType.PlayingNow, SourceType.GreatMatch],
  show_avg_move_score: true,
  fb_connect_enabled: true,
  pick_my_match_enabled: true,
};

/** The experiments that discover reads. */
export const experimentDefaults = { [ColdLaunchOptimizations.PlayerFacingUI]: playerFacingUI };

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
