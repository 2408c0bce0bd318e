import { DomainStoreTypes } from '@/core/container';
import { controls } from '@simulator/server/control';
import { phone } from './player';
import { pass, playInMemory, turn } from './playInMemory';

/** Lets the sign-in and all that follows it come to an end. */
const kSignIn = 3000;

/** A new phone on which somebody plays, and the stores that know the players around them. */
export async function playAs(name = 'Maya') {
  await phone.reset();
  controls['POST reset']!({ body: {} });
  const played = await playInMemory();
  void played.signIn(name);
  await pass(kSignIn);
  return { ...played, ...playerStores(played) };
}

export const playerStores = ({ app }: Pick<Awaited<ReturnType<typeof playInMemory>>, 'app'>) => ({
  presenceStore: app.get(DomainStoreTypes.Presence),
  profileStore: app.get(DomainStoreTypes.Profile),
  statsStore: app.get(DomainStoreTypes.Stats),
});

/** Has requests answered with this status from now on. */
export const disturb = (route: string, status: number): unknown => controls['PUT faults']!({ body: { route, status } });
export const mend = (): unknown => controls['DELETE faults']!({ body: null });

/** Changes a player as the panel does. */
export const changePlayer = (name: string, fields: object): unknown => turn('Players', 'Player', { name, fields });
