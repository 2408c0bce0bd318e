/*
 * Checks that a name alone can settle family, glyph and colour, that a wrong scene or glyph stops
 * with an error naming it, and that a drawing does not depend on its turn. The expected values
 * rest on rules.json, so a change there can break them.
 */
import { describe, expect, it } from 'vitest';
import { lookOf, readCatalogue } from './catalogue.ts';
import { drawingOf } from './render.ts';

describe('a picture known by its name alone', () => {
  it.each([
    ['icon_games_on', 'tabOn', 'squares-four'],
    ['icon_chat_mute_off', 'sign', 'speaker-slash'],
    ['icon_start_practice_mode', 'sign', 'robot'],
    ['icon_add_friend', 'chip', 'users'],
    ['icon_coin_extra_large', 'token', 'coin'],
    ['mystery_box_gold_06', 'box', 'package'],
    ['bg_margenta_ribbon', 'ribbon', 'sparkle'],
    ['bg_clubs_boost', 'backdrop', 'rocket-launch'],
  ])('%s is a %s with %s', (name, family, glyph) => {
    expect(lookOf(name, {})).toMatchObject({ family, glyph });
  });

  it('takes its colour from a metal before all other words', () => {
    expect(lookOf('icon_medal_silver', {}).colour).toBe('silver');
    expect(lookOf('icon_fastplay', {}).colour).toBe('#F76432');
  });
});

it('says which picture asks for something that is not there', () => {
  expect(() => lookOf('icon_x', { scene: 'nowhere' })).toThrow('icon_x: there is no scene "nowhere"');
  // An unknown glyph passes through lookOf unchecked; the error comes only with the drawing.
  expect(() => drawingOf(lookOf('icon_x', { glyph: 'no-such-glyph' }))).toThrow('no-such-glyph');
});

it('draws the same picture whatever was drawn before it', () => {
  const looks = readCatalogue();
  const forwards = new Map(looks.map(look => [look.name, drawingOf(look)]));
  // Going backwards gives the pictures other predecessors, so a counter or id carried over between
  // drawings would change the text.
  for (const look of looks.toReversed()) expect(drawingOf(look)).toBe(forwards.get(look.name));
});
