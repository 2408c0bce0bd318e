import { createMachine, type AnyMachineSnapshot, type AnyStateMachine } from 'xstate';
import { immediate, type Schema } from './Schema';

type Configuration = Parameters<typeof createMachine>[0];
type Options = Parameters<AnyStateMachine['provide']>[0];
type State = Parameters<AnyStateMachine['resolveState']>[0];

/**
 * Where a state machine stands, for an `observableRef` field. A state that no longer fits the machine is read as null.
 * Not part of `@/core/model`, so that only its users load the machine package.
 */
export const stateMachine = (
  configuration: Configuration,
  options: Options = {},
  onError?: (error: unknown) => void,
): Schema =>
  immediate(
    (state: AnyMachineSnapshot | null | undefined) => state && JSON.stringify(state),
    json => {
      if (!json) return json;
      try {
        const state = JSON.parse(json as string) as State;
        return createMachine(configuration).provide(options).resolveState(state);
      } catch (error) {
        onError?.(error);
        return null;
      }
    },
  );
