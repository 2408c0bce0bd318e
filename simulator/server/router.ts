/*
 * Turns the routes that services declare by name, such as "PUT games/:id", into patterns, and
 * finds the one that fits a request. The routes must be compiled first, because the search takes
 * the first match and relies on their order.
 */
import type { Handler, Service } from './service';

type Route = {
  readonly name: string;
  readonly handler: Handler;
  readonly method: string;
  readonly pattern: RegExp;
};

const escaped = (text: string) => text.replaceAll(/[.*+?^${}()|[\]\\]/g, String.raw`\$&`);

/**
 * The path "games/:id" becomes `^games/(?<id>[^/]+)$`: a named segment takes one or more
 * characters up to the next slash.
 */
function compile([name, handler]: [string, Handler]): Route {
  const [method = '', path = ''] = name.split(' ');
  const pattern = path
    .split('/')
    .map(segment => (segment.startsWith(':') ? `(?<${segment.slice(1)}>[^/]+)` : escaped(segment)))
    .join('/');
  return { name, handler, method, pattern: new RegExp(`^${pattern}$`) };
}

/** Fixed segments win over named ones, whichever service wrote them. */
const byPrecision = (a: Route, b: Route) => a.name.split(':').length - b.name.split(':').length;

export const compileRoutes = (services: readonly Service[]): Route[] =>
  services
    .flatMap(({ routes = {} }) => Object.entries(routes))
    .map(compile)
    .sort(byPrecision);

/**
 * Parameters are decoded only after the match, so an encoded slash stays within its segment.
 */
export function findRoute(routes: readonly Route[], method: string, path: string) {
  for (const route of routes) {
    const match = route.method === method ? route.pattern.exec(path) : null;
    if (match) return { route, params: mapValues(match.groups ?? {}, decodeURIComponent) };
  }
  return undefined;
}

const mapValues = (record: Record<string, string>, change: (value: string) => string) =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));
