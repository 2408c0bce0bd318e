/** Keeps the device's address for push notifications until the games register it. */
export class GameService {
  pushNotifData: readonly (string | undefined)[] = [];

  setPushNotifData(anonymousId?: string, deviceToken?: string, deviceTokenType?: string): void {
    this.pushNotifData = [anonymousId, deviceToken, deviceTokenType];
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameService: GameService;
  }
}
