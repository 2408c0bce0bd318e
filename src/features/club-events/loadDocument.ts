import { runInAction } from 'mobx';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isObject } from '@/core/utils/isObject';

interface DocumentRequest {
  /** For the log. */
  readonly tag: string;
  /** Empty where there is none. It may change while the document is on its way. */
  readonly address: () => string;
  /** Answers the parsed document, or its text where it is no JSON. */
  readonly fetch: (address: string) => Promise<unknown>;
  readonly take: (document: Readonly<Record<string, unknown>>) => unknown;
}

/** Asks until the makers' document is there, or lies somewhere else. Never fails. */
export function loadDocument({ tag, address, fetch, take }: DocumentRequest): Promise<void> {
  const isSamePlayer = samePlayer();
  const wanted = address();
  const isWanted = () => isSamePlayer() && isSecureAddress(wanted) && address() === wanted;
  const read = async () => {
    const document = await fetch(wanted);
    if (!isObject(document)) throw new Error(`${wanted} ${typeof document === 'string' ? document : 'malformed JSON'}`);
    if (isWanted()) runInAction(() => take(document));
  };
  const onFailure = (error: unknown) => DependencyContainer.get(ServiceTypes.Logging).error(tag, error);
  return insist(read, { isWanted, onFailure });
}
