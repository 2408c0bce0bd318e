import type { Request } from '../service';
import { allClubs } from './clubs';
import type { Club } from './clubWords';

const kMostFound = 50;

type Fields = Readonly<Record<string, unknown>>;
const parsed = (text = '{}'): Fields => JSON.parse(text) as Fields;

/** Whether one letter more, less or other makes them the same. */
function areNearlySame(one: string, other: string): boolean {
  if (Math.abs(one.length - other.length) > 1) return false;
  let first = 0;
  while (first < one.length && one[first] === other[first]) first += 1;
  const rests = [
    [one.slice(first + 1), other.slice(first + 1)],
    [one.slice(first + 1), other.slice(first)],
    [one.slice(first), other.slice(first + 1)],
  ];
  return rests.some(([rest, otherRest]) => rest === otherRest);
}

/** A backslash goes before each sign that the search would read as its own, and "~1" ends a search for what is nearly the same. */
function fits(name: string, search: string): boolean {
  if (search === '*') return true;
  const isLoose = /(?<!\\)~1$/.test(search);
  const text = search
    .replace(/(?<!\\)~1$/, '')
    .replaceAll(/\\(.)/g, '$1')
    .trim()
    .toLowerCase();
  const wanted = name.toLowerCase();
  return isLoose ? wanted.split(/\s+/).some(word => areNearlySame(word, text)) : wanted.includes(text);
}

/** Filters come as JSON. A range holds the least and the most. */
export function searchClubs({
  customFields,
  customRanges,
  limit,
  offset,
  search = '',
}: Request['query']): readonly Club[] {
  const { 'guild.extendedAttributes.countryCode': country, 'guild.inviteStatus': kind } = parsed(customFields);
  const [least = 0, most = Infinity] = (parsed(customRanges)['guild.memberCount'] ?? []) as number[];
  const first = Number(offset) || 0;
  return allClubs()
    .filter(club => club.kind !== 'SECRET' && fits(club.name, search))
    .filter(club => (!country || club.country === country) && (!kind || club.kind === kind))
    .filter(({ members }) => members.size >= least && members.size <= most)
    .slice(first, first + Math.min(Number(limit) || kMostFound, kMostFound));
}
