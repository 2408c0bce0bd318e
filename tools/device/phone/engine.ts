/** What a host gives the engine, beside the language: Node in `runInNode.ts`, or the engine's own command line. */
export type Host = {
  print(line: string): void;
  /** Calls back in the engine's next turn, when all promises have settled. */
  hostTurn(callback: () => void): void;
  /** Answers a request of the app. Without it the phone has no network. */
  hostAnswer?(request: DeviceRequest): Promise<DeviceAnswer>;
  /** The run is over. */
  hostDone?(errors: readonly string[]): void;
  readonly hostPlan: Plan;
};

export type DeviceRequest = {
  readonly method: string;
  readonly url: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly data?: { readonly string?: string; readonly base64?: string };
};
export type DeviceAnswer = {
  readonly status: number;
  readonly headers: Readonly<Record<string, string>>;
  readonly text: string;
};

export type Plan = {
  readonly platform: 'android' | 'ios';
  /** One to each screen. Where nothing has texts, only failures count. */
  readonly links: readonly { readonly name: string; readonly url: string; readonly hasTexts: boolean }[];
  /** The methods of the app's own native modules. */
  readonly appMethods: Readonly<Record<string, readonly string[]>>;
};

export const host = globalThis as unknown as Host & Record<string, unknown>;

const errors: string[] = [];
export const errorsSoFar: readonly string[] = errors;

/** The place in the app at which the run is now; errors name it. */
export const place = { now: 'the launch' };

export function fail(what: string, error: unknown): void {
  const text = error instanceof Error ? (error.stack ?? String(error)) : String(error);
  errors.push(`${place.now}, ${what}: ${text}`);
  host.print(`✗ ${place.now}, ${what}: ${text.slice(0, 700)}`);
}

/** What a request is answered by when it is played again: the very same one, or else another of the same path. */
export const keysOf = ({ method, url }: DeviceRequest): readonly string[] => [
  `${method} ${url}`,
  `${method} ${url.split('?')[0]}?`,
];
