interface ReferralsOfPlayer {
  readonly referralState?: 'ReferralStateNone' | 'ReferralStateRecipient' | 'ReferralStateSender';
  readonly isSenderFlow?: boolean;
}

/** What rewards ask of features that are not there yet. */
declare module '@/core/container/Token' {
  interface Expected {
    rewards: {
      MatchOfTheDayStore: { updateMOTDToPracticePartner(): unknown };
      ReferralStore: ReferralsOfPlayer;
    };
  }
}

export {};
