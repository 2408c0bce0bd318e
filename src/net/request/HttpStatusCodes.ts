/** The HTTP statuses that callers tell apart. */
export enum HttpStatusCodes {
  NotModified304 = 304,
  BadRequest400 = 400,
  Unauthorized401 = 401,
  PaymentRequired402 = 402,
  Forbidden403 = 403,
  NotFound404 = 404,
  Conflict409 = 409,
  Gone410 = 410,
  PreconditionFailed412 = 412,
  ExpectationFailed417 = 417,
  UnprocessableEntity422 = 422,
  Locked423 = 423,
  FailedDependency = 424,
  TooManyRequests429 = 429,
}
