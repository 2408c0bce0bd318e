/** What kind of fetch asks for the games: the server plans its load by it. */
export enum GamePollType {
  /** The device holds no games. */
  EmptyDb = 'empty_db',
  /** The first since the app started. */
  Load = 'load',
  Poll = 'poll',
  Timer = 'timer',
}

/** Why the games are fetched. */
export enum GamePollSubType {
  AndroidGameCreated = 'android_game_created',
  AndroidMovesSent = 'android_moves_sent',
  AndroidNativeSync = 'android_native_sync',
  AndroidNativeTimer = 'android_native_timer',
  AndroidRefresh = 'android_refresh',
  AndroidRefreshError = 'android_refresh_error',
  BlockUserDialog = 'block_user_dialog',
  ColdLaunch = 'cold_launch',
  GameListNav = 'game_list_nav',
  /** A push notification told of news. */
  Notif = 'notif',
  OnlineStatusChange = 'online_status_change',
  PullToRefresh = 'pull_to_refresh',
  Timer = 'timer',
  WarmLaunch = 'warm_launch',
}

/** How the games of the server and those of the device disagree. */
export enum GameListOOSType {
  OOSNotOnClient = 'not_in_client_list',
  OOSNotOnHubix = 'not_in_hubix_list',
}
