/*
 * Keeps the documents that devices store remotely, one per account and name, each with a version.
 * Requests pass through `ownBlob`, which finds the player, refuses other people's blobs and wraps
 * the answer; the handler inside only decides on a status. Writes by devices, by the panel and by
 * `changeBlob` all end in `put`, so each gets a new version and a device with an older one
 * notices. The panel can also make saves fail in several ways.
 */
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { RemoteStorageStatusCodes as Status } from '@/core/remote-storage/RemoteStorageStatusCodes';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { playerOf } from '../accounts';
import { weekOfClub } from '../clubs/league';
import { kInkClub } from '../clubs/plannedClubs';
import { points } from '../leaderboards/pointsOfTheWeek';
import { playerCalled, players, type Player } from '../players';
import { kTides } from '../season/plannedSeasons';
import { choice, memory, named, now, refuse, service, type Request } from '../service';

type Blob = { readonly text: string; readonly version: number };

const kClientData = 'ClientData';
const kMaxLength = 1_000_000;

/**
 * Routes, panel and planned blobs must all build their keys here, or they would miss each other's
 * documents.
 */
const keyOf = ({ plid }: Pick<Player, 'plid'>, name: string) => `${plid} ${name}`;

/** What clubs explain once. */
const clubTips = {
  hasSeenChatTooltip: true,
  hasSeenCommunityGuidelineFTUE: true,
  hasSeenFriendsRelocationTooltip: true,
  hasSeenInfoTooltip: true,
  hasSeenLeaderOfficerFTUE: true,
};

/** All but twelve of what she has won this week. */
function mayasSeenTrophies(): object {
  // With 30 trophies won, 18 count as seen. The start of the week goes from milliseconds to
  // seconds.
  const { startsAt, trophies } = weekOfClub(kInkClub)!;
  return {
    currentMemberLastSeenGuildLeaderboardScore: (trophies.get(kInkClub)?.get(playerCalled('Maya')!.plid) ?? 0) - 12,
    lastSeenScoreGuildId: String(kInkClub),
    lastSeenScoreWeek: Math.round(startsAt / 1000),
  };
}

/** She was second, and has had her box on Monday. */
const mayasSeenResults = () => ({
  lastSeenPreviousLeaderboardId: `${points.name()}_${Math.round(points.weekOf(1)!.endsAt / 1000)}`,
});

/**
 * Maya has long been sending stickers: the board reminds her of them tomorrow. She knows of days in a row, too, knows
 * her way about her club, and has seen the season begin.
 */
function mayasBlob(): [string, Blob] {
  // The reminder was shown just now and its cooldown is a day, which puts the next one at
  // tomorrow.
  const counters = {
    lastTimeMovePlayedWithSticker: now() - 2 * kDayInMillis,
    lastTimeReminderPromptShowed: now(),
    movesPlayedWithSticker: 12,
    movesUntilNextFtue: 0,
    reminderPromptCurrentCooldown: kDayInMillis,
  };
  // `knowsLevels` is declared further down; that works because `blobs`, which calls this, comes
  // later still.
  return [
    keyOf(playerCalled('Maya')!, kClientData),
    {
      text: JSON.stringify({
        ...knowsLevels,
        [DomainStoreTypes.Stickers]: counters,
        [ScreenStoreTypes.Guilds]: clubTips,
        [DomainStoreTypes.GuildsLeaderboard]: mayasSeenTrophies(),
        [ScreenStoreTypes.RewardedLeaderboards]: mayasSeenResults(),
        [ScreenStoreTypes.PersonalDailyGoalsStreaks]: { hasSeenFTUE: true },
        [DomainStoreTypes.SeasonPass]: { ftueSeen: true, lastSeasonStartedId: kTides, lastSeasonTimestamp: now() },
      }),
      version: 0,
    },
  ];
}

/** Players above the first level have seen the introduction to levels. */
const knowsLevels = { [DomainStoreTypes.Achievements]: { achievementLaunchFTUEShown: true } };

/**
 * Maya is left out because her fuller document has the same key, and in a Map the later entry
 * would replace it.
 */
const othersBlobs = () =>
  players.now
    .filter(({ called, level, plid }) => called !== 'Maya' && level > 1 && plid > 0)
    .map((player): [string, Blob] => [keyOf(player, kClientData), { text: JSON.stringify(knowsLevels), version: 0 }]);

/** What players keep here, by account id and name. */
const blobs = memory(scenario => new Map<string, Blob>(scenario === 'everyday' ? [mayasBlob(), ...othersBlobs()] : []));
const casOf = ({ version }: Blob) => `v${version}`;

/** A blob that was deleted and made anew is another version, too. */
const lastVersion = memory(() => 0);
/**
 * One counter serves all blobs, so versions rise but need not be consecutive within one blob. The
 * planned ones start at 0, and the first write gets 1.
 */
const put = (key: string, text: string): Blob => {
  const blob = { text, version: ++lastVersion.now };
  blobs.now.set(key, blob);
  return blob;
};

/** What becomes of every save. */
export const saveFates = ['are stored', 'are stored, but never confirmed', 'are refused', 'lose every race'] as const;
const saves = memory((): (typeof saveFates)[number] => 'are stored');

