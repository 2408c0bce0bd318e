import { queryOf } from '@/core/utils/addresses';
import { defaultDeepLinkParameters, type DeepLinkParameters } from './vocabulary/DeepLinkParameters';

/** Names with a meaning of their own in every object. */
const isReserved = (name: string): boolean => ['__proto__', 'constructor', 'prototype'].includes(name);

/** What a word's letters spell is no value: "true" and "null" are words like any other. */
const texts: ReadonlySet<string> = new Set(['qv_word']);
const wholeNumbers: ReadonlySet<string> = new Set(['qv_game_id', 'qv_guild_id', 'qv_opponent_id', 'qv_user_id']);

/** Long ids, which no number holds exactly, stay texts. */
const isExact = (value: unknown): boolean =>
  typeof value !== 'number' || Number.isSafeInteger(value) || (Number.isFinite(value) && !Number.isInteger(value));

function valueOf(text: string): unknown {
  try {
    const value: unknown = JSON.parse(text, (name, inner: unknown) => (isReserved(name) ? undefined : inner));
    return isExact(value) ? value : text;
  } catch {
    return text;
  }
}

/** The parameters in a link's query. Of a name that repeats, the first counts. */
export function parseNormalLinkParameters(link: string): DeepLinkParameters {
  const found = new Map<string, unknown>();
  for (const [name, text] of queryOf(link)) {
    if (found.has(name) || isReserved(name)) continue;
    const value = texts.has(name) ? text : valueOf(text);
    if (!wholeNumbers.has(name) || Number.isSafeInteger(value)) found.set(name, value);
  }
  return { ...defaultDeepLinkParameters(), ...Object.fromEntries(found), link };
}
