/*
 * Decides step by step whether and when to ask a player to bring an old opponent back. A first
 * move stores its game in the context; then the share options, the link and the verdict are
 * fetched one after another, each adding to the context that the next step reads. A refusal or a
 * thrown error ends in `Failed`, which reports the reason. A favourable verdict leads to the
 * dialog at once if the ad for the game is over, or else after a wait. Both ends fall back to
 * `Idle`, ready for the next move.
 */
import { assign, fromPromise, setup } from 'xstate';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { GameModel } from '@/features/games';
import type { LapserInviteOption } from './LapserInviteOption';
import type { ShouldShowResult } from './ShouldShowResult';

/**
 * Each value equals its key, as the names serve both as keys of `states` and as targets of
 * transitions.
 */
export const LapserInviteState = {
  Idle: 'Idle',
  UpdateShareOptions: 'UpdateShareOptions',
  UpdateShareableLink: 'UpdateShareableLink',
  CheckingEligibility: 'CheckingEligibility',
  WaitingForAdDismissal: 'WaitingForAdDismissal',
  QueueDialog: 'QueueDialog',
  Failed: 'Failed',
} as const;

/**
 * `MoveCreated` is heard in every state, as it is handled at the root. `AdDismissed` counts only
 * in `WaitingForAdDismissal` and is dropped elsewhere, so the ad is also checked when the verdict
 * comes.
 */
export const LapserInviteEventType = { MoveCreated: 'MoveCreated', AdDismissed: 'AdDismissed' } as const;

export type LapserInviteEvent =
  | { readonly type: 'MoveCreated'; readonly data: GameModel }
  | { readonly type: 'AdDismissed' };

/** The store does the work; the machine knows what comes after what. */
export interface LapserInviteWork {
  /**
   * A rejection of any of the three promises is no crash: its message becomes the failure reason.
   */
  getShareOptions(): Promise<readonly LapserInviteOption[]>;
  getShareableLink(game: GameModel | undefined): Promise<string | undefined>;
  shouldShowDialog(game: GameModel | undefined, shareOptions: readonly LapserInviteOption[]): Promise<ShouldShowResult>;
  /**
   * Must answer at once, since guards cannot wait. It is asked when the verdict arrives and again
   * at each `AdDismissed`.
   */
  hasShownAdForGame(game: GameModel | undefined): boolean;
  /**
   * `link` may be undefined: a missing link does not stop the flow, only a rejected promise does.
   */
  queueDialog(game: GameModel, link: string | undefined, shareOptions: readonly LapserInviteOption[]): void;
  logShouldShowFailureReason(reason: string): void;
  trackDialogNotShown(reason: string): void;
}

/**
 * What has been gathered for the current game. `UpdateGame` resets all four fields with each first
 * move, so nothing of an earlier game is left over.
 */
interface Context {
  readonly game?: GameModel | undefined;
  readonly shareOptions: readonly LapserInviteOption[];
  readonly link?: string | undefined;
  readonly failureReason: string;
}

/** Not every move is followed by an ad. */
const kAdPatience = 10 * kSecondInMillis;

const {
  CheckingEligibility,
  Failed,
  Idle,
  QueueDialog,
  UpdateShareableLink,
  UpdateShareOptions,
  WaitingForAdDismissal,
} = LapserInviteState;

/**
 * Anything can be thrown in JavaScript, so what is not an `Error` is turned into text.
 */
const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/** From the first move of a game to the question whether to bring the opponent back. Each such move starts it over. */
export const lapserInviteMachine = (work: LapserInviteWork) =>
  setup({
    types: { context: {} as Context, events: {} as LapserInviteEvent },
    actors: {
      GetShareOptions: fromPromise(() => work.getShareOptions()),
      GetShareableLink: fromPromise(({ input }: { input: Context }) => work.getShareableLink(input.game)),
      ShouldShowDialog: fromPromise(({ input }: { input: Context }) =>
        work.shouldShowDialog(input.game, input.shareOptions),
      ),
    },
    guards: {
      // `AdDismissed` does not say which game its ad belonged to, so the guard asks about the game
      // in the context.
      HasShownAdForGame: ({ context }) => work.hasShownAdForGame(context.game),
    },
    actions: {
      UpdateGame: assign(({ event }) =>
        event.type === 'MoveCreated' ? { game: event.data, shareOptions: [], link: undefined, failureReason: '' } : {},
      ),
      // Before the first move there is no game in the context; the check satisfies the type and
      // makes the action do nothing then.
      QueueDialog: ({ context: { game, link, shareOptions } }) => game && work.queueDialog(game, link, shareOptions),
      LogShouldShowFailureReason: ({ context }) => work.logShouldShowFailureReason(context.failureReason),
      TrackDialogNotShown: ({ context }) => work.trackDialogNotShown(context.failureReason),
    },
  }).createMachine({
    id: 'lapserInvite',
    context: { shareOptions: [], failureReason: '' },
    initial: Idle,
    on: { MoveCreated: { target: `.${UpdateShareOptions}`, actions: 'UpdateGame' } },
    states: {
      [Idle]: {},
      [UpdateShareOptions]: {
        invoke: {
          src: 'GetShareOptions',
          onDone: { target: UpdateShareableLink, actions: assign(({ event }) => ({ shareOptions: event.output })) },
          onError: { target: Failed, actions: assign(({ event }) => ({ failureReason: messageOf(event.error) })) },
        },
      },
      [UpdateShareableLink]: {
        invoke: {
          src: 'GetShareableLink',
          // The input is taken when the state is entered, so the actor works with the game as it
          // was then.
          input: ({ context }) => context,
          onDone: { target: CheckingEligibility, actions: assign(({ event }) => ({ link: event.output })) },
          onError: { target: Failed, actions: assign(({ event }) => ({ failureReason: messageOf(event.error) })) },
        },
      },
      [CheckingEligibility]: {
        invoke: {
          src: 'ShouldShowDialog',
          // The share options were stored two states earlier, which is why this check cannot come
          // before them.
          input: ({ context }) => context,
          onDone: [
            {
              // The first branch that fits wins. A refusal must therefore stand before the ad
              // check, or a game whose ad is over would get its dialog in spite of the verdict.
              // With neither, the machine waits for the ad, ten seconds at most.
              guard: ({ event }) => !event.output.shouldShow,
              target: Failed,
              actions: assign(({ event }) => ({ failureReason: event.output.failureReason ?? '' })),
            },
            { guard: 'HasShownAdForGame', target: QueueDialog },
            { target: WaitingForAdDismissal },
          ],
          onError: { target: Failed, actions: assign(({ event }) => ({ failureReason: messageOf(event.error) })) },
        },
      },
      [WaitingForAdDismissal]: {
        on: { AdDismissed: { guard: 'HasShownAdForGame', target: QueueDialog } },
        after: { [kAdPatience]: QueueDialog },
      },
      [QueueDialog]: { entry: 'QueueDialog', always: Idle },
      [Failed]: { entry: ['LogShouldShowFailureReason', 'TrackDialogNotShown'], always: Idle },
    },
  });
