/** What rewards ask of features that are not there yet. */
declare module '@/core/container/Token' {
  interface Expected {
    rewards: {
      MatchOfTheDayStore: { updateMOTDToPracticePartner(): unknown };
    };
  }
}

export {};
