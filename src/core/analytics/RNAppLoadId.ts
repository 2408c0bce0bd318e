/** The ids of one launch, or of one return to the app: our own, and the one that requests carry. */
export type AppLoadIds = readonly [appLoadId: string, serverAppLoadId: string];

/** Makes the ids by which the native part's records and ours are put together. */
export interface RNAppLoadId {
  generateAppLoadIds(): Promise<AppLoadIds>;
}
