import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { SigningIn } from './SigningIn';

/** Goes on with what the player has looked at while they were signed in: no screen shows half drawn. */
export default observer(function ArrivalCurtain({ isSignedIn }: { readonly isSignedIn: boolean }) {
  const { isHomeReady } = DependencyContainer.get(ServiceTypes.Navigation);
  const [hasArrived, setArrived] = useState(false);
  if (hasArrived !== (isSignedIn && (hasArrived || isHomeReady))) setArrived(!hasArrived);
  return <SigningIn showOverlay={isSignedIn && !hasArrived} />;
});
