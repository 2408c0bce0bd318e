/** What the storage service says of a request. */
export const RemoteStorageStatusCodes = {
  Success: '1.0',
  /** The version that was sent is still the latest. */
  NotModified: '1.1',
  /** For a fetch: there is no such blob. For a save: another version has come between. */
  Failure: '0.0',
  Retry: '0.1',
  AuthFailed: '2.0',
  InvalidChecksum: '2.1',
  InvalidToken: '2.2',
  ExpiredToken: '2.3',
  InvalidAppId: '2.4',
  InvalidAppSecret: '2.5',
  AccessViolation: '3.0',
  InvalidPayload: '4.0',
} as const;
