import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInSeconds } from '@/core/time/TimeConstants';
import { AfterTurnCellType } from './models/AfterTurnCellType';
import { PvpSortingMethod } from './models/AfterTurnConfigModel';

const { Invite, Motd, Nudge, PickMyMatch, PlaySomeoneNew, PushNotification, Rematch, YourMove } = AfterTurnCellType;

const first = [YourMove, Rematch, Nudge, Motd, PlaySomeoneNew, PickMyMatch];
/** Games come before what else there is to do. */
const last: readonly AfterTurnCellType[] = [PushNotification, Invite];
const others = Object.values(AfterTurnCellType).filter(type => !last.includes(type));
const order: readonly AfterTurnCellType[] = [...new Set([...first, ...others, ...last])];

/** The experiments that the suggestions after a move read. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.AfterTurnUX]: {
    /** The kinds that come first when there is not room for all. */
    cell_priority: order,
    /** From left to right. */
    global_card_order: order,
    /** The most cards of each group. */
    pvp_section_length: 3,
    create_game_section_length: 2,
    pve_section_length: 2,
    action_section_length: 2,
    minigame_section_length: 1,
    pvp_sorting_method: PvpSortingMethod.OldestFirst as PvpSortingMethod,
    /** Nothing is suggested as long as a game waits for the player. */
    only_show_on_no_turn: false,
    /** How often a game can be passed over before it is left out for a while; 0 never leaves one out. */
    ignore_threshold: 3,
    deprioritization_cooldown_seconds: kDayInSeconds,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
