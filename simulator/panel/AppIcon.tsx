/**
 * Draws the app's icon as one letter, styled by its class.
 */
export const AppIcon = () => <i className="app-icon">L</i>;
