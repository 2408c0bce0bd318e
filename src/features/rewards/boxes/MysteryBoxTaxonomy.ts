/*
 * Turns what happens to boxes into analytics counts. Most methods go through countBox, which adds
 * the shared counter name, while the tooltip click goes straight to countFlow. Counts about one
 * box carry the feature as class and the package id as family; counts about several boxes carry
 * their number and their joined ids there instead.
 */
import { count, countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const kGrantOverlay = 'package_grant_overlay';
const kRewardsOverlay = 'rewards_grant_overlay';

/**
 * The words are spread last, so a counter given among them would replace 'mystery_box'.
 */
const countBox = (words: CountWords) => count({ counter: 'mystery_box', ...words });
/**
 * For the ids 'a' and 'b' this gives class '2' and family 'a,b'; an empty list gives '0' and an
 * empty family.
 */
const all = (packageIds: readonly string[]) => ({ class: String(packageIds.length), family: packageIds.join(',') });

/** How players get, open and skip boxes, and which rewards they ask about. */
export class MysteryBoxTaxonomy {
  /**
   * The default steps in when the feature is undefined, as it may be in a box's contextual data.
   */
  static trackGrantingMysteryBoxDialogView = (packageId: string, feature: string = Taxonomy.unknown) =>
    countBox({ kingdom: Taxonomy.view, phylum: kGrantOverlay, class: feature, family: packageId });

  static trackGrantingMysteryBoxDialogDismiss = (packageId: string, feature: string = Taxonomy.unknown) =>
    countBox({ kingdom: Taxonomy.click, phylum: kGrantOverlay, class: feature, family: packageId });

  static trackMysteryBoxRewardsDialogDismiss = (packageId: string, feature: string = Taxonomy.unknown) =>
    countBox({ kingdom: Taxonomy.click, phylum: kRewardsOverlay, class: feature, family: packageId });

  static trackMysteryBoxRewardsDialogClaimError = (packageId: string, feature: string = Taxonomy.unknown) =>
    countBox({ kingdom: 'claim_error', phylum: kRewardsOverlay, class: feature, family: packageId });

  /**
   * The number of special rewards becomes part of the phylum: with 2 of them it reads
   * 'rewards_grant_overlay_2'. Changing this form splits the counts from those of trackSkipAll,
   * which builds it the same way.
   */
  static trackClaimAllMysteryBoxRewardDialogDismiss = (packageIds: readonly string[], specialRewards: number) =>
    countBox({ kingdom: 'click_all', phylum: `${kRewardsOverlay}_${specialRewards}`, ...all(packageIds) });

  static trackMysteryBoxRewardsDialogClaimAllError = (packageIds: readonly string[]) =>
    countBox({ kingdom: 'claim_all_error', phylum: 'reward_drawer', ...all(packageIds) });

  /**
   * Unlike the dismissal of several boxes, this one also sends how many pages were seen, as the
   * value.
   */
  static trackSkipAll = (packageIds: readonly string[], specialRewards: number, pagesSeen: number) =>
    countBox({
      kingdom: 'skip_all',
      phylum: `${kRewardsOverlay}_${specialRewards}`,
      ...all(packageIds),
      value: pagesSeen,
    });

  static trackClickToShowRewardTooltip = (productId: string, isShown: boolean) =>
    countFlow({
      kingdom: 'reward_tooltip',
      phylum: productId,
      class: Taxonomy.click,
      family: isShown ? Taxonomy.on : Taxonomy.off,
    });
}
