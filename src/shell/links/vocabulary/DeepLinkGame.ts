/** A way to play that a link begins. */
export const DeepLinkGame = {
  FlashSoloChallenge: 'flash_solo_challenge',
  OpenPracticePartners: 'open_practice_partners',
  PracticeMode: 'practice_mode',
  QuickPlayEventDuels: 'quick_play_event_duels',
  QuickPlayEventWordRivals: 'quick_play_event_word_rivals',
  SoloChallenge: 'solo_challenge',
} as const;
export type DeepLinkGame = (typeof DeepLinkGame)[keyof typeof DeepLinkGame];
