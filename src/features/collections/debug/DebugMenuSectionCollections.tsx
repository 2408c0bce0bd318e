/*
 * Builds the debug menu's cells for collections: a report on why they do or do not show, a list of
 * actions, and a separate section that pushes inbox messages. The report is put together from the
 * stores when the section is created, whereas the actions look up their collection when pressed.
 * Samples loaded from this menu therefore count for the buttons at once. An action that cannot run
 * says so in a small dialog.
 */
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { CoinProductType } from '@/features/economy';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionsInboxMessageType } from '../stores/collectionsMessage';
import { CollectionExcessTokensDialogTrigger } from '../taxonomy/words';
import * as samples from './sampleCollections';

/**
 * Goes by truthiness, since an experiment's variable may be of a type not known here: undefined, 0
 * and false read as DISABLED.
 */
const word = (isOn: unknown): string => (isOn ? 'ENABLED' : 'DISABLED');

/**
 * One row of type "collections" in whichever category is enough.
 */
const hasInventoryRow = ({ inventoryUIStore }: DebugMenuStores): boolean =>
  inventoryUIStore.categories.some(({ rows }) => rows.some(({ type }) => type === 'collections'));

/**
 * The first reason that applies wins. Disabled comes before everything else, then the count and
 * the inventory row are looked at together: enabled with 2 collections and a row gives "2
 * collection(s) now surfacing in Inventory", the same without a row names the missing entry in
 * category_order, and a count of 0 ends at the last message.
 */
function stateMessage(stores: DebugMenuStores): string {
  const { enabled, numberOfAvailableCollections: count } = stores.collectionsStore;
  if (!enabled)
    return '  If below requirements are ENABLED and no invalid collections, feature may be hardcoded off; check in CollectionsStore.collectionsEnabled()\n';
  if (count > 0 && hasInventoryRow(stores)) return `  ${count} collection(s) now surfacing in Inventory\n`;
  // Without a collection the inventory has no row for them either.
  if (count > 0)
    return '\n Enabled, but no "collections" in category_order of lrm3_inventory variant; will not surface in inventory.';
  return '  Enabled, but no collection data; will not surface in inventory. Fetch data from Hubix or populate mock data below.\n';
}

const refuse = ({ dialogUIStore }: DebugMenuStores, message: string, title = 'Oops!') =>
  dialogUIStore.show(() => <StandardDialog title={title} message={message} buttonText="OK" />);

