import type { BreadcrumbMetadata, CrashReporter } from '@/core/logging/CrashReporter';
import { noteOnDevice } from '../device/DeviceChannel';

const kLongestTrail = 25;

const trail: { readonly name: string; readonly metadata?: BreadcrumbMetadata }[] = [];
const metadata: Record<string, BreadcrumbMetadata> = {};
const featureFlags: Record<string, string | undefined> = {};
let user: string | null = null;

/** Shows each report in the console, with all that the service behind it would have been sent. */
const crashReporter: CrashReporter = {
  report({ name, message, stack, handled }) {
    // The browser prints by itself what nobody caught.
    if (handled) console.error(name, stack ?? message);
    noteOnDevice(`${name}: ${message}`, { handled, user, trail, metadata, featureFlags, stack });
  },
  leaveBreadcrumb(name, details) {
    trail.push({ name, ...(details && { metadata: details }) });
    if (trail.length > kLongestTrail) trail.shift();
  },
  setUser(id) {
    user = id;
  },
  addMetadata(section, entries) {
    metadata[section] = { ...metadata[section], ...entries };
  },
  addFeatureFlag(name, variant) {
    featureFlags[name] = variant;
  },
};

export default crashReporter;
