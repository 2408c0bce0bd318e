import { observer } from 'mobx-react-lite';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { Card } from './Card';

/** Speaks the device's language, whichever that is by now. */
export const SpokenLanguage = observer(function SpokenLanguage() {
  const language = LocUtils.getLanguageDisplayName(LocUtils.getCurrentLocaleCode());
  const date = LocUtils.getFormattedDate(new Date());
  return <Card title={loc('debug_start_texts_title')} note={loc('debug_start_texts_note', { language, date })} />;
});
