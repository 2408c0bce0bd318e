/** Where the beginning of a game began. `…ButFree`: the wait had ended by the time that it was to be paid for. */
export const SoloChallengeCreateGameSource = {
  LadderFree: 'ladder_free',
  PayToPlay: 'pay_to_play',
  PayToPlayButFree: 'pay_to_play_but_free',
  Tokens: 'tokens',
  TokensButFree: 'tokens_but_free',
  Energy: 'energy',
  WatchToEarn: 'watch_to_earn',
  Autostart: 'autostart',
  AppEvent: 'app_event',
  DeepLink: 'deep_link',
} as const;
export type SoloChallengeCreateGameSource =
  (typeof SoloChallengeCreateGameSource)[keyof typeof SoloChallengeCreateGameSource];
