import { DeviceEventEmitter } from 'react-native-web';
import { MemoryNetwork } from '../MemoryNetwork';
import { phone } from '../player';
import { type Change, spoil } from './changes';

/** The device's own storage, which keeps what the app itself has written, and what the build says of itself. */
const trusted = new Set(['RNBuildConfig', 'RNFileSystem', 'RNSecureStorage']);

type Hear = (source: string, content: unknown) => unknown;
type Call = (...values: unknown[]) => unknown;

/** Its own types know the events of the system alone. */
const emitter = DeviceEventEmitter as unknown as { emit: Call };
const emit = emitter.emit.bind(emitter);

const spoiledAnswer =
  (source: string, call: Call, hear: Hear): Call =>
  (...values) => {
    const answer = call(...values);
    return answer instanceof Promise ? answer.then(value => hear(source, value)) : hear(source, answer);
  };

/** Stands between the app and what its native part answers and reports. The app gets a module of its own each time it starts. */
async function hearNativePart(hear: Hear): Promise<void> {
  const { NativeModules } = await import('react-native');
  for (const [name, module] of Object.entries(NativeModules as Record<string, Record<string, unknown>>)) {
    if (!name.startsWith('RN') || trusted.has(name)) continue;
    for (const [method, call] of Object.entries(module)) {
      if (typeof call === 'function')
        module[method] = spoiledAnswer(`${name}.${method}`, call.bind(module) as Call, hear);
    }
  }
  emitter.emit = (event, ...bodies) => emit(event, ...bodies.map(body => hear(`event ${String(event)}`, body)));
}

/** Lets everything that comes from outside arrive with these changes. `listener` hears it as it was. */
export function spoilOutside(
  changes: readonly Change[],
  listener: (source: string, content: unknown) => void = () => {},
): void {
  const hear: Hear = (source, content) => {
    if (content === undefined) return content;
    listener(source, content);
    const own = changes.filter(change => change.source === source);
    return own.length > 0 ? own.reduce((value: unknown, { path, kind }) => spoil(value, path, kind), content) : content;
  };
  MemoryNetwork.between = hear;
  phone.beforeStart = () => hearNativePart(hear);
}

/** Everything is sound again. */
export function mendOutside(): void {
  MemoryNetwork.between = (_source, content) => content;
  phone.beforeStart = () => {};
  emitter.emit = emit;
}
