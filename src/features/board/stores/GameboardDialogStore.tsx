import { when } from 'mobx';
import type { ComponentType } from 'react';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { type ContentSurfacingController, SurfacingStatus } from '@/ui/dialog/stack/ContentSurfacingController';
import { BlockerType, type DialogRequestParams } from '@/ui/dialog/stack/DialogRequestParams';
import { addBackListener } from '@/ui/platform/hardwareBack';
import { queueOpener } from '@/ui/popups/queueOpener';
import {
  answerBoard,
  type CallbackId,
  firstResultOf,
  type GameboardAnswer,
  reenableBoard,
  resultOf,
} from '../dialogs/boardAnswers';
import { type BoardDialog, boardDialogs, dueDialogs } from '../slots';
import { findDueDialogs } from '../dialogs/findDueDialogs';
import type { GameboardNotificationDialogType } from '../dialogs/GameboardNotificationDialogType';
import { namedFields } from '../dialogs/namedFields';
import { kTourStep } from '../tour/openTourStep';

interface GameboardDialogOptions<Props extends object> extends GameboardAnswer {
  readonly componentProps: Props;
  readonly dialogParams?: DialogRequestParams;
}

/** Comes with `ShowDialog`. */
interface DueDialogsRequest {
  readonly isAfterMove: boolean;
  readonly callbackId: CallbackId;
}

interface ShowDialogRequest extends GameboardAnswer {
  readonly name: string;
  readonly props?: unknown;
  readonly blockerType?: string;
}

const isBlocker = (type: unknown): type is BlockerType => Object.values(BlockerType).some(known => known === type);

/** Dialogs that dim the board alone ask about its game. */
const overBoard: ReadonlySet<BlockerType | undefined> = new Set([
  BlockerType.Gameboard,
  BlockerType.GameboardAboveRack,
  BlockerType.GameboardFullScreen,
]);

/** Shows the script's dialogs over the native board, which asks for them and waits for their results. */
export class GameboardDialogStore extends InjectableBase {
  /** What developers want to see after every move. */
  private readonly debugKeys: GameboardNotificationDialogType[] = [];
  /** Named dialogs whose code still loads. */
  private readonly opening = new Set<{ readonly name: string }>();

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {
    super(ScreenStoreTypes.GameboardDialogs);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListeners({
      [HybridAppEvents.RequestNotificationDialogs]: this.answerDueDialogs,
      [HybridAppEvents.ShowNotificationDialog]: this.showDueDialog,
      [HybridAppEvents.ShowDialog]: this.showNamedDialog,
      [HybridAppEvents.DismissDialog]: this.dismissNamedDialog,
    });
  }

  override async init(): Promise<void> {
    const game = () => DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGameId;
    this.follow('game', game, this.closeWhatDimsBoard);
  }

  /** On a tablet players can touch their other games beside it. */
  private readonly closeWhatDimsBoard = (): void => {
    for (const dialog of this.dialogUIStore.dialogsOnScreen) {
      if (overBoard.has(dialog.requestParams.blockerType)) void dialog.dismiss();
    }
  };

  pushDebugDialogKey(key: GameboardNotificationDialogType): void {
    this.debugKeys.push(key);
  }
  popDebugDialogKey(): GameboardNotificationDialogType | undefined {
    return this.debugKeys.pop();
  }
  /** The oldest first. */
  getDebugDialogKeys(): readonly GameboardNotificationDialogType[] {
    return [...this.debugKeys];
  }

  /** Shows a dialog over the board and answers the board. Settles once that is done, or else when the dialog has gone. */
  async showDialog<Props extends object>(
    Component: ComponentType<Props>,
    { componentProps, dialogParams, ...answer }: GameboardDialogOptions<Props>,
  ): Promise<void> {
    const isFirst = !this.dialogUIStore.isShowingDialog;
    const controller = this.dialogUIStore.show(() => <Component {...componentProps} />, dialogParams);
    if (isFirst) this.keepBackButton();
    void this.reenableGameboardInteractions(controller);
    const isEarly = answer.sendResultImmediately && answer.callbackId !== undefined;
    answerBoard(answer, await (isEarly ? firstResultOf(controller) : resultOf(controller)));
  }

  /** Frees the board once the dialog stands, or has closed before: the board would wait for good. */
  async reenableGameboardInteractions(controller: ContentSurfacingController): Promise<void> {
    await when(() => controller.status >= SurfacingStatus.Active);
    reenableBoard();
  }

  /** The back button must not leave the board while anything lies over it. */
  private keepBackButton(): void {
    const release = addBackListener(() => true);
    void when(() => !this.dialogUIStore.isShowingDialog).then(release);
  }

