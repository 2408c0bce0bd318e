/** How often a request is sent again when it got no answer or the server failed. */
export enum RetryPolicy {
  None = 0,
  Once = 1,
  /** Five times, each wait longer than the last. */
  Exponential = 2,
  /** As often and with such waits as the remote configuration says. */
  CustomExponential = 3,
}
