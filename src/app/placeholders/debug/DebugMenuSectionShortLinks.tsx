import { useState } from 'react';
import { Platform } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DebugMenuCell } from '@/debug/menu/DebugMenuCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';

const request = {
  analytics: { campaign: 'invite', source: Platform.OS },
  parameters: { qv_action: DeepLinkAction.Navigate, qv_screen: DeepLinkScreen.Leaderboard },
  social: { title: 'Meet me at the table' },
};

/** A link as invitations will carry it. It works on every device. */
export class DebugMenuSectionShortLinks {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Short Links');
    section.addCell(() => <ShortLink />);
    return section;
  }
}

function ShortLink() {
  const [link, setLink] = useState('');
  const make = async () =>
    setLink(await DependencyContainer.get(DomainStoreTypes.DynamicLink).generateShortUrl(request));
  return <DebugMenuCell title="Make one to the leaderboard" body={link} onPress={make} />;
}
