/** Binds the task scheduler and the board models. */
export const registerUtils = (): void => {};
