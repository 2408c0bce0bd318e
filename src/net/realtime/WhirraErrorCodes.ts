/** Why the server refused a command. */
export enum IWhirraiSysErrorCode {
  MissingAccessToken = 1001,
  MissingClientId = 1002,
  AuthenticationTokenIsInvalid = 1100,
  InvalidClientId = 1103,
  AuthInProgress = 1201,
  SessionAlreadyEstablished = 1202,
}

/** Why a web socket was closed: the codes of its standard. */
export enum IWhirraWebSocketClosedErrorCode {
  NormalClosure = 1000,
  GoingAway = 1001,
  ProtocolError = 1002,
  UnsupportedData = 1003,
  NoStatusReceived = 1005,
  AbnormalClosure = 1006,
  InvalidFramePayloadData = 1007,
  PolicyViolation = 1008,
  MessageTooBig = 1009,
  MissingExtension = 1010,
  InternalError = 1011,
  ServiceRestart = 1012,
  TryAgainLater = 1013,
  BadGateway = 1014,
  TLSHandshake = 1015,
}
