import { type Ref, useImperativeHandle } from 'react';
import { DeepLinkable } from './DeepLinkable';
import type { DeepLinkInfo, IDeepLinkableObject } from './DeepLinkInfo';

type OnLink = (tabKey: string) => void;

function TabChooser({ onLink, ref }: { onLink: OnLink; ref?: Ref<IDeepLinkableObject> }) {
  useImperativeHandle(ref, () => ({
    canHandleDeepLink: ({ tabKey }: DeepLinkInfo) => tabKey !== undefined,
    executeDeepLink: (link: DeepLinkInfo) => {
      onLink(link.tabKey!);
      link.didExecute();
    },
  }));
  return null;
}

/** For a screen with tabs: a link that names one may also come while the screen is open. */
export const LinkedTab = ({ onLink }: { onLink: OnLink }) => (
  <DeepLinkable>
    <TabChooser onLink={onLink} />
  </DeepLinkable>
);
