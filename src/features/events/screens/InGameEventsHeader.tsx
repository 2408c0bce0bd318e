import { observer } from 'mobx-react-lite';
import { AppInfoService } from '@/core/build/AppInfoService';
import { loc } from '@/core/text/loc';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { TabHeader } from '@/ui/headers/TabHeader';
import { InGameEventsColors } from '../featureColours';
import '../texts/eventTexts';

/** Each edition has a colour of its own for its events. */
export const InGameEventsHeader = observer(function InGameEventsHeader() {
  const title = loc(AppInfoService.isLorimo1() ? 'solo_title' : 'fifth_tab_screen_name');
  return <TabHeader title={title} colors={InGameEventsColors[SkuUtils.edition()]} />;
});
