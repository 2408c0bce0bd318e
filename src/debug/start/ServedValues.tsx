import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { ConfigKey } from '@/core/config/ConfigDefaults';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { loc } from '@/core/text/loc';
import { useDependency } from '@/ui/hooks/useDependency';
import { Fonts, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { Card } from './Card';

/** The configuration in force. */
export const ConfigValues = observer(function ConfigValues() {
  const configStore = useDependency(DomainStoreTypes.Config);
  const note = loc(configStore.updatedFromServer ? 'debug_start_config_served' : 'debug_start_config_kept');
  return (
    <Card title={loc('debug_start_config_title')} note={note}>
      {Object.keys(configStore.defaultValues).map(key => (
        <Line key={key} name={key} value={asText(configStore.getValue(key as ConfigKey))} />
      ))}
    </Card>
  );
});

/** The player's experiments: the group, and below it what this means. */
export const Experiments = observer(function Experiments() {
  const optimizationStore = useDependency(DomainStoreTypes.Optimization);
  const isServed = optimizationStore.isAvailableFromNetwork;
  const note = loc(isServed ? 'debug_start_experiments_served' : 'debug_start_experiments_kept');
  return (
    <Card title={loc('debug_start_experiments_title')} note={note}>
      {Array.from(optimizationStore.optimizationsMap.values(), ({ experiment, variant = '–', variables }) => (
        <Line key={experiment} name={experiment} value={variant}>
          {Array.from(variables, ([name, value]) => `${name}: ${asText(value)}`).join('\n')}
        </Line>
      ))}
    </Card>
  );
});

/** Lets a long name break between its words. */
const breakable = (name: string): string => name.replaceAll(/([a-z])([A-Z])/g, '$1\u200B$2');

const asText = (value: unknown): string =>
  JSON.stringify(value instanceof Map ? Object.fromEntries(value) : value) ?? '';

const Line = ({ name, value, children }: { name: string; value: string; children?: string }) => (
  <View style={styles.line}>
    <View style={styles.head}>
      <Text style={styles.name}>{breakable(name)}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
    {children ? <Text style={styles.details}>{children}</Text> : null}
  </View>
);

const styles = StyleSheet.create({
  line: { gap: 2, paddingVertical: 7, borderTopWidth: 1, borderTopColor: MainColors.cellDivider },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  name: { ...Fonts.header2, flex: 1, color: NeutralColors.quillInk },
  value: { ...Fonts.label6, maxWidth: '45%', textAlign: 'right', color: NeutralColors.slate },
  details: { ...Fonts.label6, color: NeutralColors.slate },
});
