/** What the dictionary asks of stores that other features are still to bring. */
declare module '@/core/container/Token' {
  interface Expected {
    dictionary: {
      CommsChannelStore: {
        /** The channel shows the word of the day in its own way. */
        readonly isWOTDTakeoverActive: boolean;
      };
    };
  }
}

export {};
