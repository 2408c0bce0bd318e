/** What a successful GET tells about the network. */
export type NetworkResponseRecord = {
  readonly appVersion: string;
  readonly reqHost: string;
  readonly reqMethod: 'get';
  readonly reqProtocol: 'https';
  /** Whole milliseconds. */
  readonly reqSendTime: string;
  readonly reqUri: string;
  readonly resContLength?: string;
  readonly resStatus: number;
};

export type NetworkResponseRecorder = { recordNetworkResponse(record: NetworkResponseRecord): void };
