/*
 * Starts the app and goes through every token in the container, looking for kept fields that MobX
 * does not observe. Each is reported as token and field name, so a failure says where to look.
 */
import { isObservableProp } from 'mobx';
import { afterAll, expect, it } from 'vitest';
import { playInMemory } from '../../tools/test/playInMemory';
import { phone } from '../../tools/test/player';

afterAll(phone.server.close);

it('notices all changes to what a store keeps on the device', async () => {
  await phone.reset();
  await playInMemory();
  const { DependencyContainer } = await import('@/core/container/DependencyContainer');
  const { fieldsOf } = await import('@/core/model/serialisable');
  const unnoticed = DependencyContainer.tokens.flatMap(token => {
    const store = DependencyContainer.get(token) as Readonly<Record<string, unknown>>;
    // `Object(x)` returns `x` itself for objects and functions, so this keeps fields that now hold
    // a primitive, `null` or `undefined`.
    const plain = fieldsOf(store.constructor).filter(({ name }) => Object(store[name]) !== store[name]);
    return plain.filter(({ name }) => !isObservableProp(store, name)).map(({ name }) => `${token}.${name}`);
  });
  // Without `@observable` a value is written only when another one changes, and lost when the app ends before.
  expect(unnoticed).toEqual([]);
});
