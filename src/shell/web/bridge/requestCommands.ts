import { WebMessageRequestCommand, type WebParameters } from './WebMessage';
import {
  AdWebMessageRequestCommand,
  AnalyticsWebMessageRequestCommand,
  BannerAdWebMessageRequestCommand,
  CasualGameWebMessageRequestCommand,
  ChallengeWebMessageRequestCommand,
  DictionaryWebMessageRequestCommand,
  EconomyWebMessageRequestCommand,
  LogWebMessageRequestCommand,
  MysteryBoxTypeWebMessageRequestCommand,
  OptimizationWebMessageRequestCommand,
  ShareWebMessageRequestCommand,
  UserWebMessageRequestCommand,
} from './webMessageRequestCommands';

interface RequestCommand {
  /** Answers the data of the reply, or a promise of it. */
  run(parameters: WebParameters): unknown;
  /** For commands whose answer tells that they have failed. */
  hasSucceeded?(data: unknown): boolean;
}

const isNoDebt = (data: unknown): boolean => typeof data === 'number' && data >= 0;

/** What the game's web pages can ask for. */
export const requestCommands: ReadonlyMap<unknown, RequestCommand> = new Map<WebMessageRequestCommand, RequestCommand>([
  [WebMessageRequestCommand.GetChallenge, { run: ChallengeWebMessageRequestCommand.getChallenge }],
  [WebMessageRequestCommand.GetUserAuth, { run: UserWebMessageRequestCommand.getUserAuth }],
  [WebMessageRequestCommand.GetMysteryBoxType, { run: MysteryBoxTypeWebMessageRequestCommand.getMysteryBoxType }],
  [WebMessageRequestCommand.GetUserCoins, { run: EconomyWebMessageRequestCommand.getUserCoins }],
  [WebMessageRequestCommand.ShowPurchaseCoinPopup, { run: EconomyWebMessageRequestCommand.showPurchaseCoinPopup }],
  [
    WebMessageRequestCommand.GetOptimization,
    { run: OptimizationWebMessageRequestCommand.getOptimization, hasSucceeded: Boolean },
  ],
  [WebMessageRequestCommand.IsValidWord, { run: DictionaryWebMessageRequestCommand.isValidWord }],
  [WebMessageRequestCommand.ShowAd, { run: AdWebMessageRequestCommand.showAd, hasSucceeded: Boolean }],
  [WebMessageRequestCommand.ShowOrHideBannerAd, { run: BannerAdWebMessageRequestCommand.showOrHideBannerAd }],
  [WebMessageRequestCommand.PrecacheAd, { run: AdWebMessageRequestCommand.precacheAd }],
  [WebMessageRequestCommand.CasualGameRecordProgess, { run: CasualGameWebMessageRequestCommand.recordProgress }],
  [WebMessageRequestCommand.BuyPowerup, { run: CasualGameWebMessageRequestCommand.buyPowerup, hasSucceeded: isNoDebt }],
  [
    WebMessageRequestCommand.GetPackageCost,
    { run: CasualGameWebMessageRequestCommand.getPackageCost, hasSucceeded: isNoDebt },
  ],
  [WebMessageRequestCommand.SeenFTUE, { run: CasualGameWebMessageRequestCommand.seenFTUE }],
  [WebMessageRequestCommand.ShowInfoDialog, { run: CasualGameWebMessageRequestCommand.showInfoDialog }],
  [WebMessageRequestCommand.Log, { run: LogWebMessageRequestCommand.log }],
  [WebMessageRequestCommand.Track, { run: AnalyticsWebMessageRequestCommand.track }],
  [WebMessageRequestCommand.Share, { run: ShareWebMessageRequestCommand.share }],
]);
