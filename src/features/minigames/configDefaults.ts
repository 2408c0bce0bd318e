import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  /** Where pictures lie that all events share, and those of each kind. */
  MinigameEventsStaticAssetUrl: 'https://pictures.lorimo.example/minigames/',
  MinigameEventsWordHuntAssetUrl: 'https://pictures.lorimo.example/minigames/word-hunt/',
  MinigameEventsMemoryMatchAssetUrl: 'https://pictures.lorimo.example/minigames/memory-match/',
  /** Flips between two ads. */
  MinigameEventsInterstitialFlipFrequency: 8,
  /** Between two offers after a move to fill the meter. */
  MinigameEventsBuythroughCooldownInHours: 24,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
