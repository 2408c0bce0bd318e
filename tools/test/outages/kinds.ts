import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import axios, { AxiosError, type AxiosAdapter, type InternalAxiosRequestConfig } from 'axios';

/** What tells requests to one address apart. */
const tellingParameters = ['challenge_types', 'only_personal_challenges', 'product_types', 'name', 'fields'];

/** The request without its ids: "GET hubix/users/challenges WeeklyChallenge". */
export function nameOf(config: InternalAxiosRequestConfig): string {
  const { pathname, searchParams } = new URL(axios.getUri(config));
  const path = pathname.replace('/api/', '').replaceAll(/\/(\d+|[\da-f-]{20,})(?=\/|$)/g, '/#');
  const about = tellingParameters.flatMap(key => searchParams.get(key)?.replace('true', key).split(',')[0] ?? []);
  return [config.method!.toUpperCase(), path, ...about].join(' ');
}

/** The app tells with them and learns nothing. */
export const isReport = (name: string): boolean => /track\/|log\/|push_tokens|messaging\/consent/.test(name);

type Answer = ReturnType<AxiosAdapter>;

/** How a request goes wrong. */
export interface Kind {
  /** In milliseconds from the launch on. */
  readonly lasts: number;
  readonly answer: (send: () => Answer, config: InternalAxiosRequestConfig) => Answer;
  /** The player looks into all tabs meanwhile. That asks for much again, and can mend what would have stayed away. */
  readonly isWalked?: boolean;
  /** The requests that are tried unless others are named. */
  readonly usual: RegExp;
}

const after = (time: number) => new Promise(resolve => setTimeout(resolve, time));

const refused: Kind = {
  lasts: 15 * kSecondInMillis,
  usual:
    /config|hubixids|accepted_eula|ClientData$|users\/(challenges|collections|stats)|collections\/ids|custom_tiles|achievements|native|assignments|coin_products|games$|daily_challenges|packages\/index|guildid$|varying/,
  async answer(_send, config) {
    await after(40);
    const response = { data: '{"message":"Out of order"}', status: 503, statusText: '', headers: {}, config };
    if (config.validateStatus?.(503) ?? true) return response;
    throw new AxiosError('Status 503', AxiosError.ERR_BAD_RESPONSE, config, undefined, response);
  },
};

export const kinds = {
  refused,
  watched: { ...refused, isWalked: true, usual: /hubixids|challenges (Weekly|only)|guildid$|games$/ },
  late: {
    lasts: 10 * kMinuteInMillis,
    isWalked: true,
    usual: /hubixids|users\/challenges|guildid$|collections|native/,
    async answer(send) {
      const answer = await send();
      await after(10 * kSecondInMillis);
      return answer;
    },
  },
  silent: {
    lasts: 30 * kSecondInMillis,
    usual: /config|ClientData$|challenges only|assignments/,
    async answer(_send, config) {
      await after(config.timeout || 30 * kSecondInMillis);
      throw new AxiosError('timeout exceeded', AxiosError.ECONNABORTED, config);
    },
  },
} satisfies Record<string, Kind>;
