/*
 * Builds a debug menu section whose cells act straight on the daily puzzle's two stores. The
 * section is put together once by createSection, while each press looks its store up afresh. The
 * screen store's cells open the puzzle or reset what the player has been shown, and the domain
 * store's cells change debug mode or drop the current game. The last cell opens another menu page
 * that prints the game as JSON.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DebugMenuCell } from '@/debug/menu/DebugMenuCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { prettyJson } from '@/debug/tools/prettyJson';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/**
 * A function and not a constant, so that the container is asked on each use and not while the
 * module loads.
 */
const store = () => DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
const uiStore = () => DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);

/** The game as the server tells it, and what the player types. Nowhere else does the word show. */
function describeGame(): string {
  const { currentGame } = store();
  if (!currentGame) return 'No game';
  const { board, currentGuess, ends_at, moves, power_ups, rewards_config, state, streak } = currentGame;
  // Each move is cut down to its record, so the output holds the moves' data and not the models
  // around them.
  const records = moves.map(({ record }) => record);
  return prettyJson({
    board: board?.toRecord(),
    currentGuess,
    ends_at,
    moves: records,
    power_ups,
    rewards_config,
    state,
    streak,
  });
}

/** Plays the daily puzzle also without a server, and forgets what the player has been shown of it. */
export class DebugMenuSectionGuildsDailyPuzzle {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Guilds Daily Puzzle');
    const add = (title: string, onPress: () => unknown) => section.addCellModel({ title, onPress });
    add('Open Daily Puzzle', () => uiStore().navigateToPuzzle());
    add('Reset Daily Puzzle Main FTUE', () => uiStore().debugResetIntroMainFTUE());
    add('Reset Daily Puzzle One Click Join', () => uiStore().debugResetOneClickJoinDialog());
    add('Reset Invalid Word State Tooltip Seen', () => uiStore().debugResetInvalidWordStateTooltipSeen());
    add('Reset Foresight FTUE Seen', () => uiStore().debugResetForesightFTUE());
    // This is a component because its label contains the flag, which has to be read when the cell
    // is drawn and not when the section is built.
    const debugMode = () => (
      <DebugMenuCell title={`Toggle Debug Mode: ${store().isDebugMode}`} onPress={() => store().toggleDebugMode()} />
    );
    // The label drawn above changes with the flag, so the function itself also carries a fixed
    // title.
    section.addCell(Object.assign(debugMode, { title: 'Toggle Debug Mode' }));
    add('Delete Current Game Data', () => store().deleteCurrentGameData());
    add('Reset Daily Puzzle badge count', () => uiStore().debugResetActivityBadge());
    add('Reset Intro Dialog timer for new user', () => uiStore().debugResetEnableIntroDialogTime());
    add('Reset Intro dialog flag for new user', () => uiStore().debugResetCanShowIntroDialog());
    add('Reset share to club hub button', () => uiStore().debugResetShareResult());
    // The page gets a function that draws the cell, so describeGame runs when the page renders and
    // shows the game as it is then.
    add('View Current Game Data', () =>
      DependencyContainer.get(ServiceTypes.Navigation).navigate({
        routeName: NavigationRouteName.DebugMenuData,
        params: { data: [() => <DebugMenuCell body={describeGame()} />] },
      }),
    );
    return section;
  }
}
