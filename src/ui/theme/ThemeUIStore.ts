import { computed } from 'mobx';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { SkuUtils } from '../edition/SkuUtils';

/** The pictures of headers and other surfaces that a client theme may change. */
export class ThemeUIStore extends InjectableBase {
  constructor(private readonly optimizationStore = inject(DomainStoreTypes.Optimization)) {
    super(ScreenStoreTypes.Theme);
    this.awaitDependenciesAndInit();
  }

  @computed get optimization() {
    return this.initialized ? this.optimizationStore.getOptimization(ColdLaunchOptimizations.Theme) : null;
  }

  @computed get isThemeEnabled(): boolean {
    return AppInfoService.isLorimo3() && this.optimization?.getVariable('theme_enabled') === true;
  }

  /** The client theme's name; null without one. */
  @computed get theme(): string | null {
    return this.isThemeEnabled ? (this.optimization?.getVariable('client_theme') ?? null) : null;
  }

  get hudBackgroundImage(): Picture | undefined {
    return this.themed(undefined);
  }
  get inGameEventsHeaderImage(): Picture {
    return this.themed(SkuUtils.getDefaultInGameEventsHeaderImage());
  }
  get leaderboardHeader(): Picture {
    return this.themed(SkuUtils.getDefaultLeaderboardHeaderImage());
  }
  get pglBackgroundHeaderImage(): Picture {
    return this.themed(Images.header_bg);
  }
  get pglBackgroundHeaderCurveImage(): Picture {
    return this.themed(Images.header_bg_curve);
  }
  get rewardDrawerHeaderImage(): Picture | undefined {
    return this.themed(undefined);
  }
  get socialScreenHeaderImage(): Picture {
    return this.themed(SkuUtils.getDefaultSocialHeaderImage());
  }
  get storeScreen(): Picture {
    return this.themed(SkuUtils.getDefaultStoreHeaderImage());
  }
  get wotdBackground(): Picture {
    return this.themed(Images.bg_wotd);
  }
  get wotdIcon(): Picture {
    return this.themed(Images.icon_wotd_calendar);
  }

  /** All themes have the same pictures so far. Reading the theme has screens drawn anew when it changes. */
  private themed<Source extends Picture | undefined>(picture: Source): Source {
    const { theme: _read } = this;
    return picture;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ThemeUIStore: ThemeUIStore;
  }
}