  private readonly answerDueDialogs = async (request: DueDialogsRequest): Promise<void> => {
    const forDevelopers = this.debugKeys.map(key => ({ key }));
    const due = await findDueDialogs(request.isAfterMove);
    answerBoard(request, [...forDevelopers, ...due]);
  };

  /**
   * It waits for its turn among the popups: those for a first use follow a move too. After a step of the tour it waits
   * for another move, or the player would close two things in a row.
   */
  private readonly showDueDialog = ({ key, metaData }: { readonly key: string; readonly metaData?: string }): void => {
    const entry = dueDialogs.all().find(({ show }) => Object.hasOwn(show, key));
    const show = entry?.show[key as GameboardNotificationDialogType];
    if (!show) return;
    const isStillThere = this.staysOnBoard();
    let isAfterTourStep = false;
    const stopWatching = when(
      () => this.dialogUIStore.dialogsOnScreen.some(({ requestParams }) => requestParams.name === kTourStep),
      () => (isAfterTourStep = true),
    );
    const open = async () => {
      stopWatching();
      try {
        return isStillThere() && !isAfterTourStep && (await show(metaData));
      } catch (error) {
        const message = `Error showing gameboard notification dialog request ${key} ${String(error)}`;
        this.loggingService.error(this.name, message);
        return false;
      }
    };
    queueOpener({ uniqueKey: key, group: entry?.group, passes: this.name, isForced: true, open });
  };

  private readonly showNamedDialog = async (request: ShowDialogRequest): Promise<void> => {
    const isStillThere = this.staysOnBoard();
    const dialog = boardDialogs.find(request.name);
    const knownAnswer = dialog?.knownAnswer?.();
    if (knownAnswer !== undefined) return this.goOnWithout(request, knownAnswer);
    const loaded = dialog && (await this.load(dialog, request.props));
    if (!loaded || !isStillThere()) return this.goOnWithout(request);
    const { name, blockerType = dialog.blockerType } = request;
    const show = () =>
      this.showDialog(loaded.Component, {
        componentProps: loaded.props,
        dialogParams: { name, ...(isBlocker(blockerType) && { blockerType }) },
        callbackId: request.callbackId,
        sendResultImmediately: request.sendResultImmediately ?? dialog.sendResultImmediately,
        key: request.key,
      });
    const { group } = dialog;
    if (!group) return show();
    const isWelcome = DependencyContainer.get(ScreenStoreTypes.Popup).showAtOnce({ uniqueKey: name, group, show });
    return isWelcome ? undefined : this.goOnWithout(request);
  };

  /** Nothing when it fails, or when the board has dismissed the dialog meanwhile. */
  private async load({ name, isReady, load, takes = [] }: BoardDialog, given: unknown) {
    const opening = { name };
    this.opening.add(opening);
    try {
      const props = namedFields(given, takes);
      const [{ default: Component }, hasContent = true] = await Promise.all([
        loadedWithTexts(load()),
        isReady?.(props),
      ]);
      return hasContent && this.opening.has(opening) ? { Component, props } : undefined;
    } catch (error) {
      this.loggingService.error(`${this.name} ${name}`, error);
      return undefined;
    } finally {
      this.opening.delete(opening);
    }
  }

  /** As if the dialog had been closed at once. */
  private goOnWithout(request: ShowDialogRequest, result?: string): void {
    answerBoard(request, result);
    reenableBoard();
  }

  /** Answers whether the player has stayed in the game that is on the board now. */
  private staysOnBoard(): () => boolean {
    const gameboardStore = DependencyContainer.get(ScreenStoreTypes.Gameboard);
    const { attachedGameId } = gameboardStore;
    return () => gameboardStore.attachedGameId === attachedGameId;
  }

  private readonly dismissNamedDialog = async ({ name }: { readonly name: string }): Promise<void> => {
    for (const opening of this.opening) if (opening.name === name) this.opening.delete(opening);
    const isNamed = ({ requestParams }: ContentSurfacingController) => requestParams.name === name;
    try {
      await this.dialogUIStore.dialogsOnScreen.find(isNamed)?.dismiss();
    } catch (error) {
      this.loggingService.error(this.name, `Error dismissing gameboard dialog request ${name} ${String(error)}`);
    }
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardDialogStore: GameboardDialogStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.RequestNotificationDialogs]: [request: DueDialogsRequest];
    [HybridAppEvents.ShowNotificationDialog]: [dialog: { readonly key: string; readonly metaData?: string }];
    [HybridAppEvents.ShowDialog]: [request: ShowDialogRequest];
    [HybridAppEvents.DismissDialog]: [dialog: { readonly name: string }];
  }
}
