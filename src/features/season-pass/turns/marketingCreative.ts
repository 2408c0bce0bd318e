import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { loc } from '@/core/text/loc';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { sanitizeColor } from '@/core/utils/colours';
import type { InAppDialogConfig } from '@/features/comms';
import { isOfAnyDomain } from '@/shell/links/DeepLinkDomains';
import { PrimaryColors } from '@/ui/theme/tokens';
import type { SeasonPassPurchaseDialogTaxonomy } from '../taxonomy/words';
import './texts/turnTexts';

const kTag = 'SeasonPassUIStore getMarketingCreativeDialog';

const variables = () =>
  DependencyContainer.get(DomainStoreTypes.Optimization).getOptimization(ColdLaunchOptimizations.SeasonPass);

export const isMarketingCreativeEnabled = (): boolean => variables().getVariable('marketing_creative_enabled');

/** Leads to the platform's payment. */
function linkToPass(origin: SeasonPassPurchaseDialogTaxonomy): string {
  const { vipPackage } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const domain = DependencyContainer.get(DomainStoreTypes.Config).getString('DeeplinkDomain');
  const target = '?qv_action=navigate&qv_screen=season_pass&qv_section=direct_purchase';
  return `${domain}${target}&qv_context=${origin}&qv_package_id=${vipPackage?.package_identifier ?? ''}`;
}

/** The makers' own dialog for the start of a season. It may come from anywhere: its link leads nowhere but into the app. */
export function getMarketingCreativeDialog(origin: SeasonPassPurchaseDialogTaxonomy): InAppDialogConfig | null {
  if (!DependencyContainer.get(DomainStoreTypes.SeasonPass).initialized) return null;
  const creative = variables().getVariable('marketing_creative');
  const { background_image: picture, cta_button_link: link } = creative;
  // Its button would stand there alone.
  if (!isSecureAddress(picture)) return null;
  const now = TimeUtils.serverTime;
  return {
    background_image: picture,
    cta_button_background_color: sanitizeColor(creative.cta_button_background_color, PrimaryColors.denim, kTag),
    cta_button_border_color: sanitizeColor(creative.cta_button_border_color, PrimaryColors.denim, kTag),
    cta_button_link: link?.startsWith('https://') && isOfAnyDomain(link) ? link : linkToPass(origin),
    cta_button_text: creative.cta_button_text ?? loc('season_pass_marketing_creative_cta_button'),
    identifier: creative.identifier ?? 'season_start_marketing_creative',
    schedule_start: creative.schedule_start ?? new Date(now).toISOString(),
    schedule_finish: creative.schedule_finish ?? new Date(now + kHourInMillis).toISOString(),
  };
}
