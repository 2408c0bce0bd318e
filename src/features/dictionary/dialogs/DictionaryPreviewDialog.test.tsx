// @vitest-environment jsdom
import { act, fireEvent, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { ConnectivityStore } from '@/core/life-cycle/ConnectivityStore';
import { LoggingService } from '@/core/logging/LoggingService';
import { DialogHost } from '@/ui/dialog/stack/DialogHost';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import type { DictionaryStore } from '../stores/DictionaryStore';
import DictionaryPreviewDialog from './DictionaryPreviewDialog';

it('closes with the hardware’s back button, also while the words still load', async () => {
  vi.useFakeTimers();
  const store = new DialogUIStore();
  const dictionary: Partial<DictionaryStore> = { fetchDefinition: () => new Promise(() => {}) };
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService())
    .override(DomainStoreTypes.Connectivity, { isOnline: true } as ConnectivityStore)
    .override(DomainStoreTypes.Dictionary, dictionary as DictionaryStore)
    .override(ScreenStoreTypes.Dialog, store);
  render(<DialogHost />);
  const controller = store.show(() => <DictionaryPreviewDialog word1="QUARTZ" gameId={1} />);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(controller.isActive).toBe(true);
  act(() => void fireEvent.keyDown(document, { key: 'Escape' }));
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(controller.isDismissed).toBe(true);
  vi.useRealTimers();
});
