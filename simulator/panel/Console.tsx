import { memo, useEffect, useRef, useState } from 'react';
import type { ConsoleEntry, ConsoleLine } from '../server/consoleEntry';
import { otherDevice, ownDevice } from './PanelDevice';
import { addLine, clearConsole, useConsole } from './server';

const kAll = 'all';
/** How long after a line the list moves to it, in milliseconds. */
const kFollowAfter = 50;

/** What the server received and what the devices did, newest last. */
export function Console() {
  const entries = useConsole();
  const [kind, setKind] = useState(kAll);
  const kinds = [kAll, ...new Set(entries.map(entry => entry.kind))];
  const shown = kind === kAll ? entries : entries.filter(entry => entry.kind === kind);
  const list = useRef<HTMLOListElement>(null);
  useDeviceLines();
  // Kept from before new lines are in: many can come at once.
  const isFollowing = useRef(true);
  // Later, when the page is laid out anyway: at once it would be laid out for each line, while the app waits.
  useEffect(() => {
    // By then the panel may have gone, and the reference with it.
    const lines = list.current!;
    const turn = setTimeout(() => {
      if (isFollowing.current) lines.scrollTop = lines.scrollHeight;
    }, kFollowAfter);
    return () => clearTimeout(turn);
  });
  return (
    <section className="console" aria-label="Console">
      <header>
        {kinds.map(name => (
          <button key={name} className="chip" aria-pressed={name === kind} onClick={() => setKind(name)}>
            {name}
          </button>
        ))}
        <button className="chip quiet" onClick={clearConsole}>
          clear
        </button>
      </header>
      <ol
        ref={list}
        // Opening a line stops the list from following new ones, until it is scrolled to the end again.
        onClick={() => (isFollowing.current = false)}
        onScroll={({ currentTarget }) => (isFollowing.current = isNearEnd(currentTarget))}
      >
        {shown.map(entry => (
          <Line key={`${kind} ${entry.id}`} {...entry} isOpen={kind === entry.kind} />
        ))}
      </ol>
      {shown.length === 0 && <p className="empty">Nothing has reached the server yet.</p>}
    </section>
  );
}

const isNearEnd = ({ scrollHeight, scrollTop, clientHeight }: HTMLElement) =>
  scrollHeight - scrollTop - clientHeight < 200;

type LineProps = ConsoleLine & Pick<ConsoleEntry, 'records'> & { readonly isOpen?: boolean };

/** A batch shows its records at once where nothing else is shown. What is closed is not written: an answer can be long. */
const Line = memo(function Line({ kind, title, time, status, duration, device, details, records, isOpen }: LineProps) {
  const [isUnfolded, setUnfolded] = useState(Boolean(isOpen && records));
  const isBad = kind === 'error' || (status !== undefined && (status === 0 || status >= 400));
  return (
    <li data-kind={kind} className={isBad ? 'bad' : undefined}>
      <details open={isUnfolded} onToggle={({ currentTarget }) => setUnfolded(currentTarget.open)}>
        <summary>
          <time>{new Date(time).toLocaleTimeString('en-GB')}</time>
          <b>{status ?? kind}</b>
          <span>{title}</span>
          <small>
            {device?.toUpperCase()} {duration !== undefined && `${duration} ms`}
          </small>
        </summary>
        {isUnfolded && details !== undefined && <pre>{JSON.stringify(details, null, 2)}</pre>}
        {isUnfolded && records && (
          <ol>
            {records.map((record, index) => (
              <Line key={index} {...record} />
            ))}
          </ol>
        )}
      </details>
    </li>
  );
});

/** Sounds, vibrations, links: what a device's hardware or system would show. */
function useDeviceLines() {
  useEffect(() => {
    const ends = [ownDevice, otherDevice].map(({ id, channel }) =>
      channel.listen(message => {
        if (message.to === 'panel') addLine({ title: message.title, details: message.details, device: id });
      }),
    );
    return () => ends.forEach(end => end());
  }, []);
}
