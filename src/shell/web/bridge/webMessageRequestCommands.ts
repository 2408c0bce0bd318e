/*
 * Carries out what a web page asks of the app. The static methods take the page's parameters and
 * pass them on to a store, a service or a native module; whatever they return is the answer. The
 * classes keep no state, since stores are looked up at the time of the call. The casual game
 * screen store links several requests: a completed puzzle sets its waiting flag, a finished ad is
 * reported to it, and the info dialog clears the flag again.
 */
import { Share, type ShareContent, type ShareOptions } from 'react-native';
import { count } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { AppInfoService } from '@/core/build/AppInfoService';
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { safeText } from '@/core/logging/safeText';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { LocUtils } from '@/core/text/LocUtils';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { NavigationRouteName } from '../../navigation/NavigationRouteName';
import { kWebBridgeStoreLogTag, type WebParameters } from './WebMessage';

/** The native part's dictionary. */
export interface RNDictionaryBridge {
  /**
   * Both arguments are `unknown` because they come from the page and are handed over as they are.
   */
  isValidWord(word: unknown, locale: unknown): Promise<boolean>;
}

export const ShowAdSource = { CasualGame: 'casual_game' } as const;

/** Ads between two rounds of a page's game. */
export class AdWebMessageRequestCommand {
  /** Answers whether an ad was shown. */
  static showAd = async ({ source }: WebParameters): Promise<boolean> => {
    // There is no `catch`: a failing ad still rejects for the caller, but the `finally` runs
    // first. A missing module or method gives `false`.
    try {
      return (await nativeModule<RNAdsBridge>('RNAdsBridge')?.showInterstitialAd?.()) ?? false;
    } finally {
      // Runs whatever the outcome, so the game's store also hears of an ad that failed or was not
      // shown. Other sources get their ad without this notice.
      if (source === ShowAdSource.CasualGame) {
        DependencyContainer.get(ScreenStoreTypes.CasualGameEvent).showInterstitialAdCompleted();
      }
    }
  };

  static precacheAd = (): void => {
    nativeModule<RNAdsBridge>('RNAdsBridge')?.precacheAd?.();
  };
}

/** The ad above or below a page. */
export class BannerAdWebMessageRequestCommand {
  /**
   * Uses the same reason as `useHiddenAds`, whose cleanup can therefore undo what a page has
   * hidden. A missing `shouldShow` hides the banner.
   */
  static showOrHideBannerAd = ({ shouldShow }: WebParameters): void => {
    const adsBridge = nativeModule<RNAdsBridge>('RNAdsBridge');
    if (shouldShow) adsBridge?.unhideAdsWithReason?.(NavigationRouteName.WebViewModal);
    else adsBridge?.hideAdsWithReason?.(NavigationRouteName.WebViewModal);
  };
}

export class AnalyticsWebMessageRequestCommand {
  static track = (parameters: WebParameters): void => count(parameters as CountRecord);
}

/**
 * The values double as method names of the logging service, so a new level needs a method of the
 * same name there.
 */
export const WebMessageLogLevel = { Debug: 'debug', Error: 'error', Info: 'info', Warn: 'warn' } as const;

/** Pages write into the app's log. */
export class LogWebMessageRequestCommand {
  static log = (parameters: WebParameters): void => {
    // The page's string picks a method to call, so it must match a listed value exactly: 'warn'
    // passes, while 'Warn' or a missing level drops the message.
    const level = Object.values(WebMessageLogLevel).find(each => each === parameters.level);
    if (!level) return;
    const { msg, stack } = parameters;
    const text = `[WebView] ${safeText(msg)}${stack ? `; stack: ${safeText(stack)}` : ''}`;
    DependencyContainer.get(ServiceTypes.Logging)[level](kWebBridgeStoreLogTag, text);
  };
}

export class ShareWebMessageRequestCommand {
  static share = async ({ content, options }: WebParameters): Promise<unknown> => {
    // Without content the answer is `null` at once; otherwise the sheet waits until running
    // interactions have ended.
    if (!content) return null;
    await InteractionManager.whenInteractionsEnd();
    return Share.share(content as ShareContent, options as ShareOptions | undefined);
  };
}

