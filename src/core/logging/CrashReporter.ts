import { nativeModule } from '../native/nativeModule';

export type BreadcrumbMetadata = Readonly<Record<string, string | number | boolean | null | undefined>>;

export type ErrorReport = {
  /** The place that reports. */
  readonly name: string;
  readonly message: string;
  readonly stack?: string;
  /** False for a failure that no code has caught. */
  readonly handled: boolean;
};

/** The reports a build's crash-reporting service collects. Nothing here answers or throws. */
export interface CrashReporter {
  report(report: ErrorReport): void;
  leaveBreadcrumb(name: string, metadata?: BreadcrumbMetadata): void;
  /** The player under whom later reports are filed. Null for none. */
  setUser(id: string | null): void;
  addMetadata(section: string, entries: BreadcrumbMetadata): void;
  addFeatureFlag(name: string, variant?: string): void;
}

/** Calls a method of the native reporter, where there is one. */
const send = <Method extends keyof CrashReporter>(method: Method, ...args: Parameters<CrashReporter[Method]>): void => {
  try {
    const reporter = nativeModule<CrashReporter>('RNCrashReporter');
    if (reporter?.[method]) (reporter[method] as (...given: typeof args) => void)(...args);
    else if (method === 'report') console.error(...args);
  } catch {
    // Reporting is asked for where something has failed already.
  }
};

/** The crash reporter of this build; one without any writes its reports to the console. Most callers want `LoggingService`. */
export const crashReporter: CrashReporter = {
  report: report => send('report', report),
  leaveBreadcrumb: (name, metadata) => send('leaveBreadcrumb', name, metadata),
  setUser: id => send('setUser', id),
  addMetadata: (section, entries) => send('addMetadata', section, entries),
  addFeatureFlag: (name, variant) => send('addFeatureFlag', name, variant),
};
