/** Lines on their way to one device. */
type Deliver = (line: string) => void;

const kLate = 2000;
/** A line that waits for the next to overtake it goes on its own after this time. */
const kAlone = 300;

const isHandshake = (line: string) => line.startsWith('session');

/** What can happen to them. Each makes the way for one connection. */
const troubles = {
  'arrive as sent': (deliver: Deliver): Deliver => deliver,
  'get lost': (): Deliver => () => {},
  /** A session without its end would be a refused one. */
  'are cut short': deliver => line => deliver(isHandshake(line) ? line : line.slice(0, line.length / 2)),
  'come late': deliver => line => void setTimeout(() => deliver(line), kLate),
  'come twice': deliver => line => {
    deliver(line);
    deliver(line);
  },
  'overtake each other': deliver => {
    let waiting: { readonly line: string; readonly timer: ReturnType<typeof setTimeout> } | undefined;
    const release = () => {
      if (waiting) deliver(waiting.line);
      waiting = undefined;
    };
    return line => {
      if (!waiting) {
        waiting = { line, timer: setTimeout(release, kAlone) };
        return;
      }
      clearTimeout(waiting.timer);
      deliver(line);
      release();
    };
  },
} satisfies Record<string, (deliver: Deliver) => Deliver>;

export type LineTrouble = keyof typeof troubles;
export const lineTroubles = Object.keys(troubles) as LineTrouble[];

/** A way for lines that meets whatever trouble is switched on at the moment. */
export function troubledWay(trouble: () => LineTrouble, deliver: Deliver): Deliver {
  const ways = Object.fromEntries(lineTroubles.map(name => [name, troubles[name](deliver)]));
  return line => ways[trouble()]!(line);
}
