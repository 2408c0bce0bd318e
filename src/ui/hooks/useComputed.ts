import { computed } from 'mobx';
import { useMemo } from 'react';

/**
 * What `workOut` makes of `input` and of stores, for an observer that is to be drawn again only when the outcome changes:
 * whether this one of a hundred cells is the chosen one. Whatever else `workOut` reads of the component stays as it was
 * at first.
 */
export const useComputed = <Input, Value>(input: Input, workOut: (input: Input) => Value): Value =>
  // oxlint-disable-next-line react/exhaustive-deps -- what it works out depends on the input alone
  useMemo(() => computed(() => workOut(input)), [input]).get();
