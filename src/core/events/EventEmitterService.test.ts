import { describe, expect, it, vi } from 'vitest';
import { LoggingService } from '../logging/LoggingService';
import { EventEmitterService } from './EventEmitterService';

const create = () => {
  const loggingService = new LoggingService();
  const error = vi.spyOn(loggingService, 'error').mockReturnValue();
  const warn = vi.spyOn(loggingService, 'warn').mockReturnValue();
  return { emitter: new EventEmitterService(loggingService), error, warn };
};

describe('the event bus', () => {
  it('calls every listener in order with all arguments, whatever one of them throws', () => {
    const { emitter, error } = create();
    const heard: string[] = [];
    const twice = (...args: unknown[]) => heard.push(`twice ${args.join()}`);
    emitter.addListener('Event', twice);
    emitter.addListener('Event', () => {
      throw new Error('broken');
    });
    emitter.addListener('Event', twice);
    emitter.emit<string>('Event', 1, 'a');
    expect(heard).toEqual(['twice 1,a', 'twice 1,a']);
    expect(error).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('Event'), new Error('broken'));

    emitter.removeListener('Event', twice);
    emitter.removeListener('Event', () => {});
    emitter.emit<string>('Event', 2);
    expect(heard.slice(2)).toEqual(['twice 2']);
  });

  it('delivers to all when a listener leaves during delivery', () => {
    const { emitter } = create();
    const last = vi.fn();
    const leaving = () => emitter.removeListener('Event', leaving);
    emitter.addListener('Event', leaving);
    emitter.addListener('Event', last);
    emitter.emit('Event');
    emitter.emit('Event');
    expect(last).toHaveBeenCalledTimes(2);
  });

  it('replays the remembered payload, unless it is empty or was not to be remembered', () => {
    const { emitter } = create();
    const replayed = (event: string) => {
      const listener = vi.fn();
      emitter.addListener(event, listener, true);
      return listener.mock.calls;
    };
    emitter.emitWithType<string>('Event', ['kept'], true);
    emitter.emitWithType<string>('Event', ['passing']);
    expect(replayed('Event')).toEqual([[['kept']]]);
    for (const empty of [0, false, null, '']) {
      emitter.emitWithType<string>('Empty', empty, true);
      expect(replayed('Empty')).toEqual([]);
    }
  });

  it('warns of a leak with the 31st listener and calls it like the others', () => {
    const { emitter, warn } = create();
    const listener = vi.fn();
    for (let count = 1; count <= 30; count++) emitter.addListener('Event', listener);
    expect(warn).not.toHaveBeenCalled();
    emitter.addListener('Event', listener);
    expect(warn).toHaveBeenCalledOnce();
    emitter.emit('Event');
    expect(listener).toHaveBeenCalledTimes(31);
  });
});