/** The credentials with which the game's own pages speak to its servers. They are secrets: write them nowhere. */
export class UserWebMessageRequestCommand {
  static getUserAuth = () => {
    // Read afresh with each request, so the answer follows the login store's current values.
    const { authToken, currentUserId, currentUserPlid, facebookToken } = DependencyContainer.get(
      DomainStoreTypes.Login,
    );
    // Joined to `hubixServer()` below without a separator, so any slash between the two must come
    // from one of them.
    const pyxoUrl = DependencyContainer.get(ServiceTypes.Pyxo).getBaseURL();
    return {
      appId: AppInfoService.appId(),
      authToken,
      bundleName: AppInfoService.hubixBundleName(),
      bundleVersion: AppInfoService.hubixBundleVersion(),
      fbToken: facebookToken ?? undefined,
      hubixId: currentUserId,
      hubixUrl: pyxoUrl + AppInfoService.hubixServer(),
      locale: LocUtils.getCurrentLocaleCode(),
      plid: currentUserPlid,
      pyxoUrl,
    };
  };
}

export class ChallengeWebMessageRequestCommand {
  static getChallenge = ({ id }: WebParameters): unknown => {
    const { allCurrentChallenges } = DependencyContainer.get(DomainStoreTypes.Challenges);
    // Compares strictly: a page that sends '5' does not find a challenge whose id is the number 5.
    // Without a match the answer is `undefined`.
    return allCurrentChallenges.find(challenge => challenge.id === id);
  };
}

export class DictionaryWebMessageRequestCommand {
  static isValidWord = async ({ locale, word }: WebParameters) => {
    const valid = await nativeModule<RNDictionaryBridge>('RNDictionaryBridge')?.isValidWord?.(word, locale);
    // Repeats word and locale, so a page with several questions open can tell the answers apart.
    // Without the native module every word counts as not valid.
    return { locale, valid: valid ?? false, word };
  };
}

export class EconomyWebMessageRequestCommand {
  static getUserCoins = (): number => DependencyContainer.get(DomainStoreTypes.Economy).coinBalance;

  static showPurchaseCoinPopup = (): void => {
    DependencyContainer.get(ScreenStoreTypes.Store).showDefaultMinistore?.(kStoreCoinProductId);
  };
}

export class MysteryBoxTypeWebMessageRequestCommand {
  static getMysteryBoxType = ({ packageName }: WebParameters): unknown =>
    DependencyContainer.get(DomainStoreTypes.MysteryBox).getMysteryBoxAssetName(packageName);
}

export class OptimizationWebMessageRequestCommand {
  static getOptimization = ({ optimization }: WebParameters): unknown => {
    // Anything but a non-empty string is answered with `null` before the store is asked.
    if (typeof optimization !== 'string' || !optimization) return null;
    return DependencyContainer.get(DomainStoreTypes.Optimization).getOptimization(optimization);
  };
}

/**
 * Functions rather than constants, so that importing this module does not yet ask the container
 * for a store.
 */
const games = () => DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
const screens = () => DependencyContainer.get(ScreenStoreTypes.CasualGameEvent);

const findChallenge = (id: unknown) => games().getCasualGameEventById(id);

/** The puzzles of casual game events, which are web pages. */
export class CasualGameWebMessageRequestCommand {
  static recordProgress = async (parameters: WebParameters): Promise<unknown> => {
    const { challengeId, goalNumber, status, score, gameData } = parameters;
    // Set before the progress is recorded, so the flag already stands while that call runs. Only
    // the exact status 'complete' sets it; `showInfoDialog` clears it.
    if (status === 'complete') screens().setWaitingForInterstitial(true);
    return games().recordProgress(challengeId, goalNumber, status, score, gameData);
  };

  /** Answers the coins that are left, or less than nothing. */
  static buyPowerup = async ({ challengeId }: WebParameters): Promise<unknown> => games().usePowerup(challengeId);

  /** Answers -1 for an unknown package. */
  static getPackageCost = ({ packageId }: WebParameters): number =>
    DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(String(packageId))?.coin_cost ?? -1;

  static seenFTUE = ({ challengeId }: WebParameters): void => {
    const challenge = findChallenge(challengeId);
    // An id without an event is passed over silently.
    if (challenge) screens().markSeenFTUE(challenge);
  };

  static showInfoDialog = async ({ challengeId }: WebParameters): Promise<unknown> => {
    // Comes before the lookup, so the flag is cleared even when the id matches no event.
    screens().setWaitingForInterstitial(false);
    const challenge = findChallenge(challengeId);
    const shouldShowNextPuzzle = challenge ? await screens().showInfoDialog(challenge, true) : false;
    if (!games().isBonusPuzzleEnabled) return shouldShowNextPuzzle;
    // With bonus puzzles on, the answer is an object instead of the bare value. For an unknown
    // event the spread adds nothing, which leaves { shouldShowNextPuzzle: false }.
    return { ...(challenge && { challenge: challenge.challengeModel }), shouldShowNextPuzzle };
  };
}
