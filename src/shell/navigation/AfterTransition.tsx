import { useNavigation } from '@react-navigation/native';
import { useEffect, useState, type ReactNode } from 'react';

/** The longest wait in milliseconds. A screen whose code came late hears of no transition: it was over before. */
const kLongest = 600;

/** What stands below the fold. It is drawn when the screen has come in, which moves smoothly without it. */
export function AfterTransition({ children }: { readonly children: ReactNode }) {
  const navigation = useNavigation();
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const end = () => setOver(true);
    const stopListening = navigation.addListener('transitionEnd' as never, end);
    const timer = setTimeout(end, kLongest);
    return () => {
      stopListening();
      clearTimeout(timer);
    };
  }, [navigation]);
  return isOver && children;
}
