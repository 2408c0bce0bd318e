// @vitest-environment jsdom
import { act, cleanup, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { registry } from '@/core/slots/registry';
import { ErrorBoundary } from './ErrorBoundary';
import { FailureStore, kFailureStore } from './FailureStore';
import { isolated } from './isolated';

interface Page {
  readonly section: string;
  readonly isShown: () => boolean;
  readonly entries?: () => readonly string[];
  readonly height: number;
  readonly Cell: (props: { readonly entryId?: string }) => null;
}

const log = { error: vi.fn() };
DependencyContainer.override(ServiceTypes.Logging, log).override(ServiceTypes.EventEmitter, new EventEmitterService());
// hydrate restores nothing, so failedLastTime stays empty and note returns before it would need
// doubtCopies, which this stub lacks.
DependencyContainer.override(ServiceTypes.LocalStorage, { hydrate: async () => true }).override(
  DomainStoreTypes.AppLifeCycle,
  {},
);
const failures = new FailureStore();
// isolated and ErrorBoundary both look the store up here, so what one leaves out the other knows.
DependencyContainer.override(kFailureStore, failures);

const fail = (): never => {
  throw new Error('odd');
};

it('answers for a feature that throws, and leaves out what could not be drawn until it is tried again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // The array given for entries also makes its answers be filtered by id; section has no
  // substitute, as it names the entry.
  const pages = registry<Page>(
    'pages',
    isolated(({ section }) => section, { isShown: false, entries: [], height: 0 }),
  );
  // Only entry 9 can be drawn. Any other id, or none, throws.
  const draw = ({ entryId }: { readonly entryId?: string }) => (entryId === '9' ? null : fail());
  const usual = { isShown: () => true, height: 40, Cell: draw };
  pages.register(
    {
      ...usual,
      section: 'Silent',
      isShown: fail,
      entries: fail,
      Cell: () => null,
      // A getter throws while the member is read, before there is a function to guard, so the
      // proxy's own get has to answer 0.
      get height() {
        return fail();
      },
    },
    { ...usual, section: 'Offers', entries: () => ['7', '9'] },
    { ...usual, section: 'Store' },
  );
  const read = () => pages.all().map(page => [page.isShown(), page.height, page.entries?.()]);
  const whole = [
    [false, 0, []],
    [true, 40, ['7', '9']],
    [true, 40, undefined],
  ];
  expect(read()).toEqual(whole);
  // attempt puts its report in a microtask, which runs before this continues. Three members of
  // Silent threw, yet one report per name is made.
  await Promise.resolve();
  expect(log.error.mock.calls.map(([name]) => name)).toEqual(['Silent']);

  const [, offers, store] = pages.all();
  // A new component at each read would make React unmount the old one and lose its boundary's
  // state.
  expect(offers!.Cell).toBe(offers!.Cell);
  for (const [page, entryId] of [[offers!, '7'], [offers!, '9'], [store!]] as const)
    render(<page.Cell {...(entryId && { entryId })} />);
  // Offers 7 failed under its own id, so only that entry is gone. Store had no id, so the whole
  // feature is left out: isShown answers false, while height, a plain value, stays 40.
  expect(read()).toEqual([whole[0], [true, 40, ['9']], [false, 40, undefined]]);
  // Their owner has taken them away by now.
  cleanup();
  // Boundaries still mounted would draw their cells anew here, fail and leave them out again
  // before the read.
  act(() => failures.tryAgain());
  expect(read()).toEqual(whole);
});

it('draws a part that has failed anew when the player comes back', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  let isBroken = true;
  const Top = () => (isBroken ? fail() : <p>The top of home</p>);
  const { container } = render(
    <ErrorBoundary name="Top">
      <Top />
    </ErrorBoundary>,
  );
  const comeBack = () => act(() => failures.tryAgain());
  // The part is still broken, so it is caught a second time. That catch must wait for attempt
  // anew, or the next comeBack would do nothing.
  comeBack();
  expect(container.textContent).not.toContain('home');
  isBroken = false;
  comeBack();
  expect(container.textContent).toContain('The top of home');
});
