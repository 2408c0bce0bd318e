import { observable, runInAction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { LocalStorageService } from '@/core/storage/LocalStorageService';
import { DialogUIStore } from '../dialog/stack/DialogUIStore';
import { kLeft } from '../loading/hasLeft';
import { beginUnlessAsked } from './beginUnlessAsked';
import { openQuestion } from './openQuestion';
import { ScheduledPopup } from './ScheduledPopup';

const question = observable({ isOpen: undefined as boolean | undefined });
openQuestion.register({ key: ScheduledPopup.TOS, isOpen: () => question.isOpen });
const device: Partial<LocalStorageService> = { samePlayer: () => () => true };
DependencyContainer.override(ServiceTypes.LocalStorage, device as LocalStorageService);
DependencyContainer.override(DomainStoreTypes.Connectivity, { isOnline: true });
const dialogs = new DialogUIStore();
DependencyContainer.override(ScreenStoreTypes.Dialog, dialogs);

const settle = (isOpen: boolean | undefined) => runInAction(() => (question.isOpen = isOpen));

it.each([
  ['begins when there is no question', () => settle(false), ['first', 'spinner']],
  ['is forgotten where there is one', () => settle(true), ['spinner']],
  ['is forgotten when the player waits no longer', () => void dialogs.dialogsOnScreen[0]!.dismiss(kLeft), ['spinner']],
])('a press waits until it is known whether the player is asked something, and %s', async (_, end, expected) => {
  settle(undefined);
  const begun: string[] = [];
  beginUnlessAsked(() => begun.push('first'));
  beginUnlessAsked(() => begun.push('second'));
  await vi.waitFor(() => expect(dialogs.isShowingDialog).toBe(true));
  expect(begun).toEqual([]);
  // Its way out can be pressed.
  beginUnlessAsked(() => begun.push('spinner'));
  end();
  await vi.waitFor(() => expect(dialogs.isShowingDialog).toBe(false));
  await vi.waitFor(() => expect(begun.toSorted()).toEqual(expected));
});
