type Hermes = { getRuntimeProperties?: () => Record<string, string> };

/** The name and version of the engine that runs the script. */
export function scriptEngine(): string {
  const hermes = (globalThis as { HermesInternal?: Hermes }).HermesInternal;
  if (hermes) return `Hermes ${hermes.getRuntimeProperties?.()['OSS Release Version'] ?? ''}`.trim();
  return /(?:Chrome|Firefox|Version)\/[\d.]+/.exec(globalThis.navigator?.userAgent ?? '')?.[0].replace('/', ' ') ?? '';
}
