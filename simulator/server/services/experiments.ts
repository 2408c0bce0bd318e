/*
 * Answers which variant and variables the app gets for the experiments it asks about, and gives
 * other services the same view through variablesOf. The built-in defaults are merged with what
 * this server adds, then with what other features contribute at the moment of asking. A change
 * made by switch or by changeExperiment is stored as a complete group and takes the place of that
 * mixture until it is deleted. The two routes share one handler and divide the names between them,
 * so a name is answered by one of the two.
 */
import {
  AllGamesOptimizations,
  ColdLaunchOptimizations,
  WarmLaunchHubixOptimizations,
  WarmLaunchOptimizations,
} from '@/core/experiments/optimizationNames';
import { playerOf } from '../accounts';
import { celebrityVariables } from '../celebrity';
import { leagueVariables } from '../clubs/leagueDocuments';
import { collectionVariables } from '../collections/exchangeRates';
import { newsVariables } from '../news/promotions';
import { offerVariables } from '../offers';
import type { Player } from '../players';
import { withSaleChoice } from '../saleChoices';
import { seasonVariables } from '../season/seasonVariables';
import { answer, memory, named, refuse, service, type Request } from '../service';

/**
 * The app receives a group with the experiment's name beside it. Its variables are readonly, so a
 * change builds a new group.
 */
type Group = { readonly variant: string; readonly variables: Readonly<Record<string, unknown>> };

/**
 * The eager option loads the modules together with this one, so the defaults are at hand when
 * usual is built below without awaiting anything. A file matching the pattern has to export
 * experimentDefaults.
 */
const tables = import.meta.glob<Readonly<Record<string, Group['variables']>>>('/src/**/experimentDefaults.ts', {
  eager: true,
  import: 'experimentDefaults',
});

/** What the app leaves to the servers: how often its drawer may open by itself, and from which age on one may play. */
const onlyServed: Readonly<Record<string, Group['variables']>> = {
  [ColdLaunchOptimizations.ScheduledPopup]: {
    DailyGoals: { Frequency: 'LifeTime', ViewCap: 1 },
    DailyDripDaily: { Frequency: 'Day', ViewCap: 1, MidnightReset: true },
    DailyDripWeekly: { Frequency: 'Week', ViewCap: 1 },
    DailyDripMonthly: { Frequency: 'Week', ViewCap: 1 },
  },
  [ColdLaunchOptimizations.RegionalAgeGate]: {
    min_age: 13,
    ranges: [
      [10, 12],
      [13, 15],
      [16, 17],
      [18, -1],
    ],
  },
};

/** Everybody is in the group for which the app was built, in which all that is built shows. */
const usual = new Map(
  Object.values(tables)
    .flatMap(table => Object.entries(table))
    .map(([name, variables]): [string, Group] => [
      name,
      { variant: 'usual', variables: { ...variables, ...onlyServed[name] } },
    ]),
);
/**
 * Holds whole groups by experiment name, not differences. A name without an entry is as usual.
 */
const changes = memory(() => new Map<string, Group>());

/**
 * Finds the group that counts now, for one player or, without a player, for everybody. Later
 * spreads win: a variable from seasonVariables replaces one of the same name from offerVariables
 * or the defaults. The result is computed at each call, so contributions follow the state of their
 * features.
 */
const groupIn = (name: string, player?: Player): Group | undefined => {
  const group = usual.get(name);
  // Stays undefined for a name that no defaults table has, so the contributions below cannot
  // create an experiment by themselves.
  const whole = group && {
    ...group,
    variables: {
      ...group.variables,
      ...offerVariables(name, player),
      ...celebrityVariables(name),
      ...collectionVariables(name),
      ...leagueVariables(name),
      ...newsVariables(name),
      ...seasonVariables(name, player),
    },
  };
  // A stored change replaces the mixture entirely: while it stands, later contributions of offers,
  // news or the season do not come through. The sale choice is applied on top in both cases.
  return withSaleChoice(name, changes.now.get(name) ?? whole, player);
};

/** An experiment that nobody has built or changed yet. */
const kUnknown: Group = { variant: '', variables: { enabled: false } };

const kAtStart = 'The app asks when it starts.';
const kOnReturn = 'The app asks when it starts and when the player returns.';
const kAtNeed = 'The app asks when it needs it.';

