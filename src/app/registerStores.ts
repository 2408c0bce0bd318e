/** Binds the stores of the shared rooms; a feature's own are bound by the feature. */
export const registerStores = (): void => {};
