/*
 * Turns steps of install attribution into calls of `count`, with the numbers or names that tell
 * one case from another. The methods are static and keep no state, so they may be called in any
 * order.
 */
import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const words = {
  appsFlyerEvent: 'appflyer_event',
  appsFlyerInitialized: 'af_initialized',
  appsFlyerUninitialized: 'af_uninitialized',
  attributionRegistered: 'count.ios_adnetwork_attribution_registration',
  conversionValueUpdated: 'count.ios_app_ad_cv',
} as const;

/** Counts what install attribution does. */
export class InstallTrackingTaxonomy {
  static trackAttributionRegistration(installDate: number): void {
    count({ counter: words.attributionRegistered, class: String(installDate) });
  }

  /** `mark` is the highest value before. */
  static trackConversionValueUpdate(mark: number, conversionValue: number): void {
    // Old mark and new value travel together: a rise from 12 to 30 is counted as class '12' with
    // value 30.
    count({ counter: words.conversionValueUpdated, class: String(mark), value: conversionValue });
  }

  static trackAppsFlyerEvent(eventName: string, started: boolean): void {
    count({
      counter: Taxonomy.debug,
      kingdom: words.appsFlyerEvent,
      phylum: eventName,
      class: started ? words.appsFlyerInitialized : words.appsFlyerUninitialized,
      value: 1,
    });
  }
}
