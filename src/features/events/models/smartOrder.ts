import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { type InGameEventsSection, InGameEventsSectionStatus as Status } from './InGameEventsSection';

/** What the player should look at first has the lowest. */
const ranks: Readonly<Record<Status, number>> = {
  [Status.ViewResult]: 0,
  [Status.New]: 1,
  [Status.NewEvent]: 1,
  [Status.NewUpdate]: 1,
  [Status.UnlockNow]: 2,
  [Status.Seen]: 3,
  [Status.Completed]: 4,
  [Status.Inactive]: 5,
};

/** Events that end within this time of the first of them end together. */
const kTogether = 2 * kMinuteInMillis;

/**
 * New events come first, then what ends first. Among those that end together `contentOrdering` decides; kinds that it
 * does not name go before all others.
 */
export function smartOrder(
  sections: readonly InGameEventsSection[],
  contentOrdering: readonly string[],
): readonly InGameEventsSection[] {
  const ordered = sections
    .filter(({ shouldBeExcludedOnSmartOrdering }) => !shouldBeExcludedOnSmartOrdering)
    .toSorted((one, other) => ranks[one.status] - ranks[other.status] || one.timeLeft - other.timeLeft);
  const groups: InGameEventsSection[][] = [];
  for (const section of ordered) {
    const group = groups.at(-1);
    const first = group?.[0];
    const isTogether =
      first && ranks[first.status] === ranks[section.status] && section.timeLeft - first.timeLeft <= kTogether;
    if (isTogether) group!.push(section);
    else groups.push([section]);
  }
  const placeOf = ({ carouselSectionData }: InGameEventsSection) =>
    contentOrdering.indexOf(carouselSectionData.section);
  return groups.flatMap(group => group.toSorted((one, other) => placeOf(one) - placeOf(other)));
}
