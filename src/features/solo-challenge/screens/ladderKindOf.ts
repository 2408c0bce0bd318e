import { getDeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';

/** Which kind of ladder a route shows: links name it, too. */
export function ladderKindOf(route: { readonly params?: unknown }): SoloChallengeMultiType {
  const { multiType } = (route.params ?? {}) as { readonly multiType?: unknown };
  const named = multiType ?? getDeepLinkInfo(route).info.qv_solo_challenge_type;
  return Object.values(SoloChallengeMultiType).find(kind => kind === named) ?? SoloChallengeMultiType.MAIN;
}
