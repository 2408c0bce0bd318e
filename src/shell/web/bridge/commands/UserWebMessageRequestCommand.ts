import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { LocUtils } from '@/core/text/LocUtils';

/** The credentials with which the game's own pages speak to its servers. They are secrets: write them nowhere. */
export class UserWebMessageRequestCommand {
  static getUserAuth = () => {
    const { authToken, currentUserId, currentUserPlid, facebookToken } = DependencyContainer.get(
      DomainStoreTypes.Login,
    );
    const pyxoUrl = DependencyContainer.get(ServiceTypes.Pyxo).getBaseURL();
    return {
      appId: AppInfoService.appId(),
      authToken,
      bundleName: AppInfoService.hubixBundleName(),
      bundleVersion: AppInfoService.hubixBundleVersion(),
      fbToken: facebookToken ?? undefined,
      hubixId: currentUserId,
      hubixUrl: pyxoUrl + AppInfoService.hubixServer(),
      locale: LocUtils.getCurrentLocaleCode(),
      plid: currentUserPlid,
      pyxoUrl,
    };
  };
}
