import { custom, mapAsArray, object, type Schema } from '../model';
import { defaultVariables } from './ExperimentDefaults';
import { OptimizationModel } from './OptimizationModel';

export const recordIn = (records: Map<string, OptimizationModel>, name: string): OptimizationModel => {
  let record = records.get(name);
  if (!record) {
    record = new OptimizationModel();
    record.experiment = name;
    records.set(name, record);
  }
  return record;
};

/** Every experiment that the app reads has a record, and every record the variables that the app reads. */
export const withDefaults = (records: Map<string, OptimizationModel>): Map<string, OptimizationModel> => {
  for (const [name, variables] of defaultVariables) recordIn(records, name).updateVariables(variables, false);
  return records;
};

/** Records from an older version of the app lack new fields. Observers never see them without. */
const completed = ({ serializer, read }: Schema): Schema =>
  custom(serializer, (...kept) => withDefaults(read!(...kept) as Map<string, OptimizationModel>));
export const experimentRecords = completed(mapAsArray(object(OptimizationModel), 'experiment'));
