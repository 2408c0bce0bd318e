import type { PyxoEvent } from '@/core/events/PyxoEvent';
import { isObject } from '@/core/utils/isObject';
import { EnergyType } from './EnergyType';

/** A balance as the server tells it. Times are in seconds. */
export interface EnergyRecord {
  readonly energy: number;
  /** When the period began at whose end the next tickets come. */
  readonly energy_regen_time?: number | null;
  readonly energy_last_update?: number | null;
  /** When the season pass's free refill was last taken. */
  readonly premium_rp_refill_time?: number | null;
}

/** Quick play's balance, and in `energies` all others by their kind. The player's own record has the same fields. */
export interface IEnergyResponse extends Partial<EnergyRecord> {
  readonly energies?: unknown;
}

const isEnergyRecord = (record: unknown): record is EnergyRecord => isObject(record) && Number.isFinite(record.energy);

/** The balances that an answer tells, by their kind. */
export const balancesIn = (response: IEnergyResponse): readonly (readonly [type: string, EnergyRecord])[] => {
  const { energies } = response;
  const all: readonly (readonly [string, unknown])[] = [
    [EnergyType.QuickPlayEvent, response],
    ...Object.entries(isObject(energies) ? energies : {}),
  ];
  return all.flatMap(([type, record]) => (isEnergyRecord(record) ? [[type, record] as const] : []));
};

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [PyxoEvent.GetHubixUserData]: [answer: IEnergyResponse];
  }
}
