/** Plays the native side for the app's bundle, in an engine that has nothing but the language. Runs before the bundle. */
import { installCallables } from './callables';
import { installClock } from './clock';
import { host } from './engine';
import { installNativeModules } from './nativeModules';
import { installScheduler } from './scheduler';
import { beginTour } from './tour';
import { installViews } from './views';

const kWarning = 2;
host.nativeLoggingHook = (message: unknown, level: number) => {
  if (level >= kWarning) host.print(`  ${String(message).slice(0, 500)}`);
};
installClock();
installCallables();
installNativeModules();
installScheduler();
installViews();
host.beginTour = beginTour;
