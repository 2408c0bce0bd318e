/*
 * Fills the debug menu's section for minigame events: a status table, buttons that open dialogs or
 * previews, and cells for the games played last. The table is an observer and follows the stores
 * while it is open. The buttons look up their event when pressed, whereas the list of games is
 * taken once, when the section is created.
 */
import { observer } from 'mobx-react-lite';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { loc } from '@/core/text/loc';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { AfterTurnNavigationSource } from '@/features/after-turn';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { MinigameEventType } from '../models/minigameNames';
import { showIntro } from '../tours/entry/entryTours';
import { showDooberDialog, showEventDialog } from './debugDialogs';
import { addGameCells } from './gameCells';
import { previewRewards } from './previewRewards';
import { previewWin } from './previewWin';

/** More would make the menu slow. */
const kMostGames = 20;
/**
 * The games count down from here, and the status takes one more.
 */
const kFirstPriority = 1000;

/** Drives minigame events, and says why they show or do not. */
export class DebugMenuSectionMinigameEvents {
  /**
   * Has to be called on the class, since `this.addActions` is looked up there.
   */
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Minigame Events');
    // A function can carry properties, so the component brings its own title and priority. 1001 is
    // higher than what the games get, which begin at 1000.
    section.addCell(Object.assign(() => <Status stores={stores} />, { title: 'Status', priority: kFirstPriority + 1 }));
    this.addActions(section, stores);
    let priority = kFirstPriority;
    // Latest move first. `toSorted` makes a new array and leaves the one from the store in its
    // order.
    const games = stores.gameStore
      .getActiveGames()
      .toSorted((a, b) => b.lastGameActionDate.getTime() - a.lastGameActionDate.getTime());
    // All games draw on one counter: the first call gets 1000, the next 999, and so on, so no two
    // cells share a number from it. Of 25 active games, the five that have rested longest are left
    // out.
    for (const game of games.slice(0, kMostGames)) addGameCells(section, stores, game, () => priority--);
    return section;
  }

  private static addActions(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    const { dialogUIStore, minigameEventsUIStore } = stores;
    // Wraps an action so that it gets the event that the HUD button stands for at the time of the
    // press. Without such an event the press does nothing.
    const withEvent =
      (act: (event: NonNullable<typeof minigameEventsUIStore.hudButtonMinigameEvent>) => unknown) => () => {
        const event = minigameEventsUIStore.hudButtonMinigameEvent;
        if (event) act(event);
      };
    section.addCellModel({ title: 'Events and Flags', onPress: showEventDialog });
    section.addCellModel({ title: 'Points on Tiles', onPress: showDooberDialog });
    section.addCellModel({ title: 'Preview: Points Fly', onPress: () => previewRewards(stores) });
    section.addCellModel({
      title: 'Preview: Slides',
      onPress: withEvent(minigameEvent => showIntro({ isForcedFTUE: false, minigameEvent })),
    });
    section.addCellModel({ title: 'Preview: Stage Won', onPress: withEvent(previewWin) });
    section.addCellModel({
      title: 'Toggle Debug Notifications',
      // Switches first and reads afterwards, so the dialog tells the new state: "true" if it was
      // off before.
      onPress: () => {
        minigameEventsUIStore.notices.toggleDebugNotifications();
        const message = String(minigameEventsUIStore.notices.debugNotifications);
        dialogUIStore.show(() => (
          <StandardDialog title="Debug Notifications" message={message} buttonText={loc('dialog_ok')} />
        ));
      },
    });
  }
}

/**
 * Puts the reason behind the value, in the form "false: reason".
 */
const explained = ({ explanation, value }: ExplainedValue<unknown>): string => `${String(value)}: ${explanation}`;

/** Read anew whenever it is drawn. */
const Status = observer(function Status({ stores }: { stores: DebugMenuStores }) {
  const { minigameEventsStore: events, minigameEventsUIStore: screens } = stores;
  // Undefined when there are no events, which is why the rows on the first event have a text to
  // fall back on.
  const [first] = events.minigameEvents;
  const { endingNotifScheduledDate, pnsEnabled, reengagementCooldownHours } = screens.notices;
  const { MemoryMatch, WordHunt } = MinigameEventType;
  // `??` replaces just a missing event; an id of 0 would still be shown as 0.
  const idOf = (event: { readonly challengeId: number } | undefined) => event?.challengeId ?? 'None';
  // Asks as the ordinary game board does, so the row reads "None" while the offer rests, even
  // though the event's own board would still make it.
  const fillOf = (kind: MinigameEventType) =>
    idOf(screens.getAtuxBuythroughMinigameEvent(kind, AfterTurnNavigationSource.Gameboard));
  const rows: readonly (readonly [label: string, value: unknown])[] = [
    ['Show HUD Button', explained(screens.shouldShowHudButton)],
    ['Received Free Doober Grant', screens.hasBeenGrantedEventPointsFTUE],
    ['GB Tooltip State', screens.gameboardEarnEventPointTooltipFTUEState],
    ['Earned Doobers', screens.hasEarnedEventPointsFTUE],
    ['Seen Collections FTUE', screens.hasSeenCollectionsFTUETooltip],
    ['Seen Classic FTUE', screens.hasSeenPlayClassicFTUEForMemoryMatch],
    ['Buythrough Enabled (1st event)', first ? events.isBuythroughEnabled(first) : 'No Event'],
    ['Word Hunt Buythrough Enabled', events.isBoardBuythroughEnabled(WordHunt)],
    ['Memory Match Buythrough Enabled', events.isBoardBuythroughEnabled(MemoryMatch)],
    ['Buythrough Cost (1st event)', first ? events.getDooberBuythroughCost(first) : 'No event'],
    ['ATUX Enabled', explained(screens.isAtuxEnabledExplained)],
    ['Playable ATUX (Word Flip)', idOf(screens.getAtuxPlayableMinigameEvent(WordHunt))],
    ['Playable ATUX (Memory Match)', idOf(screens.getAtuxPlayableMinigameEvent(MemoryMatch))],
    ['Buythrough ATUX (Word Flip)', fillOf(WordHunt)],
    ['Buythrough ATUX (Memory Match)', fillOf(MemoryMatch)],
    ['Show Gameslist Cell', screens.shouldShowGameListSection],
    ['Landing Page SC FTUE', screens.hasSeenPlaySoloChallengeFTUEState],
    ['Feature Carousel Cell', screens.shouldShowFeatureCarouselCell],
    ['PNs Enabled', pnsEnabled],
    ['Ending Notif Date', endingNotifScheduledDate?.toUTCString() ?? 'Unset'],
    ['Re-Engagement Hours', JSON.stringify(reengagementCooldownHours)],
  ];
  // A Map holds one value per label, so of two rows with the same label just the later value would
  // show. New rows need labels of their own.
  return <DebugMenuHorizontalMapCell title="Status" data={new Map(rows)} />;
});
