import { PixelRatio } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import type * as BuildSettings from '@/core/build/buildSettings';
import type { ConfigStore } from '@/core/config/ConfigStore';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { getAssetUrl } from './getAssetUrl';
import { getProfileFrameUrl, type ProfileFrames } from './getProfileFrameUrl';
import { getProfilePicUrl } from './getProfilePicUrl';
import { getBucketedImageSize } from './pictureSizes';
import { optimizeRemoteImageUriScale } from './remoteSources';

const kToken = '123|00112233445566778899aabbccddeeff';
vi.mock('@/core/build/buildSettings', async load => {
  const { buildSetting, ...rest } = await load<typeof BuildSettings>();
  const read = (key: string) => (key === 'socialPictureToken' ? kToken : buildSetting(key as never));
  return { ...rest, buildSetting: read };
});

const useScreen = (pixelsPerPoint: number) => {
  vi.spyOn(PixelRatio, 'get').mockReturnValue(pixelsPerPoint);
  vi.spyOn(PixelRatio, 'getPixelSizeForLayoutSize').mockImplementation(size => Math.round(size * pixelsPerPoint));
};
const config = { AvatarBaseImageUrl: 'https://a/', ProfileFrameUniqueRequestToken: '' };
const useConfig = (values: object, initialized = true) =>
  DependencyContainer.override(DomainStoreTypes.Config, {
    initialized,
    getString: (key: string) => ({ ...config, ...values })[key as 'AvatarBaseImageUrl'],
  } as unknown as ConfigStore);

afterEach(() => vi.restoreAllMocks());

it('asks for pictures in few sizes', () => {
  useScreen(3);
  const sizes = () => [31, 32, 66, 67, 170, 200].map(getBucketedImageSize);
  expect(sizes()).toEqual([64, 128, 128, 256, 256, 512]);
  vi.spyOn(DeviceInfoService, 'isLowEndDevice').mockReturnValue(true);
  expect(sizes().at(-1)).toBe(256);
});

it.each([
  ['star', 'https://b/star@3x.png?v=7'],
  ['HTTPS://c/star', 'HTTPS://c/star@3x.png?v=7'],
  ['star.webp', 'https://b/star.webp'],
  ['star@2x', 'https://b/star@2x.png'],
])('finds the asset %s', (name, url) => {
  useConfig({ ProfileFrameUniqueRequestToken: '7' });
  expect(getAssetUrl('https://b/', name, '@3x.png')).toBe(url);
});

it('knows a frame once it knows where frames are kept', () => {
  useConfig({});
  const urls = () => ['avatar_x', 'gold', null].map(profileFrameImage => getProfileFrameUrl({ profileFrameImage }));
  expect(urls()).toEqual([undefined, undefined, undefined]);
  DependencyContainer.override(ScreenStoreTypes.ProfileFrames, {
    initialized: true,
    profileFramesBaseUrl: 'https://f/',
  } as ProfileFrames);
  expect(urls()).toEqual(['https://a/avatar_x@3x.png', 'https://f/gold@3x.png', undefined]);
  useConfig({}, false);
  expect(urls()[0]).toBeUndefined();
});

const key = encodeURIComponent(kToken);

it.each([
  [
    'the social network, in the clear',
    'http://graph.facebook.com/7/picture?width=9&type=square',
    `https://graph.facebook.com/7/picture?type=square&width=128&height=128&access_token=${key}`,
  ],
  [
    'a host that ends alike',
    'https://graph.facebook.com.evil.example/7',
    'https://graph.facebook.com.evil.example/7?width=128&height=128',
  ],
  [
    'its name as a user',
    'https://graph.facebook.com@evil.example/7',
    'https://graph.facebook.com@evil.example/7?width=128&height=128',
  ],
  [
    'its name in a query',
    'https://evil.example/?to=graph.facebook.com',
    'https://evil.example/?to=graph.facebook.com&width=128&height=128',
  ],
  [
    'text encoded and not',
    'https://p/a b%20c.png?name=J%C3%BCrgen&x=ü',
    'https://p/a%20b%20c.png?name=J%C3%BCrgen&x=%C3%BC&width=128&height=128',
  ],
])('gives the key to pictures to nobody else: %s', (_what, url, asked) => {
  useScreen(2);
  expect(getProfilePicUrl(7, 50, url)).toBe(asked);
});

it('falls back on the game server’s picture, or on none', () => {
  useScreen(2);
  expect(getProfilePicUrl(7, 50)).toMatch(/\/hubix\/users\/profile_picture\?id=7&width=128&height=128$/);
  expect(getProfilePicUrl(7, 50, '', false)).toBe('');
});

it('takes art at the scale of the screen', () => {
  const uri = 'https://b/@3x/art@3x.png';
  useScreen(3);
  expect(optimizeRemoteImageUriScale(uri)).toBe(uri);
  useScreen(1);
  expect(optimizeRemoteImageUriScale(uri)).toBe('https://b/@3x/art@2x.png');
  expect(optimizeRemoteImageUriScale(undefined)).toMatch(/^data:image\/gif/);
});
