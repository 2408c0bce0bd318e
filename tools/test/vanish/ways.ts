/** How what a screen shows can go, while it is open. */
import { kDayInMillis } from '@/core/time/TimeConstants';
import { packages } from '@simulator/server/catalogue';
import { allChallenges, end as endChallenge } from '@simulator/server/challenges/challenges';
import { clubById, clubOf } from '@simulator/server/clubs/clubs';
import { changeRole, end as endClub, promote, removeMember } from '@simulator/server/clubs/membership';
import { controls, type ServerState } from '@simulator/server/control';
import { games } from '@simulator/server/games/games';
import { outcasts } from '@simulator/server/outcasts';
import { playerCalled, players } from '@simulator/server/players';
import { purseOf, tellPurse } from '@simulator/server/purses';
import { now } from '@simulator/server/service';
import { changeConfig } from '@simulator/server/services/config';
import { changeExperiment, variablesOf } from '@simulator/server/services/experiments';
import { tileBoxOf } from '@simulator/server/tileSets';
import { skip, turn } from '../playInMemory';
import { changePlayer, disturb } from '../players';
import type { TestApp } from '../TestPhone';

export interface Tools {
  readonly app: TestApp;
  readonly setOnline: (isOnline: boolean) => void;
}
export type Way = (tools: Tools) => unknown;
/** By name. */
export type Ways = Readonly<Record<string, Way>>;

const maya = () => playerCalled('Maya')!;
const ownClub = () => clubOf(maya().plid)!;

export const ofPlayer = (name = 'Tomás'): Ways => ({
  blocked: () => changePlayer(name, { 'Blocked by Maya': true }),
  banned: () => changePlayer(name, { Banned: true }),
  'account deleted': () => {
    const { id } = playerCalled(name)!;
    games.now.all = games.now.all.filter(({ playerIds }) => !playerIds.includes(id));
    players.now = players.now.filter(player => player.id !== id);
  },
});

export const ofGame = (id: number): Ways => ({
  resigned: async () => {
    await turn('Games', 'Player', 'Tomás');
    await turn('Games', 'Resigns', null);
  },
  'game deleted': () => {
    games.now.all = games.now.all.filter(each => each.id !== id);
  },
});

export const ofClub: Ways = {
  'thrown out': () => removeMember(ownClub(), maya().plid, false),
  dissolved: () => endClub(ownClub()),
};
/** What has to be done before. */
export const leadClub = (): unknown => promote(ownClub(), ownClub().members.get(maya().plid)!, 'LEADER');
export const ofLeader: Ways = {
  'rights gone': () => changeRole(ownClub(), playerCalled('Greta')!.plid, maya().plid, 'LEADER', false),
};
export const ofOtherClub = (id: number): Ways => ({ 'club dissolved': () => endClub(clubById(id)!) });

const events = ['A week runs', 'Events run', 'A daily challenge runs', 'Quick play runs', 'Minigames run'];
export const ofEvent: Ways = {
  'events over': () => [...allChallenges()].forEach(endChallenge),
  'events withdrawn': async () => {
    for (const name of events) await turn('Challenges', name, false);
  },
  'next day': () => skip(kDayInMillis),
  'next week': () => skip(7 * kDayInMillis),
};
export const ofSeason: Ways = {
  'season over': () => turn('Season', 'End the season', null),
  'VIP ended': () => turn('Season', 'Has the VIP side', false),
};
export const ofCollection: Ways = { 'collection over': () => turn('Collections', 'Orbit ends in ten seconds', null) };

export const ofGoods: Ways = {
  'not owned': () => {
    purseOf(maya()).items.clear();
    const tiles = tileBoxOf(maya());
    tiles.sets.clear();
    Object.assign(tiles, { equipped: 'default' });
    tellPurse(maya());
  },
};
export const ofSales: Ways = {
  'not sold': () => {
    for (const each of packages.now.values()) Object.assign(each, { isOffered: false, updatedAt: now() });
  },
};

type Named = { readonly name: string; readonly fields: Readonly<Record<string, unknown>> };
function listed(service: string, list: string): readonly Named[] {
  const { services } = controls['GET state']!({ body: null }) as ServerState;
  const { switches } = services.find(({ title }) => title === service)!;
  return switches.find(({ name }) => name === list)!.value as readonly Named[];
}

export const ofFeature: Ways = {
  'switched off': () => {
    for (const { name } of listed('Experiments', 'Name')) {
      if (variablesOf(name).enabled !== undefined) changeExperiment(name, { enabled: false });
    }
    for (const { name, fields } of listed('Configuration', 'Key')) {
      if (fields.Value === true && /enabled$|^enable|^Is.*On$/i.test(name)) changeConfig(name, false);
    }
  },
};

/** What can befall any screen. */
export const ofAll: Ways = { 'token refused': () => disturb('*', 403), offline: ({ setOnline }) => setOnline(false) };
export const ofAccount: Ways = { 'own account deleted': () => outcasts.now.set(maya().id, 'deleted') };
