import { NavigationRouteContext } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import {
  Children,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
} from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { assignRef } from '@/ui/hooks/assignRef';
import { getDeepLinkInfo, type IDeepLinkableObject, isDeepLinkableObject } from './DeepLinkInfo';

/** A screen is put together in several steps: the link waits for the last of them. */
const kDebounce = 300;

export interface DeepLinkableProps {
  readonly children?: ReactNode;
  /** Executes every link in place of the children. */
  readonly deepLinkableRef?: IDeepLinkableObject | null | undefined;
}

/**
 * Stands around a screen's content and hands the link that has opened the screen to the first child that can do
 * something with it. Children offer `canHandleDeepLink` and `executeDeepLink` through their `ref`.
 */
export const DeepLinkable = observer(function DeepLinkable({ children, deepLinkableRef }: DeepLinkableProps) {
  const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const route = useContext(NavigationRouteContext);
  // Each drawing gives the children new refs, which fill its own list.
  const instances: unknown[] = [];

  const checkLink = () => {
    const info = getDeepLinkInfo(route);
    if (!info.canExecute()) return;
    const target =
      deepLinkableRef ?? instances.filter(isDeepLinkableObject).find(child => child.canHandleDeepLink?.(info));
    // Offline a link would lead to an empty screen, and surprise the player when the network is back.
    if (connectivityStore.isOnline) {
      if (!target) return;
      void target.executeDeepLink(info);
    }
    info.didExecute();
  };

  useEffect(() => {
    const timer = setTimeout(checkLink, kDebounce);
    return () => clearTimeout(timer);
  });

  const withRef = (child: ReactNode) =>
    isValidElement<{ ref?: Ref<unknown> }>(child) ? collect(child, instances) : child;
  return <>{Children.map(children, withRef)}</>;
});

function collect(child: ReactElement<{ ref?: Ref<unknown> }>, instances: unknown[]) {
  const { ref } = child.props;
  return cloneElement(child, {
    ref: (instance: unknown) => {
      if (instance) instances.push(instance);
      return assignRef(ref, instance);
    },
  });
}
