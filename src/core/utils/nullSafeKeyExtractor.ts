import { DependencyContainer } from '../container/DependencyContainer';
import { ServiceTypes } from '../container/ServiceTypes';
import { uniqueId } from './identifiers';

type Named = { readonly id?: string | number; readonly type?: string; readonly name?: string };
type Item = { readonly key?: string; readonly id?: string | number; readonly data?: readonly Named[] };

/** A list row's key: the item's `key`, else its `id`, else its position. Both may be getters of the item's class. */
export function nullSafeKeyExtractor(item: Item | null | undefined, index?: number | null): string {
  const key = item?.key ?? item?.id ?? index;
  return key == null ? keyOfSection(item) : String(key);
}

function keyOfSection(item: Item | null | undefined): string {
  const loggingService = DependencyContainer.find(ServiceTypes.Logging);
  const route = DependencyContainer.find(ServiceTypes.Navigation)?.currentRoute;
  const first = item?.data?.[0];
  const facts = `isItemNull=${!item} id=${first?.id} type=${first?.type} name=${first?.name}`;
  loggingService?.leaveBreadcrumb(`nullSafeKeyExtractor null index: route=${route} ${facts}`);
  if (first) return `${first.id}-${first.type}`;
  loggingService?.error('nullSafeKeyExtractor', 'Unable to determine list key (see breadcrumbs)');
  return uniqueId();
}
