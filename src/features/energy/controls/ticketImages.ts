import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { EnergyType } from '../models/EnergyType';

/** Solo series tickets stand for all that have no picture. */
const isQuickPlay = (type: string) => type === EnergyType.QuickPlayEvent;

/** With room for a number. */
export const largeTicketImage = (type: string): Picture =>
  isQuickPlay(type) ? Images.qpe_icon_ticket_large : Images.sc_ticket_large;

export const smallTicketImage = (type: string): Picture =>
  isQuickPlay(type) ? Images.qpe_icon_ticket_small : Images.sc_ticket_small;
