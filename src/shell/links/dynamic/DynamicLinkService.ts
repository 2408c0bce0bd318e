import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { nativeEmitter } from '@/core/native/nativeEmitter';
import { nativeModule } from '@/core/native/nativeModule';
import { textOfParameter, type DeepLinkParameters } from '../vocabulary/DeepLinkParameters';
import { kDynamicLinkReceived, type LinkCampaign, type LinkPreview, type RNDynamicLinks } from './RNDynamicLinks';

/** A link of the app that carries these parameters; those without a value are left out. */
export function buildLink(domain: string, parameters: object): string {
  const query = Object.entries(parameters)
    .filter(([, value]) => value != null)
    .map(([name, value]) => `${name}=${encodeURIComponent(textOfParameter(value))}`);
  return `${domain.replace(/[/?]*$/, '')}/?${query.join('&')}`;
}

export interface ShortLinkRequest {
  readonly analytics: LinkCampaign;
  /** What the long link carries; referral links add keys of their own. */
  readonly parameters: DeepLinkParameters & Readonly<Record<string, unknown>>;
  readonly social: LinkPreview;
}

const dynamicLinks = () => nativeModule<RNDynamicLinks>('RNDynamicLinks');

/** Short links: makes them, looks them up and hears of those that open the app. */
export class DynamicLinkService {
  constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {}

  /** `handler` is given the long form of each link. */
  startListening(handler: (link: string) => unknown): void {
    nativeEmitter('RNDynamicLinks')?.addListener(kDynamicLinkReceived, handler);
    dynamicLinks()
      ?.getInitialLink?.()
      .then(link => link && handler(link))
      .catch((error: unknown) => this.loggingService.warn('DynamicLinkService startListening', error));
  }

  /** The long form of a short link, or nothing for an unknown one. */
  async resolveLink(link: string): Promise<string | null> {
    return (await dynamicLinks()?.resolveLink?.(link)) ?? null;
  }

  /** Answers an empty text where no link could be made. */
  async generateShortUrl(domain: string, { analytics, parameters, social }: ShortLinkRequest): Promise<string> {
    const domainUriPrefix = AppInfoService.dynamicLinkDomainUriPrefix();
    const link = buildLink(domain, parameters);
    return (await dynamicLinks()?.createShortLink?.({ domainUriPrefix, link, analytics, social })) ?? '';
  }
}

export type IDynamicLinkService = Pick<DynamicLinkService, keyof DynamicLinkService>;

declare module '@/core/container/Token' {
  interface Bound {
    DynamicLinkService: IDynamicLinkService;
  }
}