/**
 * Says in the switches when the app will notice a change. The keys also decide which experiments
 * are listed there. If a name stood in several groups, the last entry would win.
 */
const notes: Record<string, string> = Object.fromEntries([
  ...Object.keys({ ...WarmLaunchOptimizations, ...WarmLaunchHubixOptimizations }).map(name => [name, kOnReturn]),
  ...Object.keys(ColdLaunchOptimizations).map(name => [name, kAtStart]),
  ...Object.keys(AllGamesOptimizations).map(name => [name, kAtNeed]),
]);

/** A signed-in player is asked for with the account that the token belongs to. */
const isHonest = (request: Request) =>
  request.body.networkId === 24 || playerOf(request)?.plid === request.body.accountId;

/** Answers for the experiments that are this server's own, as far as they are known. */
const assign = (isOwn: (name: string) => boolean) => (request: Request) => {
  const { names, attributes, appId } = request.body ?? {};
  // The pattern takes digits alone. A missing appId is turned into the text 'undefined' by test()
  // and fails, so it is refused here as well.
  if (!Array.isArray(names) || !attributes?.['request.custom.version'] || !/^\d+$/.test(appId)) {
    return refuse(400, { message: 'Name the experiments, the app and what it runs on' });
  }
  // Has to follow the check above: isHonest reads request.body directly and would throw if there
  // were none, whereas a missing body has been refused by now.
  if (!isHonest(request)) return refuse(403, { message: 'The token belongs to another account' });
  const player = playerOf(request);
  // Names of the other route are dropped without an error, and so are unknown ones further down:
  // asked for A and B with only A known, the answer holds A alone.
  const groups = (names as string[]).filter(isOwn).map(name => [name, groupIn(name, player)] as const);
  return answer(
    Object.fromEntries(groups.flatMap(([name, group]) => (group ? [[name, { experiment: name, ...group }]] : []))),
  );
};

const isHubixOwn = (name: string) => name in WarmLaunchHubixOptimizations;

/** Changes some variables for everybody, or makes the experiment as usual again. */
export function changeExperiment(name: string, variables?: Group['variables']): void {
  // Asked without a player, so what is stored is the group for everybody. An unknown experiment
  // starts from kUnknown, which makes it possible to switch on one that has no defaults.
  const group = groupIn(name) ?? kUnknown;
  // The given variables win and the others are kept as they are at this moment. A second change
  // builds on the first one, as groupIn already returns it.
  if (variables) changes.now.set(name, { ...group, variables: { ...group.variables, ...variables } });
  else changes.now.delete(name);
}
/** What an experiment means for everybody. */
export const variablesOf = (name: string): Group['variables'] => (groupIn(name) ?? kUnknown).variables;
export const isExperimentChanged = (name: string): boolean => changes.now.has(name);

type Fields = { readonly Enabled?: unknown; readonly Variant: string; readonly Variables: Group['variables'] };

/**
 * Takes enabled out of the variables so that it gets a field of its own. The field is left out
 * when the experiment has no such variable, and groupFrom then adds none on the way back.
 */
const fieldsOf = (name: string): Fields => {
  const { variant, variables } = groupIn(name) ?? kUnknown;
  const { enabled, ...others } = variables;
  return { ...(enabled !== undefined && { Enabled: enabled }), Variant: variant, Variables: others };
};

/**
 * The way back from fieldsOf. Variables are spread last, so an enabled written among them wins
 * over the field of its own.
 */
const groupFrom = ({ Enabled: enabled, Variant, Variables }: Fields): Group => ({
  variant: Variant,
  variables: { ...(enabled !== undefined && { enabled }), ...Variables },
});

export default service({
  title: 'Experiments',
  routes: {
    'POST optimize/assignments': assign(name => !isHubixOwn(name)),
    'POST hubix/assignments': assign(isHubixOwn),
  },
  switches: {
    Name: named(
      () =>
        Object.entries(notes).map(([name, note]) => ({
          name,
          fields: fieldsOf(name),
          isChanged: changes.now.has(name),
          note,
        })),
      ({ name, fields }) =>
        fields ? changes.now.set(name, groupFrom({ ...fieldsOf(name), ...fields })) : changes.now.delete(name),
    ),
  },
});
