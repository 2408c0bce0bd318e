/*
 * Builds the inbox section of the debug menu: details of the current state, actions on stored
 * messages, and buttons that push samples. `createSection` makes one section and hands it to four
 * methods, each of which adds its cells. A cell's priority sets its place, not the order in which
 * it was added. Some values are read while the section is built, others when a cell is drawn or
 * pressed. Features are looked up with `find` where they may be absent, and their cells are then
 * left out or report it.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { kSamplePrefix } from '../stores/InboxStore';

/** Higher ones come first. */
const InboxDebugCellPriority = {
  Bottom: 2,
  PushDialogRelatedMessage: 3,
  Systems: 4,
  Middle: 5,
  Top: 6,
  Details: 7,
} as const;

/**
 * Ids of promotions begin with this, and `shortId` puts it in front of the letters that it keeps.
 */
const kPromotions = 'CommsChannel';

/**
 * Looked up at each call, so that loading the module does not yet need a filled container.
 */
const inboxStore = () => DependencyContainer.get(DomainStoreTypes.Inbox);
const screenStore = () => DependencyContainer.get(ScreenStoreTypes.Inbox);

/** The id of a promotion is long: some of its letters tell it from others. */
const shortId = (id: string) => (id.startsWith(kPromotions) ? `${kPromotions}...${id.slice(-6, -1)}` : id);

