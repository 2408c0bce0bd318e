/*
 * Shows the registered rules as JSON and runs sample prerequisites through the rules service, with
 * the results in a dialog. Apart from the registered rules, which are read when the section is
 * created, everything is evaluated at the tap, so a changed inventory or experiment counts at the
 * next one.
 */
import { AppInfoService } from '@/core/build/AppInfoService';
import type { Prerequisites } from '@/core/rules/RulesService';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** Version 14.6 as each bundle counts. */
const kTestVersions = {
  NewLorimoAndroid: 14600,
  NewLorimoFree: 14.6,
  Lorimo3: 14.6,
  Lorimo3Android: 14600,
  LorimoAndroid: 14600,
  LorimoFree: 14.6,
};

/**
 * Variables and the values that the experiment check below asks for.
 */
const kTestExperiment = {
  mastery_autostart_sort: 'fewest_stars',
  solo_series_enabled: true,
  surfacing_maximum_active_games: 25,
};

/** The rules that decide who sees what, each tried on this player. */
export class DebugMenuSectionRules {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Rules');
    // Named in this way because the short form in the next line makes it the key in the JSON.
    const registered_rules = stores.rulesService.debugRegisteredRules;
    section.addCellModel({ title: 'Rules Info', priority: 10, body: JSON.stringify({ registered_rules }, null, 2) });

    // Turns the whole result into text, whatever its shape, so it can stand in a line of the
    // dialog.
    const check = (prerequisites: Prerequisites) => JSON.stringify(stores.rulesService.validate(prerequisites));
    // The lines come from a function and not as finished text; otherwise the checks would run
    // while the menu is built.
    const add = (title: string, describe: () => string[]) =>
      section.addCellModel({ title, onPress: () => this.showSimpleDialog(describe().join('\n'), stores) });

    // Both checks use the same table, so the two lines show the rules on either side of one
    // version. Bundles that count in thousandths have 14.6 × 1000 = 14600 there.
    add('Check App Versions', () => [
      `Current: ${AppInfoService.hubixBundleName()} (${AppInfoService.hubixBundleVersion()})`,
      'Testing against 14.6',
      `Min version check: ${check({ minAppVersion: kTestVersions })}`,
      `Max version check: ${check({ maxAppVersion: kTestVersions })}`,
    ]);
    add('Check Inventory', () => [
      `Has lrm2_store_ftue_flag: ${check({ haveItems: { lrm2_store_ftue_flag: 1 } })}`,
      `Doesn't have non_existent_item_id: ${check({ notHaveItems: { non_existent_item_id: 1 } })}`,
    ]);
    // Asks for the same property with both values, so one tap shows how the rule answers to
    // either.
    add('Check Ads Free', () => [
      `True if Ads Free: ${check({ isAdsFree: true })}`,
      `False if Ads Free: ${check({ isAdsFree: false })}`,
    ]);
    add('Check Experiments', () => [
      `Fulfills all the coded rules of lrm3_solo_series_behavior?: ${check({ experiments: { lrm3_solo_series_behavior: kTestExperiment } })}`,
    ]);
    return section;
  }

  private static showSimpleDialog(message: string, { dialogUIStore }: DebugMenuStores): void {
    dialogUIStore.show(() => <StandardDialog message={message} />);
  }
}
