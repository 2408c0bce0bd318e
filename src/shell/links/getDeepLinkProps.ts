import { uniqueId } from '@/core/utils/identifiers';
import type { DeepLinkProps } from './DeepLinkInfo';
import { describeTarget } from './describeTarget';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';

/** Makes of a link's parameters what its target receives, to be executed once. */
export function getDeepLinkProps(info: DeepLinkParameters): DeepLinkProps {
  const { qv_content_identifier, qv_edit, qv_user_id } = info;
  let isExecuted = false;
  return {
    deepLinkInfo: {
      id: uniqueId(),
      info,
      canExecute: () => !isExecuted,
      didExecute: () => void (isExecuted = true),
      contentIdentifier: qv_content_identifier,
      ...(qv_edit ? { edit: qv_edit } : {}),
      ...(qv_user_id ? { userId: qv_user_id } : {}),
      ...describeTarget(info),
    },
  };
}