/** What the inbox holds, why something does not show, and messages at hand. */
export class DebugMenuSectionInbox {
  /**
   * The helpers are reached through `this`, so call it on the class and don't pass it on as a bare
   * function.
   */
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inbox');
    this.addBaseDetailsSection(section);
    this.addActionsSection(section);
    this.addDebugMessagesSection(section);
    this.addPushDialogRelatedMessagesSection(section);
    return section;
  }

  private static addBaseDetailsSection(section: DebugMenuItemModel): void {
    // Read once, when the section is built: the JSON below does not follow later changes, unlike
    // the two map cells.
    const { enabled, personalChannelId, systemChannelId, systemPlids } = inboxStore();
    const details = {
      'Inbox is enabled': enabled,
      'PGL is enabled (to view new HUD)': DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.isEnabled ?? false,
      'SP is enabled': DependencyContainer.find(DomainStoreTypes.SeasonPass)?.isEnabled ?? false,
      personalChannelId,
      systemChannelId,
      systemPlids: [...systemPlids],
    };
    const body = JSON.stringify(details, null, 2);
    section.addCellModel({ title: 'Inbox Details', body, priority: InboxDebugCellPriority.Details });
    // Handed over as a function, so the list is read when the cell is drawn.
    addMapCell(section, 'Messages and Statuses', () => screenStore().debugMessageList());
    addMapCell(section, 'Viewed Messages and Featured / Expiry Dates', () => {
      const { cellsSeen } = screenStore();
      // The stored value is a time in milliseconds, shown in the device's local format. An id such
      // as "CommsChannel|abcdefg" becomes "CommsChannel...bcdef", without its last letter.
      return new Map([...cellsSeen].map(([id, expiry]) => [shortId(id), new Date(expiry).toLocaleString()]));
    });
  }

  private static addActionsSection(section: DebugMenuItemModel): void {
    const { Middle, Top } = InboxDebugCellPriority;
    const store = screenStore();
    // These go to the cells without their store, so they must work when called as bare functions.
    // The same holds for the two taken from `store` below.
    const { debugDeleteMessages, debugPurgeCreatedMessages } = inboxStore();
    const cells = [
      this.createPrioritizedCell(debugDeleteMessages, 'Delete messages from Messages tab', Top),
      this.createPrioritizedCell(store.debugUnhideAllMessages, 'Unhide force-hidden messages', Top),
      this.createPrioritizedCell(
        debugPurgeCreatedMessages,
        'Delete local Inbox messages from ConversationStore and Messages tab',
        Middle,
      ),
      this.createPrioritizedCell(store.debugMarkAllMessagesUnseen, 'Mark all messages as unseen', Middle),
    ];
    for (const cell of cells) section.addCellModel(cell);
  }

  private static addDebugMessagesSection(section: DebugMenuItemModel): void {
    // Returns the handler instead of pushing at once. The id is fixed for each button, so a second
    // press writes the same message again.
    const push = (id: string, minutes: number) => () => {
      // Read at the press, so the message begins then, by the server's clock. With 2 minutes it
      // ends 120,000 milliseconds later.
      const startTimestamp = TimeUtils.serverTime;
      inboxStore().pushToInbox({
        id,
        title: { en: 'A sample' },
        message: { en: `It stands for ${minutes} minutes, and leads to the store.` },
        ctaDeeplink: '?qv_action=navigate&qv_screen=store',
        showExpiry: true,
        startTimestamp,
        endTimestamp: startTimestamp + minutes * kMinuteInMillis,
      });
    };
    section.addCellModel(
      this.createPrioritizedSystemCell(push(`${kSamplePrefix}Short`, 2), 'Push a message for two minutes'),
    );
    // 3000 minutes are 50 hours, a little over two days.
    section.addCellModel(
      this.createPrioritizedSystemCell(push(`${kSamplePrefix}Long`, 3000), 'Push a message for two days'),
    );
  }

  /** Cells of features that are not there stay away. */
  private static addPushDialogRelatedMessagesSection(section: DebugMenuItemModel): void {
    // `find` gives nothing for a feature that is not there. Its entry in `cells` is then undefined
    // and is skipped by the loop.
    const ladders = DependencyContainer.find(ScreenStoreTypes.SoloChallenge);
    const flashLadders = DependencyContainer.find(ScreenStoreTypes.FlashSoloChallenge);
    const quickPlay = DependencyContainer.find(DomainStoreTypes.QuickPlayEvents);
    const season = DependencyContainer.find(DomainStoreTypes.SeasonPass);
    // Here the popup store is expected to be there, and only the configuration of this one popup
    // may be missing.
    const streaks = DependencyContainer.get(ScreenStoreTypes.ScheduledPopup)
      .getConfigs()
      .get(ScheduledPopup.StreaksFTUE);
    // Each entry pairs a handler with the middle of its title. `as const` keeps it a tuple, so
    // that `cell[0]` stays a function and `cell[1]` a string. The Casual Game Event has no
    // condition, because `pushWheelMessage` checks for itself when pressed.
    const cells = [
      ladders && ([() => ladders.sendNewLadderInboxMessage(), 'a SoloChallenge new ladder'] as const),
      flashLadders && ([() => flashLadders.sendNewLadderInboxMessage(), 'a Flash SoloChallenge new ladder'] as const),
      [pushWheelMessage, 'a Casual Game Event'] as const,
      quickPlay && ([() => quickPlay.sendQuickPlayEventsFTUEInboxMessage(), 'a Quick Play Event FTUE'] as const),
      streaks && ([() => streaks.show(), 'a Streaks FTUE'] as const),
      season && ([() => season.sendSeasonPassInboxMessage('start'), 'a Season Pass start'] as const),
      season && ([() => season.sendSeasonPassInboxMessage('ending'), 'a Season Pass ending'] as const),
    ];
    for (const cell of cells) {
      // The second part lands in the middle, as in "Push a Streaks FTUE message to inbox".
      if (cell) section.addCellModel(this.createPrioritizedEventsCell(cell[0], `Push ${cell[1]} message to inbox`));
    }
  }

  /**
   * Without a priority, a cell stands with those of the features, at 3 and thus below the system
   * messages at 4.
   */
  private static createPrioritizedCell(
    onPress: () => unknown,
    title: string,
    priority: number = InboxDebugCellPriority.PushDialogRelatedMessage,
  ) {
    return { onPress, priority, title };
  }

  /**
   * In a static field `this` is the class itself, so the arrow function can reach the method
   * above.
   */
  private static createPrioritizedEventsCell = (onPress: () => unknown, title: string) =>
    this.createPrioritizedCell(onPress, title);

  private static createPrioritizedSystemCell = (onPress: () => unknown, title: string) =>
    this.createPrioritizedCell(onPress, title, InboxDebugCellPriority.Systems);
}

/**
 * `addCell` gets a component, so title and priority are attached to the function itself. `read`
 * runs at each drawing and gives the current data.
 */
function addMapCell(section: DebugMenuItemModel, title: string, read: () => ReadonlyMap<string, unknown>): void {
  const priority = InboxDebugCellPriority.Details;
  section.addCell(Object.assign(() => <DebugMenuHorizontalMapCell title={title} data={read()} />, { title, priority }));
}

function pushWheelMessage(): void {
  const store = DependencyContainer.find(DomainStoreTypes.CasualGameEvent);
  // `event` is undefined both when the store is absent and when it has no current challenges, so
  // one test covers the two cases.
  const [event] = store?.currentChallenges ?? [];
  if (event) return store?.sendCasualGameEventInboxMessage(event);
  // Reached only without an event: the press then says why no message comes.
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title="Will Not Push Casual Game Event Message"
      message="No current Casual Game Event challenges."
      buttonText={loc('dialog_ok')}
    />
  ));
}
