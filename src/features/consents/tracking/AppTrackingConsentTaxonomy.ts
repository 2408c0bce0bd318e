/*
 * Turns the steps of the tracking consent into calls of count(). Answers and status changes go out
 * under counters of their own, with the word for the status or 'allowed' and 'denied' as the
 * kingdom. Views share the counter Taxonomy.flows instead, and there the event's name moves into
 * the kingdom.
 */
import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { ATTrackingManagerAuthorizationStatus as Status } from './ATTrackingManagerAuthorizationStatus';

const kUpdate = 'count.ios_att_consent_update';
const kPrePrompt = `${kUpdate}_preprompt`;
const kPostPrompt = `${kUpdate}_postprompt`;
const kFake = 'count.ios_att_fake_consent_update';

/**
 * Partial, because the number comes from the native side: a status missing here yields undefined
 * instead of a word.
 */
const words: Readonly<Partial<Record<Status, string>>> = {
  [Status.ATTrackingManagerAuthorizationStatusNotDetermined]: 'notDetermined',
  [Status.ATTrackingManagerAuthorizationStatusRestricted]: 'restricted',
  [Status.ATTrackingManagerAuthorizationStatusDenied]: 'denied',
  [Status.ATTrackingManagerAuthorizationStatusAuthorized]: 'authorized',
};
export const taxonomyStringForATTrackingManagerAuthorizationStatus = (status: Status): string | undefined =>
  words[status];
const wordFor = taxonomyStringForATTrackingManagerAuthorizationStatus;

const countView = (kingdom: string, phylum?: string) =>
  count({ counter: Taxonomy.flows, kingdom, phylum, class: Taxonomy.view });
const countAnswer = (counter: string, isAccepted: boolean) =>
  count({ counter, kingdom: isAccepted ? 'allowed' : 'denied' });

/** What players answer when they are asked about tracking. */
export class AppTrackingConsentTaxonomy {
  /** The first status that this installation knows. */
  static trackConsentCapture = (status: Status) =>
    count({ counter: 'count.ios_att_consent_capture', kingdom: wordFor(status), phylum: 'out_app' });
  /**
   * `inApp` tells an answer to the question that the store has just put from a change that a
   * refresh found later.
   */
  static trackConsentStatusUpdate = (status: Status, inApp: boolean) =>
    count({ counter: kUpdate, kingdom: wordFor(status), phylum: inApp ? 'in_app' : 'out_app' });
  static trackConsentUpdateView = (status: Status) => countView(kUpdate, wordFor(status));
  static trackConsentPrePromptView = () => countView(kPrePrompt);
  /**
   * Accepting counts as 'allowed' under count.ios_att_consent_update_preprompt, apart from the
   * answer to the system's own question.
   */
  static trackConsentPrePromptUpdate = (accepted: boolean) => countAnswer(kPrePrompt, accepted);
  static trackConsentPostPromptView = () => countView(kPostPrompt);
  static trackConsentPostPromptUpdate = (accepted: boolean) => countAnswer(kPostPrompt, accepted);
  static trackFakeConsentCaptureView = () => countView(kFake);
  static trackFakeConsentUpdate = (status: Status) =>
    count({ counter: kFake, kingdom: wordFor(status), phylum: 'in_app' });
}
