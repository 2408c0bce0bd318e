import { GameType } from '@/core/bridge/GameType';
import { kStoreWordFinderProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { VisionColors } from '@/ui/theme/tokens';
import type { GameMode } from '../models/gameModes';
import { MovePowerUpTaxonomy } from '../MovePowerUpTaxonomy';
import { kUnrecorded, type MovePowerUpNames, MovePowerUpStore } from './MovePowerUpStore';

const names: MovePowerUpNames = {
  productId: kStoreWordFinderProductId,
  packageIds: {
    classic: 'lrm3_vision_plus_classic',
    solo_challenge: 'lrm3_vision_plus_sochal',
    daily_word_play: 'lrm3_vision_plus_dwp',
  },
  base: {
    field: 'last_vision_move_index',
    flag: 'isActiveForMove',
    unrecorded: [...kUnrecorded, GameType.WordRivals],
    sharedFlag: 'isVisionActivatedForLastMove',
  },
  plus: {
    field: 'last_vision_plus_move_index',
    flag: 'isPlusActiveForMove',
    unrecorded: kUnrecorded,
    sharedFlag: 'isVisionPlusActivatedForLastMove',
  },
  taxonomy: new MovePowerUpTaxonomy('word_finder'),
  texts: 'word_finder',
  superCharge: { image: 'icon_word_clue_super_charge', colour: VisionColors.blue },
};

const plusSwitches = {
  classic: 'wc_plus_enable_plus_pvp',
  solo_challenge: 'wc_plus_enable_plus_sochal',
  daily_word_play: 'wc_plus_enable_plus_dwp',
} as const;

/** The word finder: shows a word that the player's tiles can make. */
export class VisionStore extends MovePowerUpStore {
  constructor() {
    super(DomainStoreTypes.Vision, names);
  }

  private get tuning() {
    const { initialized, optimizationStore } = this;
    return initialized ? optimizationStore.getOptimization(ColdLaunchOptimizations.WordFinderTuning) : undefined;
  }

  protected isUpgradeSoldIn({ key }: GameMode): boolean {
    return Boolean(this.tuning?.getVariable(plusSwitches[key]));
  }

  // By the names under which the board knows it

  get visionPlusEnabled(): boolean {
    return this.isPlusEnabled;
  }

  get isVisionActivated(): boolean {
    return this.isActivated;
  }

  get isVisionPlusActivated(): boolean {
    return this.isPlusActivated;
  }

  get autoPromptSurfaceDelay(): number {
    return this.tuning?.getVariable('wc_plus_autoprompt_surfacedelay') ?? 1;
  }

  get autoPromptCooldowns() {
    return this.tuning?.getVariable('wc_plus_cooldown_autoprompt');
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    VisionStore: VisionStore;
  }
}
