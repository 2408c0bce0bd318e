/*
 * Orders the sections, and the friends within each section of friends, without reordering the
 * arrays it is given: toSorted() and map() both make new ones.
 */
import type { SocialSectionModel } from '../models/SocialSectionModel';
import { SocialSectionType } from '../models/SocialSectionType';
import { kOtherInitials } from '../stores/AllFriendsScreenStore';

/**
 * The string to sort by: '' comes before any other string, and '~' comes after the ASCII letters.
 */
const placeOf = ({ type, key }: SocialSectionModel): string => {
  if (type !== SocialSectionType.Friends) return '';
  return key.endsWith(kOtherInitials) ? '~' : key;
};

/** Offers first, then the friends from A to Z, and last those whose names begin with anything else. */
export function inAlphabet(sections: readonly SocialSectionModel[]): readonly SocialSectionModel[] {
  // compare is a getter for a bound function, so it works apart from its collator.
  const { compare } = new Intl.Collator();
  return sections
    .toSorted((one, other) => (placeOf(one) < placeOf(other) ? -1 : 1))
    .map(section => {
      if (section.type !== SocialSectionType.Friends) return section;
      const byName = section.data
        .map(friend => ({ friend, name: friend.unsafeDisplayNameLowerCase }))
        .sort((one, other) => compare(one.name, other.name));
      // The names served for sorting alone; just the friends are handed on.
      return section.with(byName.map(({ friend }) => friend));
    });
}
