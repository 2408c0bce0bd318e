/*
 * Draws an empty, optionally shifted gap of the module's height, or of zero height if that is not
 * a number, and reports complete on mount because nothing has to load.
 */
import { View } from 'react-native';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { CommsModuleProps } from '../../models/CommsModule';
import { shiftOf } from './shiftOf';

export function CommsSpacerModule({ module, moduleLoadComplete }: CommsModuleProps) {
  useMountEffect(moduleLoadComplete);
  const height = typeof module.height === 'number' ? module.height : 0;
  return <View style={[{ height }, shiftOf(module)]} />;
}
