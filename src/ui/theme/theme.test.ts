/*
 * Checks the theme's colour helpers, its colour tables and its style cache. One mock takes the
 * place of the logger for all tests here, so that they can count the errors which the helpers
 * report. Its calls are cleared after each test, so every count starts from zero.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { LoggingService } from '@/core/logging/LoggingService';
import {
  adjustHexOpacity,
  combineColors,
  findSectionGradientHexColors,
  HexOpacity,
  shadeColor,
  validateHTMLColorHex,
} from './colourHelpers';
import { StyleCache } from './StyleCache';
import * as tokens from './tokens';

const error = vi.fn();
DependencyContainer.override(ServiceTypes.Logging, { error } as Partial<LoggingService> as LoggingService);
afterEach(() => error.mockClear());

it('gives table colours an opacity', () => {
  // An opacity is a share of 255 in two hex digits: 0.35 gives 89.25, rounded to 89, which is 59
  // in hex.
  expect([0, 0.35, 1].map(HexOpacity)).toEqual(['00', '59', 'ff']);
  expect(adjustHexOpacity('#2C2146', 0.5)).toBe('#2C214680');
  // An opacity that the colour already has is replaced, not added to.
  expect(adjustHexOpacity('#FFFFFF59', 0)).toBe('#FFFFFF00');
  expect(adjustHexOpacity(undefined, 0.5)).toBeUndefined();
});

it('shades colours and reports what is none', () => {
  // Each channel is scaled: 128 × 0.8 is 102.4 and 128 × 1.8 is 230.4, while white stops at 255.
  const shades = [shadeColor('#808080', -20), shadeColor('#808080', 80), shadeColor('#ffffff', 80), shadeColor('', 10)];
  expect(shades).toEqual(['rgb(102,102,102)', 'rgb(230,230,230)', 'rgb(255,255,255)', 'transparent']);
  expect(error).not.toHaveBeenCalled();
  expect(shadeColor('red', 10)).toBe('red');
  expect(error).toHaveBeenCalledTimes(1);
});

it('lays a see-through colour over another', () => {
  // 33 in hex is a fifth of 255, so white keeps 255 × 0.8 = 204.
  expect(combineColors('#ffffff', '#00000033')).toBe('rgba(204, 204, 204, 1)');
  expect(combineColors('#ffffff', 'black')).toBe('#ffffff');
  expect(combineColors('#ffffff00', '#00000000')).toBe('rgba(0, 0, 0, 0)');
});

it('cuts a gradient into sections without a seam', () => {
  // Half of 255 rounds up to 128, 80 in hex, and both sections meet in it.
  expect(findSectionGradientHexColors('#000000', '#0000ff', 2)).toEqual([
    { startColor: '#000000', endColor: '#000080' },
    { startColor: '#000080', endColor: '#0000ff' },
  ]);
  expect(findSectionGradientHexColors('#000000', '#0000ff', 0)).toEqual([]);
});

it('holds colours to which an opacity can be added', () => {
  const tables = Object.entries(tokens).filter(([name]) => /Colors?$/.test(name));
  const colours = tables.flatMap(([, table]) => JSON.stringify(table).match(/"#[^"]*"/g) ?? []);
  // Guards the next check, which an empty list would pass.
  expect(colours.length).toBeGreaterThan(100);
  expect(colours.map(colour => colour.slice(1, -1)).filter(colour => !validateHTMLColorHex(colour))).toEqual([]);
});

it('builds the styles of equal arguments once', () => {
  const factory = vi.fn((width: number, colour = 'red', theme?: object) => ({ box: { width, colour, theme } }));
  const cache = new StyleCache(factory);
  // Alike in content but separate objects, so winter must not get summer's style.
  const [summer, winter] = [{ name: 'season' }, { name: 'season' }];
  expect(cache.getOrCreateStyle(10).box.colour).toBe('red');
  expect(cache.getOrCreateStyle(10, 'blue', summer)).toBe(cache.getOrCreateStyle(10, 'blue', summer));
  expect(cache.getOrCreateStyle(10, 'blue', winter).box.theme).toBe(winter);
  expect(factory).toHaveBeenCalledTimes(3);
});

it('forgets old styles when measured values never repeat', () => {
  const factory = vi.fn((width: number) => ({ box: { width } }));
  const cache = new StyleCache(factory);
  for (let width = 0; width < 2000; width += 1) cache.getOrCreateStyle(width);
  cache.getOrCreateStyle(0);
  // 2000 widths, and one more call because width 0 had been dropped by then.
  expect(factory).toHaveBeenCalledTimes(2001);
  expect(cache.getOrCreateStyle(0)).toBe(cache.getOrCreateStyle(0));
});
