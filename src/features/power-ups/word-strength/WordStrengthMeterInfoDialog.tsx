import { observer } from 'mobx-react-lite';
import { loc } from '@/core/text/loc';
import { MeterDialog } from './MeterDialog';
import './texts/wordStrengthTexts';

/** Says what the meter on the board is good for. */
export default observer(function WordStrengthMeterInfoDialog() {
  return <MeterDialog footer={loc('word_strength_meter_dialog_footer')} />;
});
