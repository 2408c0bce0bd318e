import { useEffect, useRef, useState } from 'react';
import { Dimensions, type HostInstance } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { areGoalsInView } from '@/features/personal-goals/later';
import { PositionWatch } from '@/ui/tooltip/PositionWatch';

/** Milliseconds between two looks. */
const kInterval = 200;

const isFree = (): boolean => areGoalsInView() && !DependencyContainer.get(ScreenStoreTypes.Dialog).isShowingDialog;

/** Whether the player has a view before their eyes, all of it: a list draws more than that. Asked only while it matters. */
export function useSeen(isWanted: boolean) {
  const view = useRef<HostInstance>(null);
  const [isSeen, setSeen] = useState(false);
  useEffect(() => {
    if (!isWanted) return undefined;
    const watch = new PositionWatch();
    watch.observe(view.current);
    watch.start(position => {
      if (!position || !isFree()) return;
      const { height, width } = Dimensions.get('window');
      const { pageX, pageY } = position;
      const isInside = pageX >= 0 && pageX + position.width <= width && pageY >= 0 && pageY + position.height <= height;
      if (!isInside) return;
      watch.stop();
      setSeen(true);
    }, kInterval);
    return () => {
      watch.stop();
      setSeen(false);
    };
  }, [isWanted]);
  return { view, isSeen: isWanted && isSeen };
}
