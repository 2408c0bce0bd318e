/*
 * Builds the debug menu's section on challenges: three cells that switch a status in the
 * challenges store, then one cell for each current and each personal challenge. Titles are put
 * together once, when the section is built, whereas presses read the store or the challenge again.
 * Both lists go through the same helper, so a challenge that is in both gets two cells. If there
 * are no personal challenges, a cell says so instead.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { prettyJson } from '@/debug/tools/prettyJson';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { ChallengeModel } from '../models/ChallengeModel';
import { hasPersonalGoals } from '../neighbours';

/**
 * Looked up on each call rather than at import, so this module can load before the store is bound.
 */
const challengesStore = () => DependencyContainer.get(DomainStoreTypes.Challenges);

/** Which challenges the app has, and whether it shows those that are published or the drafts. */
export class DebugMenuSectionChallenges {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Challenges');
    this.addToggleDraftPublished(section, stores);
    this.addChallengeInformation(section, stores);
    this.addPersonalChallengeInformation(section, stores);
    return section;
  }

  private static addToggleDraftPublished(section: DebugMenuItemModel, { dialogUIStore }: DebugMenuStores): void {
    const store = challengesStore();
    // The status comes as a function because it is read twice: here for the "initial" title, which
    // stays as it is, and after the toggle for the dialog. A plain string would make the dialog
    // repeat the old status.
    const addToggle = (kind: string, title: string, read: () => string, toggle: () => void) =>
      section.addCellModel({
        title: `Toggle Status for ${kind} (initial: ${read()})`,
        priority: 1,
        onPress: () => {
          toggle();
          dialogUIStore.show(() => <StandardDialog title={title} message={read()} buttonText={loc('dialog_ok')} />);
        },
      });
    addToggle(
      'ALL',
      'Active Challenge Status',
      () => store.activeChallengeStatus,
      () => store.toggleActiveChallengeStatus(),
    );
    addToggle(
      'Season Pass',
      'Season Pass Status',
      () => store.seasonPassChallengeStatus,
      () => store.toggleSeasonPassChallengeStatus(),
    );
    addToggle(
      'Minigame Events',
      'Minigame Challenge Status',
      () => store.minigameChallengeStatus,
      () => store.toggleMinigameChallengeStatus(),
    );
  }

  private static addChallengeInformation(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    for (const challenge of challengesStore().allCurrentChallenges) this.addChallenge(section, stores, challenge);
  }

  private static addPersonalChallengeInformation(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    const { personalChallenges } = challengesStore();
    for (const challenge of personalChallenges) this.addChallenge(section, stores, challenge);
    // The cell below is for an empty list only; it prints hasPersonalGoals() to tell a feature
    // that is off from one that has no challenges yet.
    if (personalChallenges.length > 0) return;
    const lines = [
      '000 Found NO Personal Challenges ',
      `        PersonalGoalsStore.isEnabled: ${hasPersonalGoals()}`,
      '        [may need cold launch]',
    ];
    section.addCellModel({ title: lines.join('\n') });
  }

  private static addChallenge(
    section: DebugMenuItemModel,
    { navigationService }: DebugMenuStores,
    challenge: ChallengeModel,
  ): void {
    const { id, name, type } = challenge;
    section.addCellModel({
      title: `${id} ${name} \n\t\t${type}`,
      // The JSON is made on press, so it shows the challenge as it is then, even if the title is
      // older.
      onPress: () =>
        navigationService.navigate({
          routeName: NavigationRouteName.DebugText,
          params: { displayString: prettyJson(challenge), title: name },
        }),
    });
  }
}
