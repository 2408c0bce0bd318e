import { expect, it } from 'vitest';
import type { UserModel } from '@/features/players';
import { GuildModel } from './GuildModel';

const member = (playerId: string, more = {}) => ({ playerId, version: 1, joinDate: 5, roles: ['MEMBER'], ...more });
const full = (guild: object, ...members: ReturnType<typeof member>[]) =>
  new GuildModel({ data: { guild: { guildId: 7, ...guild }, members: { members } } });

it('takes declared fields alone, and those of the record itself before its attributes', () => {
  const record = JSON.parse(`{
    "name": "Night Owls", "memberCount": "7", "isEvil": true, "__proto__": { "guildIcon": "x" },
    "attributes": { "name": "Old Owls", "description": "Hoot", "countryCode": "FR" },
    "extendedAttributes": { "countryCode": "DE" }, "meta": { "guildProfile": { "guildIcon": "owls" } }
  }`) as object;
  const guild = full(record);
  expect([guild.guildId, guild.name, guild.description, guild.countryCode, guild.memberCount]).toEqual([
    '7',
    'Night Owls',
    'Hoot',
    'DE',
    7,
  ]);
  expect([guild.guildIcon, 'isEvil' in guild, guild.memberUserPlids]).toEqual(['owls', false, []]);
  guild.updateFromGuildMeta({ guildTrophyBoost: { expiration: 9 }, guildProfile: null });
  expect([guild.guildIcon, guild.meta?.guildTrophyBoost]).toEqual(['owls', { expiration: 9 }]);
});

it('counts each member once, however often they are told of, and keeps what is newest of them', () => {
  const guild = full({ memberCount: '2' }, member('1'), member('2', { version: 4, roles: ['OFFICER'] }));
  const [, officer] = guild.members!;
  for (const _ of [1, 2]) guild.addMember(member('3'));
  expect([guild.memberCount, guild.memberUserPlids]).toEqual([3, [1, 2, 3]]);
  for (const _ of [1, 2]) guild.removeMember('1');
  expect([guild.memberCount, guild.memberUserPlids]).toEqual([2, [2, 3]]);
  guild.updateMembers({ members: [member('2', { version: 3 }), member('3')] });
  expect([guild.members![0], officer!.roles]).toEqual([officer, ['OFFICER']]);
});

it('finds friends, and answers the same list until something changes', () => {
  const guild = full({}, member('1'), member('2'));
  const friends = [2, 3].map(id => ({ vantrel_account_id: id }) as UserModel);
  const found = guild.guildFriendMembers(friends);
  expect(found).toEqual([friends[0]]);
  expect(guild.guildFriendMembers(friends)).toBe(found);
  guild.addMember(member('3'));
  expect(guild.guildFriendMembers(friends)).toEqual(friends);
});
