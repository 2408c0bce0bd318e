import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiments that all goods of the inventory share. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.Inventory]: {
    /** The second version, which shows everything that the player has. */
    enabled: true,
    profile_frame_achievements: true,
    profile_frame_season_pass: true,
    category_order: [
      { category: 'cosmetics', sections: ['tile_styles', 'profile_frames', 'stickers'] },
      { category: 'awards', sections: ['badges', 'collections'] },
    ] as readonly { readonly category: string; readonly sections: readonly string[] }[],
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