/** Changes a part of what a player keeps, as another device does. */
export function changeBlob(player: Pick<Player, 'plid'>, part: string, fields: object): void {
  // Merges one level deep: the given fields replace their namesakes in the part, while its other
  // fields and the other parts stay. A missing document starts out empty. The version changes even
  // if the fields are the same.
  const key = keyOf(player, kClientData);
  const document = JSON.parse(blobs.now.get(key)?.text ?? '{}') as Record<string, object | undefined>;
  put(key, JSON.stringify({ ...document, [part]: { ...document[part], ...fields } }));
}

const denied = (status_code: string, reason: string) => ({
  status_code,
  data: {},
  error_data: { message: 'The request is refused', reason, save: '' },
});

/** A route to one blob, for its owner only. */
const ownBlob =
  (answer: (request: Request, blob: Blob | undefined, key: string) => { status: string; data?: object }) =>
  (request: Request) => {
    const { authorization = '' } = request.headers;
    const { name = '' } = request.params;
    // Reading sends the id in the query, saving may send it in the body. Without either this
    // becomes the text 'undefined', which fits no account and is denied below.
    const userId = String(request.query.user_id ?? request.body?.user_id);
    // The scheme is cut off here, since `playerOf` is given the bare token in place of the whole
    // header.
    const player = authorization.startsWith('token ')
      ? playerOf({ headers: { authorization: authorization.slice('token '.length) } })
      : undefined;
    if (!player) return denied(Status.AuthFailed, 'The token belongs to no player');
    if (userId !== String(player.plid)) return denied(Status.AccessViolation, 'This blob is private');
    const key = keyOf(player, name);
    const { status, data = {} } = answer(request, blobs.now.get(key), key);
    const isError = status === Status.InvalidPayload;
    const result = { status_code: status, data, error_data: isError ? { reason: 'This is no document' } : [] };
    // The outer status tells only that the request was let in; whether the blob was read or saved
    // stands in the inner `status_code`. A lost race therefore arrives inside an outer success.
    return { status_code: Status.Success, data: { [name]: { [userId]: result } }, error_data: [] };
  };

/**
 * A number such as '12' is valid JSON but no document. The length is checked before parsing, so an
 * overlong text is never parsed.
 */
const isDocument = (value: unknown): value is string => {
  try {
    return typeof value === 'string' && value.length <= kMaxLength && typeof JSON.parse(value) === 'object';
  } catch {
    return false;
  }
};

const save = ownBlob(({ body }, blob, key) => {
  // A refusal chosen on the panel looks just like a broken document to the device.
  if (!isDocument(body.value) || saves.now === 'are refused') return { status: Status.InvalidPayload };
  const expected = blob ? casOf(blob) : '';
  const isCreated = blob !== undefined || body.create_on_null === 'true';
  // The device must name the version it started from. If v3 is stored, a save based on v2 fails
  // and is told v3, with which it can try again. A first save needs `create_on_null` as the text
  // 'true'. Under 'lose every race' even the right version fails.
  if (body.cas !== expected || !isCreated || saves.now === 'lose every race')
    return { status: Status.Failure, data: { cas: expected } };
  return { status: Status.Success, data: { cas: casOf(put(key, body.value)) } };
});

export default service({
  title: 'Storage',
  routes: {
    'GET storage/private_blobs/:name': ownBlob(({ query }, blob) => {
      if (!blob) return { status: Status.Failure };
      const cas = casOf(blob);
      // A device that already has this version gets no text again; `cas_only` leaves the text out
      // as well.
      if (query.cas === cas) return { status: Status.NotModified, data: { cas } };
      return { status: Status.Success, data: query.cas_only === 'true' ? { cas } : { cas, blob: blob.text } };
    }),
    'PUT storage/private_blobs/:name': request => {
      // Saved before the fate is looked at: the blob is stored although the device hears only of a
      // timeout, so its next try meets a newer version.
      const answer = save(request);
      return saves.now === 'are stored, but never confirmed' ? refuse(504) : answer;
    },
    'DELETE storage/private_blobs/:name': ownBlob((_request, blob, key) => {
      // Deleting asks for no version. A second delete finds nothing and reports failure.
      blobs.now.delete(key);
      return { status: blob ? Status.Success : Status.Failure };
    }),
  },
  switches: {
    Saves: choice(
      saveFates,
      () => saves.now,
      fate => (saves.now = fate),
    ),
    Player: named(
      () =>
        players.now.map(player => {
          const blob = blobs.now.get(keyOf(player, kClientData));
          const note = 'A change here is that of another device.';
          const Document: unknown = JSON.parse(blob?.text ?? '{}');
          return { name: player.called, fields: { Document }, isChanged: blob !== undefined, note };
        }),
      ({ name, fields }) => {
        const player = playerCalled(name);
        if (!player) return;
        // Cleared on the panel, the fields are missing, and the document goes with them.
        const key = keyOf(player, kClientData);
        if (fields) put(key, JSON.stringify(fields.Document));
        else blobs.now.delete(key);
      },
    ),
  },
});
