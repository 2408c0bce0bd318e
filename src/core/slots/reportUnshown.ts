import { DependencyContainer } from '../container/DependencyContainer';
import { ServiceTypes } from '../container/ServiceTypes';

const reported = new Set<string>();

/** For what is registered rightly and lacks something in another file, without which players would never see it. */
export function reportUnshown(name: string, lack: string): void {
  if (reported.has(name)) return;
  reported.add(name);
  // It may be found out while something is drawn, when nothing may change.
  queueMicrotask(() => DependencyContainer.find(ServiceTypes.Logging)?.error(`${name} never shows`, lack));
}