/** Why collections show or do not, samples of them, and each of their dialogs. */
export class DebugMenuSectionCollections {
  /**
   * The helpers are reached through "this", so createSection has to be called on the class and not
   * passed around as a bare function.
   */
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Cosmetic Collections');
    this.addCollectionsStateDescription(section, stores);
    this.addCollectionsOptions(section, stores);
    return section;
  }

  static addCollectionsStateDescription(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    const { enabled, validationResults } = stores.collectionsStore;
    // The experiment's own variable, listed apart from the store's enabled flag, so that the two
    // can be compared when they differ.
    const isInExperiment = stores.optimizationStore
      .getOptimization(ColdLaunchOptimizations.Collections)
      .getVariable('enabled');
    const requirements = [
      `  lrm3_inventory: ${hasInventoryRow(stores) ? 'ENABLED' : 'NOT IN CATEGORY_ORDER'}`,
      `  lrm3_collections: ${word(isInExperiment)}`,
      `  lrm3_personal_goal_list: ${word(stores.personalGoalsStore.isEnabled)}`,
      `  lrm3_season_pass: ${word(stores.seasonPassStore.isEnabled)}`,
    ];
    // Each collection that failed validation adds its id and its errors as JSON; with none the
    // array is empty and the body gains no text.
    const invalid = validationResults.map(
      ({ id, validationErrors }) => `\n\n Invalid Collection! [ID: ${id}] : ${JSON.stringify(validationErrors)}`,
    );
    section.addCellModel({
      title: `  Collections State: ${word(enabled)}\n${stateMessage(stores)}`,
      body: `${requirements.map(line => `\n${line}`).join('')}${invalid.join('')}\n\n\nDEBUG OPTIONS:`,
    });
  }

  static addCollectionsOptions(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    const { collectionsScreenStore: screens, collectionsStore } = stores;
    // Wraps an action so that it gets the collection at a given place of collectionsToDisplay,
    // where 0 is taken as the current and 1 as the previous one. The lookup happens on each press.
    // With nothing at that place the refusal is shown and the action does not run.
    const withCollection = (place: number, refusal: string, run: (collection: CollectionModel) => unknown) => () => {
      const collection = collectionsStore.collectionsToDisplay[place];
      if (collection) void run(collection);
      else refuse(stores, refusal);
    };
    const exchange = (collection: CollectionModel) =>
      screens.showCollectionExchangeTokensDialog(collection, CollectionExcessTokensDialogTrigger.debug);
    const none = 'There are no active Collections right now.  Unable to show';
    // Titles are the keys, and the cells appear in the order written here, as Object.entries keeps
    // the order of such keys. Store methods handed over without a wrapper are called later without
    // their store, so they must be bound to it.
    const options: Readonly<Record<string, () => unknown>> = {
      'Show the reminder': async () => {
        // A truthy result means that the reminder was shown; otherwise the dialog below lists the
        // possible reasons.
        if (await screens.showReminderDialog()) return;
        refuse(stores, 'Feature ineligible, on cooldown, or not within expiration window.', 'Will Not Display');
      },
      'Show the capstone dialog': withCollection(0, `${none} capstone dialog.`, screens.showCapstoneEarnedDialog),
      'Exchange coins of the current collection': withCollection(0, `${none} excess tokens dialog.`, exchange),
      'Exchange coins of the previous collection': withCollection(
        1,
        'There are no previous Collections right now.  Unable to show excess tokens dialog.',
        exchange,
      ),
      'Show what an exchange brings': () => screens.displayExchangeTokensReward(kSampleReward, 5000),
      'Introduce the coins': withCollection(0, `${none} the coin introduction.`, screens.showCollectionCoinIntroFTUE),
      'Introduce collections': withCollection(0, `${none} the introduction.`, screens.tour.onInfoButtonPressed),
      'Load Tropical Splash': () => samples.mockTropicalSplashCollection(stores),
      'Load Tropical Splash, complete': () => samples.mockTropicalSplashCollection(stores, { isComplete: true }),
      'Load Tropical Splash, complete and over': () =>
        samples.mockTropicalSplashCollection(stores, { isComplete: true, isLight: true, isOver: true }),
      'Load a collection without anything in it': () => samples.mockFailedValidationResponseCollection(stores),
      'Load a collection with broken things': () => samples.mockFailedValidationItemsCollection(stores),
      'Load ladder goals that pay coins': () => samples.mockDataForSoloChallengePGLGoal(stores),
    };
    for (const [title, onPress] of Object.entries(options)) section.addCellModel({ title, onPress });
  }
}

/**
 * Shaped like a reward from the server, with 25 store coins and no packages. It stands below the
 * class that uses it, which is fine since it is read only on a press.
 */
const kSampleReward = {
  coin_products: [
    {
      product_identifier: kStoreCoinProductId,
      product_name: '',
      product_type: CoinProductType.Coin,
      quantity: 25,
      updated_at: '',
    },
  ],
  package_products: [],
  reward_package: '',
};

/** Above other cells of the inbox, beside those of other features' messages. */
const kInboxPriority = 3;

/**
 * Adds two cells to the inbox section, one for each kind of collection message.
 */
export class DebugMenuSectionCollectionsInbox {
  static createSection({ collectionsStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inbox');
    const { EndingReminder, FTUE } = CollectionsInboxMessageType;
    // With "as const" each pair stays a tuple, so that type keeps its message type instead of
    // widening to a union with the name's string.
    for (const [name, type] of [
      ['FTUE', FTUE],
      ['ending soon', EndingReminder],
    ] as const) {
      section.addCellModel({
        title: `Push a Collections ${name} message to inbox`,
        priority: kInboxPriority,
        // Takes the first displayed collection at the time of the press, so one loaded after the
        // menu was built is used too.
        onPress: () => collectionsStore.sendCollectionsInboxMessage(collectionsStore.collectionsToDisplay[0], type),
      });
    }
    return section;
  }
}
