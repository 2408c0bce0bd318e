import { compareVersions } from '@/core/rules/RulesService';

const kVersion = /^\d+(\.\d+)*$/;

/**
 * Whether this version comes before another one. The app knows fewer parts of its own than a limit may have: those do not
 * count. False where a limit cannot be read, so that a slip on a server locks nobody out.
 */
export function isOlderVersion(version: string, limit: unknown): boolean {
  const text = String(limit).trim();
  if (!kVersion.test(version) || !kVersion.test(text)) return false;
  const known = text.split('.').slice(0, version.split('.').length).join('.');
  return compareVersions(version, known) < 0;
}
