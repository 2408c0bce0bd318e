// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { ConfigStore } from '@/core/config/ConfigStore';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { EventEmitterService } from '@/core/events/EventEmitterService';
import type { PresenceStore } from '@/features/players';
import type { ProfileFrames } from '../pictures/getProfileFrameUrl';
import { AvatarSize } from '../theme/tokens';
import { Avatar, type AvatarProps } from './Avatar';
import { getProfileFrameSize } from './Avatar';
import { AchievementEmblem, type AvatarUser } from './avatarParts';

vi.mock('./PresenceDot', () => ({ PresenceDot: () => <i data-testid="dot" /> }));

const config = { initialized: true, getString: () => '' } as Partial<ConfigStore> as ConfigStore;
DependencyContainer.override(DomainStoreTypes.Config, config)
  .override(DomainStoreTypes.Presence, { isOnline: () => true } as Partial<PresenceStore> as PresenceStore)
  .override(ScreenStoreTypes.ProfileFrames, { initialized: true, profileFramesBaseUrl: 'https://f/' } as ProfileFrames)
  .override(ServiceTypes.EventEmitter, { emit: () => {} } as Partial<EventEmitterService> as EventEmitterService);
const greta: AvatarUser = {
  id: 7,
  firstInitial: 'G',
  isCurrentUser: false,
  isOpenPracticePartnerBot: false,
  isCelebribot: false,
  profileFrameImage: 'gold',
  getImageUrl: () => null,
};

AchievementEmblem.register(async () => ({ default: () => <i data-testid="emblem" /> }));

/** Its code loads when it is first drawn. */
const emblemLoaded = (async () => {
  render(<AchievementEmblem user={greta} size={50} />);
  await screen.findByTestId('emblem');
  cleanup();
})();

/** The frames it wears, whether it is said to be online, and whether it has an emblem. */
function draw(user: Partial<AvatarUser>, props: Partial<AvatarProps> = {}) {
  const { container, unmount } = render(<Avatar includeEmblem size={50} user={{ ...greta, ...user }} {...props} />);
  const seen = {
    frames: Array.from(container.querySelectorAll('img'), image => image.src),
    isOnline: screen.queryByTestId('dot') !== null,
    hasEmblem: screen.queryByTestId('emblem') !== null,
  };
  unmount();
  return seen;
}

const gold = 'https://f/gold@3x.png';
const all = { frames: [gold], isOnline: true, hasEmblem: true };

it.each<[string, Partial<AvatarUser>, Partial<AvatarProps>, Partial<typeof all>]>([
  ['another player', {}, {}, {}],
  ['the signed-in player', { isCurrentUser: true }, {}, { isOnline: false }],
  ['the signed-in player, online', { isCurrentUser: true }, { includePresence: true }, {}],
  ['a famous bot', { isCelebribot: true }, {}, { hasEmblem: false }],
  ['no level unless asked for it', {}, { includeEmblem: undefined }, { hasEmblem: false }],
  ['no frame', {}, { includeFrame: false }, { frames: [] }],
  [
    'a frame to try on',
    {},
    { includeFrame: false, customFrameUri: { uri: 'https://f/new' } },
    { frames: ['https://f/new'] },
  ],
])('shows %s', async (_who, user, props, difference) => {
  await emblemLoaded;
  expect(draw(user, props)).toEqual({ ...all, ...difference });
});

it('tells who was pressed', () => {
  const onPress = vi.fn();
  render(<Avatar user={greta} size={50} onPress={onPress} />);
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledExactlyOnceWith(greta);
});

it('has a frame for each named size, and one that is a little larger for others', () => {
  expect([AvatarSize.Large, 48, 150].map(getProfileFrameSize)).toEqual([84, expect.closeTo(52.8), 165]);
});
