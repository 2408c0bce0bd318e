import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { LocalNotificationIdentifier } from './LocalNotificationIdentifier';

const LocalNotificationFeatureTaxonomy = {
  scheduled: Taxonomy.scheduled,
  cancelled: Taxonomy.cancelled,
  clicked: Taxonomy.clicked,
  localNotif: Taxonomy.localNotif,
} as const;

/** Counts what becomes of each notification. */
export class LocalNotificationTaxonomy {
  static trackScheduled = (identifier: LocalNotificationIdentifier): void => track('scheduled', identifier);
  static trackCancelled = (identifier: LocalNotificationIdentifier): void => track('cancelled', identifier);
  static trackClicked = (identifier: LocalNotificationIdentifier): void => track('clicked', identifier);
}

const track = (
  what: 'scheduled' | 'cancelled' | 'clicked',
  { feature, type, contentIdentifier }: LocalNotificationIdentifier,
): void =>
  DependencyContainer.get(DomainStoreTypes.Analytics).messageClick(
    {
      clickType1: LocalNotificationFeatureTaxonomy[what],
      overrideChannel: LocalNotificationFeatureTaxonomy.localNotif,
      overrideKey1: feature,
      overrideKey2: type,
      overrideKey3: contentIdentifier,
    },
    // Features schedule many at a time.
    false,
  );
