/** The tabs of the player's own profile, as links and routes name them. */
export enum TabbedProfileScreenTab {
  Profile = 'profile',
  Inventory = 'inventory',
}
