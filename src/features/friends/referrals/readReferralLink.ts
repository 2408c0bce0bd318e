import { textOfParameter } from '@/shell/links/vocabulary/DeepLinkParameters';

/** What a link of the invitations carries beside the words that lead it here. Anybody can have written it. */
interface ReferralLink {
  /** Nothing where the link names no player. */
  readonly senderId: number | undefined;
  readonly no_ads_user: string;
  readonly user_agent: string;
  readonly isTiered: boolean;
}

const kLongestText = 100;

/** Values of links arrive parsed: "true" as true, "101" as a number. */
const textIn = (parameters: object, name: string): string => {
  const value: unknown = Reflect.get(parameters, name);
  return value == null ? '' : textOfParameter(value).slice(0, kLongestText);
};

export function readReferralLink(parameters: object): ReferralLink {
  const id = textIn(parameters, 'userid');
  const senderId = /^[1-9]\d*$/.test(id) ? Number(id) : undefined;
  return {
    senderId: Number.isSafeInteger(senderId) ? senderId : undefined,
    no_ads_user: textIn(parameters, 'no_ads_user'),
    user_agent: textIn(parameters, 'user_agent'),
    isTiered: textIn(parameters, 'qv_class') === 'tiered_referrals',
  };
}
