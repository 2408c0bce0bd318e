import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ServiceTypes } from '@/core/container';
import { featurePart } from '@/ui/featurePart';
import { useDependency } from '@/ui/hooks/useDependency';

/** What a player looks at between sign-in and home. The sign-in draws it. */
export const ArrivalView = featurePart<{ readonly showOverlay: boolean }>('ArrivalView');

/** Where the player is: still out, on the way to home, or there. */
type Stage = 'unknown' | 'out' | 'arriving' | 'home';

interface ArrivalCurtainProps {
  readonly isSignedIn: boolean;
  readonly isSignedOut: boolean;
}

/** Covers the screens after a sign-in until home is ready, so that none of them shows half drawn. */
export const ArrivalCurtain = observer(function ArrivalCurtain({ isSignedIn, isSignedOut }: ArrivalCurtainProps) {
  const { isHomeReady } = useDependency(ServiceTypes.Navigation);
  const [stage, setStage] = useState<Stage>('unknown');
  const next = isSignedOut ? 'out' : isSignedIn && stage === 'out' ? 'arriving' : stage;
  const now = next === 'arriving' && isHomeReady ? 'home' : next;
  if (now !== stage) setStage(now);
  // It loads while the player signs in. Launches have the native part's picture.
  return now !== 'unknown' && <ArrivalView showOverlay={now === 'arriving'} />;
});
