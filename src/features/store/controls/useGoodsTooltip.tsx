import { useId } from 'react';
import { StyleSheet, Text } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';

/** For an anchor made by `withTooltip`: what something in the store is called and good for. `explain` shows it. */
export function useGoodsTooltip(name: string, description: string | undefined) {
  const event = `GoodsTooltip ${useId()}`;
  return {
    explain: () => DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, kAtOnce),
    tooltip: {
      event,
      tooltipContent: () => (
        <Text style={styles.text}>
          <Text style={styles.name}>{name}</Text>
          {description && `\n${description}`}
        </Text>
      ),
      arrowAlignment: 'center',
      tooltipMinScreenMargin: 16,
      backgroundColor: PrimaryColors.denim,
      textColor: NeutralColors.white,
    },
  } as const;
}

const styles = StyleSheet.create({
  text: {
    fontFamily: FontNames.museo500,
    fontSize: 16,
    lineHeight: 21,
    textAlign: 'center',
    color: NeutralColors.white,
  },
  name: { fontFamily: FontNames.museo700, fontSize: 18 },
});
