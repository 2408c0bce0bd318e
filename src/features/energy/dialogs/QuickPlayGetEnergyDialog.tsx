import { EnergyType } from '../models/EnergyType';
import { GetEnergyDialog, type GetEnergyDialogProps } from './GetEnergyDialog';

/** The same for quick play. */
export const QuickPlayGetEnergyDialog = (props: Omit<GetEnergyDialogProps, 'energyType'>) => (
  <GetEnergyDialog {...props} energyType={EnergyType.QuickPlayEvent} />
);
