import type { DebugMenuStores } from '@/debug/DebugMenuStores';

const moment = (milliseconds: number): string => new Date(milliseconds).toLocaleString();
const inSeconds = (milliseconds: number): number => milliseconds / 1000;
const rows = (table: Readonly<Record<string, unknown>>): ReadonlyMap<string, unknown> =>
  new Map(Object.entries(table).map(([label, value]) => [label, typeof value === 'boolean' ? String(value) : value]));

/** What keeps the bots from beginning a game: the first that is true. */
export function generalCriteria({
  basePracticePartnersStore: partners,
  gameStore,
}: DebugMenuStores): ReadonlyMap<string, unknown> {
  const { conditions, loginTimeForAutostart, settings } = partners;
  const { activeGames, pendingAutostartGame } = partners.games;
  const { displayName = '', isOpenPracticePartnerBot = '' } = pendingAutostartGame?.opponent ?? {};
  return rows({
    'feature NOT enabled?': !partners.isEnabled,
    'has NOT fetched games since launch?': !gameStore.hasFetchedGamesSinceColdLaunch,
    'pending autostart game?': pendingAutostartGame !== undefined,
    '(pending autostart game bot [is OPP?])': `${displayName} [${isOpenPracticePartnerBot}]`,
    'autogame create retry in cooldown': partners.isAutoGameCreateRetryInCooldown,
    'autogame create retry count': partners.autoGameCreateRetryCount,
    'has player opted out?': conditions.optedOutOfAutostart,
    'opp games > autostartGameCap?': activeGames.length >= settings.autostartGameCap,
    '(active opp games count)': activeGames.length,
    '(autostart game cap)': settings.autostartGameCap,
    'missing next bot?': !partners.bots.nextBotId,
    'your turn pvp games > pvp_moves_minimum?': conditions.yourTurnGamesCount > settings.pvpMoveThreshold,
    '(your turn games count)': conditions.yourTurnGamesCount,
    '(pvp_moves_minimum)': settings.pvpMoveThreshold,
    'should suppress autostart?': conditions.shouldSuppressAutostart,
    '(suppress autostart reasons)': JSON.stringify([...partners.autostartSuppressionReasons]),
    'first autostart delayed?': conditions.isFirstAutostartDelayed,
    '(is login time for autostart ready)': partners.isLoginTimeForAutostartReady,
    '(login time for autostart)': loginTimeForAutostart === undefined ? '' : moment(loginTimeForAutostart),
    '(first autostart delay seconds)': settings.firstAutostartDelaySeconds,
  });
}

export function cooldown({ basePracticePartnersStore: partners }: DebugMenuStores): ReadonlyMap<string, unknown> {
  const { conditions, lastAutostartTimestamp = 0 } = partners;
  const { autostartCooldownInMillis } = conditions;
  const lastDecline = conditions.lastDeclineTimestamp ?? 0;
  return rows({
    'is autostart on cooldown?': conditions.isAutostartOnCooldown,
    'autostart cooldown array': partners.settings.autostartCooldownArray.join(),
    'autostart attempt number': partners.autostartAttemptNumber,
    'autostart cooldown seconds': inSeconds(autostartCooldownInMillis),
    'cooldown seconds remaining': inSeconds(conditions.cooldownMillisRemaining),
    'last autostart timestamp': moment(lastAutostartTimestamp),
    '(projected end of cooldown autostart)': moment(lastAutostartTimestamp + autostartCooldownInMillis),
    'last decline timestamp': moment(lastDecline),
    '(projected end of cooldown decline)': moment(lastDecline + autostartCooldownInMillis),
    'current time': moment(Date.now()),
  });
}

export function forcedAutostart({
  basePracticePartnersForcedAutostartStore: planned,
  gameStore,
  optimizationStore,
  remoteStorageStore,
}: DebugMenuStores): ReadonlyMap<string, unknown> {
  return rows({
    isForcedAutostartEnabled: planned.isForcedAutostartEnabled,
    'remote storage sync in progress': remoteStorageStore.isSyncInProgress,
    'currently scheduling games': planned.isSchedulingGames,
    hasScheduledAutostartGamesOnDevice: planned.hasScheduledAutostartGamesOnDevice,
    hasScheduledAutostartGames: planned.hasScheduledAutostartGames,
    readyForProcessing: planned.isReadyForProcessing,
    'check 1': `isAvailableFromNetwork ${optimizationStore.isAvailableFromNetwork}`,
    'check 2': `isFirstFetchComplete ${remoteStorageStore.isFirstFetchComplete}`,
    'check 3': `hasFetchedGamesSinceColdLaunch ${gameStore.hasFetchedGamesSinceColdLaunch}`,
  });
}
