import { count } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { OpenGame } from './models/OpenGame';

/** What the board has counted: how many moves there are, what they bring. */
export type MoveStats = Readonly<Record<string, number>>;

type SpendType = typeof Taxonomy.other | typeof Taxonomy.reuse | typeof Taxonomy.spend;

const textOf = (stats: MoveStats | undefined) =>
  Object.entries(stats ?? {})
    .map(([name, count]) => `${name}:${count}`)
    .join();

/** Counts what players do with the heat map or the word finder. */
export class MovePowerUpTaxonomy {
  constructor(private readonly powerUp: 'heat_map' | 'word_finder') {}

  trackActivated({ game }: OpenGame, gameMode: string | undefined, spendType: SpendType): void {
    this.count(Taxonomy.use, {
      class: gameMode,
      family: spendType,
      genus: String(game?.id ?? 0),
      value: game?.moves_count ?? 0,
    });
  }

  trackWordPlayed(stats: MoveStats | undefined, isVisible: boolean, isPlus: boolean, isPlusMove: boolean): void {
    const shown = isVisible ? Taxonomy.on : Taxonomy.off;
    this.count('word_played', {
      class: shown,
      family: isPlus ? 'plus' : 'base',
      genus: textOf(stats),
      value: Number(isPlusMove),
    });
  }

  trackPlusUse(coinBalance: number): void {
    this.count('plus_use', { value: coinBalance });
  }

  trackPlusUpgradeStats(stats: MoveStats | undefined): void {
    this.count('plus_upgrade_stats', { genus: textOf(stats) });
  }

  trackPlusToggle = (): void => this.count('plus_toggle');
  trackAutoPromptUpgrade = (): void => this.count('auto_prompt', { family: 'upgrade' });
  trackAutoPromptDismiss = (): void => this.count('auto_prompt', { family: Taxonomy.dismiss });
  trackPlusDialogView = (): void => this.count('plus_dialog', { family: Taxonomy.view });
  trackPlusDialogToggle = (): void => this.count('plus_dialog', { family: 'toggle' });
  trackPlusDialogUpgrade = (): void => this.count('plus_dialog', { family: 'upgrade' });
  trackPlusDialogDismiss = (): void => this.count('plus_dialog', { family: Taxonomy.dismiss });

  private count(phylum: string, details: CountWords = {}): void {
    count({
      counter: 'iap_quick_hits',
      kingdom: this.powerUp,
      phylum,
      ...details,
    });
  }
}
