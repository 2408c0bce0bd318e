import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { WebViewPage } from '@/shell/web/page/WebViewPage';
import { OttoPage } from '@/ui/layout/OttoPage';
import '../texts/eventTexts';

/** The page of the event in which players collect items. It cannot speak with the app. */
export default observer(function DooberEventScreen() {
  const { currentChallenge, eventURL } = DependencyContainer.get(DomainStoreTypes.DooberEventsChallenge);
  return currentChallenge ? (
    <WebViewPage uri={eventURL} />
  ) : (
    <OttoPage picture={Images.image_no_events} word={loc('event_over_word')} text={loc('event_is_over')} />
  );
});
