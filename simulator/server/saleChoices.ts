import { CCPAStatus } from '@/features/compliance/CCPAStatus';
import type { Player } from './players';
import { memory } from './service';

type Group = { readonly variant: string };

/** What players in California have said on the page about the sale of their data. */
const choices = memory(() => new Map<number, CCPAStatus>());

export const chooseSale = ({ id }: Player, isAllowed: boolean): unknown =>
  choices.now.set(id, isAllowed ? CCPAStatus.OptedIn : CCPAStatus.OptedOut);

const isOfCalifornia = ({ variant }: Group): boolean => Object.values<string>(CCPAStatus).includes(variant);

/** The experiment tells who is in California, and each player's own choice. */
export function withSaleChoice<Given extends Group | undefined>(name: string, group: Given, player?: Player): Given {
  const choice = player && choices.now.get(player.id);
  return name === 'CCPA' && choice && group && isOfCalifornia(group) ? { ...group, variant: choice } : group;
}
