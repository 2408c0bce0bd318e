/** The native part's knowledge of the network. Its event `ConnectivityChanged` carries the new state. */
export interface RNConnectivity {
  isOnline(): Promise<boolean>;
}

export const kConnectivityChanged = 'ConnectivityChanged';
