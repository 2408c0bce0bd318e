/** A value with the account of how it came about, for developers to read. */
export class ExplainedValue<T> {
  constructor(
    readonly value: T,
    readonly explanation?: string,
  ) {}
}
