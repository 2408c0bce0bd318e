import { count, countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { AppInfoService } from '@/core/build/AppInfoService';

const kingdom = 'force_update';
const countPrompt = (isHard: boolean, word: string) =>
  countFlow({
    kingdom,
    phylum: isHard ? 'hard_prompt' : 'soft_prompt',
    class: word,
    family: AppInfoService.appVersion(),
  });

/** What players do when the app wants to be updated. `isHard`: it does nothing else before. */
export class ForceUpdateTaxonomy {
  static trackForceUpdateDialogView = (isHard: boolean) => countPrompt(isHard, Taxonomy.view);
  static trackForceUpdateDialogClicked = (isHard: boolean) => countPrompt(isHard, Taxonomy.click);
  static trackForceUpdateDialogDismiss = () => countPrompt(false, Taxonomy.dismiss);
  static trackForceUpdateFiresOnSessionStart = (available: boolean) =>
    count({
      counter: 'session_starts',
      kingdom,
      phylum: available ? 'app_update_available' : 'app_update_not_applicable',
    });
}
