import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

/** Whether no other screen lies over the one that the component is on. */
export function useIsInFront(): boolean {
  const navigation = useContext(NavigationContext);
  const [isInFront, setInFront] = useState(() => navigation?.isFocused() !== false);
  useEffect(() => {
    if (!navigation) return undefined;
    const forget = [
      navigation.addListener('focus', () => setInFront(true)),
      navigation.addListener('blur', () => setInFront(false)),
    ];
    return () => forget.forEach(stop => stop());
  }, [navigation]);
  return isInFront;
}
