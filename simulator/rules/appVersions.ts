/** Android counts builds: 51203 is 5.12.3. */
export const buildOf = (version: string): string => {
  const [major = 0, minor = 0, patch = 0] = version.split('.').map(Number);
  return String(major * 10_000 + minor * 100 + patch);
};

const bundles = { ios: 'Lorimo3', android: 'NewLorimoAndroid' } as const;

/** As the configuration names a version to both platforms. */
export const limitsFor = (version: string): object => ({
  [bundles.ios]: version,
  [bundles.android]: buildOf(version),
});

/** The newest version of which the configuration speaks, if that is newer than the installed one. */
export function updateFor(
  config: Readonly<Record<string, unknown>>,
  platform: keyof typeof bundles,
  installed: string,
) {
  const limits = [config.OfferedAppVersion, config.NeededAppVersion].map(limit =>
    String((limit as Record<string, unknown> | undefined)?.[bundles[platform]] ?? 0),
  );
  const builds = limits.map(limit => Number(platform === 'android' ? limit : buildOf(limit)));
  const newest = Math.max(...builds.filter(Number.isInteger));
  if (newest <= Number(buildOf(installed))) return undefined;
  return [newest / 10_000, (newest / 100) % 100, newest % 100].map(Math.trunc).join('.');
}
