import { playerById, type Player } from '../players';
import { memory, now, type Scenario } from '../service';
import { clubFolk } from './clubFolk';
import type { Club, Member, Pending, Role } from './clubWords';
import {
  kInkClub,
  kLighthouseReaders,
  kPaperBoats,
  plannedClubs,
  rolesInInkClub,
  waitingForInkClub,
  type PlannedClub,
} from './plannedClubs';

export const kMostMembers = 50;
/** In seconds: how long requests and invitations live, and for how long a club stays closed to whom it has turned away. */
export const kWeek = 7 * 24 * 3600;
const kHour = 3600;
const kDay = 24 * kHour;

/** The server's time. */
export const seconds = (): number => Math.floor(now() / 1000);

const accountOf = (id: number): number => playerById(id)!.plid;
const kLeo = 103;
/** An account that the game server does not know. */
const kStranger = 9991;

const pendingSince = (hours: number, playerId: number, inviterId?: number): Pending => ({
  playerId,
  createdTimestamp: seconds() - hours * kHour,
  ...(inviterId && { inviterId }),
});

/** The first one leads, and the last one has just come. */
function membersOf(accounts: readonly number[], rolesOf: (account: number) => readonly Role[] = () => []) {
  const memberAt = (playerId: number, place: number): Member => ({
    playerId,
    joinDate: seconds() - (place === accounts.length - 1 ? 2 * kHour : (400 - 7 * place) * kDay),
    roles: place === 0 ? ['CREATOR', 'LEADER', 'MEMBER'] : [...rolesOf(playerId), 'MEMBER'],
    version: 1,
  });
  return new Map(accounts.map((account, place) => [account, memberAt(account, place)]));
}

export const newClub = (fields: Pick<Club, 'id' | 'name' | 'members'> & Partial<Club>): Club => ({
  description: '',
  kind: 'OPEN',
  country: 'ZZ',
  sign: 'book',
  tier: 'guilds-bronze-1',
  requests: new Map(),
  invitations: new Map(),
  turnedAway: new Map(),
  isLocked: false,
  refusesAll: false,
  ...fields,
});

function clubFrom({ known = [], size, ...planned }: PlannedClub, id: number, folk: number[], scenario: Scenario): Club {
  const isInkClub = id === kInkClub;
  // Players whom others know join nothing before they have played.
  const accounts = scenario === 'everyday' ? known.map(accountOf) : [];
  const others = [...folk.splice(0, size - accounts.length - Number(isInkClub)), ...(isInkClub ? [kStranger] : [])];
  const all = [...accounts.slice(0, -1), ...others, ...accounts.slice(-1)];
  const rolesOf = (account: number) => (isInkClub && rolesInInkClub.get(account)) || [];
  return newClub({ ...planned, id, tier: `guilds-${planned.tier}`, members: membersOf(all, rolesOf) });
}

const clubs = memory(scenario => {
  const folk = clubFolk.map(({ id }) => accountOf(id));
  const all = new Map(
    plannedClubs.map((planned, index) => [kInkClub + index, clubFrom(planned, kInkClub + index, folk, scenario)]),
  );
  if (scenario === 'everyday') {
    const [leo, boats] = [accountOf(kLeo), all.get(kPaperBoats)!];
    for (const [id, hours] of waitingForInkClub) {
      const request = pendingSince(hours, accountOf(id));
      all.get(kInkClub)!.requests.set(request.playerId, request);
    }
    all.get(kLighthouseReaders)!.requests.set(leo, pendingSince(20, leo));
    boats.invitations.set(leo, pendingSince(5, leo, [...boats.members.keys()][0]));
  }
  return all;
});

export const allClubs = (): readonly Club[] => [...clubs.now.values()];
export const clubById = (id: unknown): Club | undefined => clubs.now.get(Number(id));
export const clubOf = (account: number): Club | undefined => allClubs().find(({ members }) => members.has(account));
export const addClub = (club: Club): unknown => clubs.now.set(club.id, club);
/** No two clubs have had the same. */
const ids = memory(() => ({ last: 0 }));
export const nextClubId = (): number => (ids.now.last = Math.max(ids.now.last, ...clubs.now.keys()) + 1);
export const endClub = ({ id }: Club): unknown => clubs.now.delete(id);

/** Whether the conversation is that of the player's own club. */
export const isOwnClubChat = ({ plid }: Pick<Player, 'plid'>, conversationId: string): boolean =>
  clubById(/^guild:(\d+)$/.exec(conversationId)?.[1])?.members.has(plid) ?? false;

export const isFull = ({ members }: Club): boolean => members.size >= kMostMembers;
export const leads = ({ members }: Club, account: number): boolean =>
  members.get(account)?.roles.includes('LEADER') ?? false;
export const mayRefuse = (club: Club, account: number): boolean =>
  leads(club, account) || (club.members.get(account)?.roles.includes('OFFICER') ?? false);

/** Those that have not run out. */
export const alive = (all: ReadonlyMap<number, Pending>): readonly Pending[] =>
  [...all.values()].filter(({ createdTimestamp }) => createdTimestamp + kWeek > seconds());
export const isAlive = (all: ReadonlyMap<number, Pending>, account: number): boolean =>
  alive(all).some(({ playerId }) => playerId === account);
