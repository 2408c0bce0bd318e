import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { spacing } from '@/ui/theme/tokens';
import { GuildsFormPicker } from '../controls/GuildsFormPicker';
import type { InviteStatus } from '../models/guildNames';
import type { GuildSearchFields } from '../models/guildSearch';
import { GuildsUtils } from '../models/GuildsUtils';

/** The smallest club. */
export const kMinMemberCount = 1;
const kStep = 10;

/** Stand for no choice. */
const kAnyRegion = 'AnyRegion';
const kAnyStatus = 'InviteStatusDefault';

/** How many of its fields narrow the search. */
export const countFilters = (fields: GuildSearchFields, largest: number): number =>
  [
    fields.region,
    fields.inviteStatus,
    (fields.minMemberCount ?? kMinMemberCount) > kMinMemberCount,
    (fields.maxMemberCount ?? largest) < largest,
  ].filter(Boolean).length;

const labels = (counts: readonly number[]) => Object.fromEntries(counts.map(count => [count, String(count)]));

interface FilterDialogProps {
  readonly initialFields: GuildSearchFields;
  readonly onApplyPressed: (fields: GuildSearchFields) => unknown;
}

/** Narrows the search to a country, a kind or a size of clubs. */
export function GuildsSearchFilterDialog({ initialFields, onApplyPressed }: FilterDialogProps) {
  const { maxMemberCount: largest } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const [fields, setFields] = useState(initialFields);
  const { inviteStatus, maxMemberCount = largest, minMemberCount = kMinMemberCount, region } = fields;
  const regions = useMemo(
    () => ({ [kAnyRegion]: loc('guilds_filter_any_region'), ...GuildsUtils.getCountriesList() }),
    [],
  );
  const sizes = [kMinMemberCount, ...Array.from({ length: Math.floor(largest / kStep) }, (_, i) => (i + 1) * kStep)];
  const all = [...new Set([...sizes, largest])];
  const change = (changed: GuildSearchFields) => setFields({ ...fields, ...changed });
  const apply = () => {
    const hasSize = minMemberCount > kMinMemberCount || maxMemberCount < largest;
    onApplyPressed({
      ...(region && { region }),
      ...(inviteStatus && { inviteStatus }),
      // The server wants both ends.
      ...(hasSize && { minMemberCount, maxMemberCount }),
    });
  };
  return (
    <StandardDialog
      title={loc('guilds_filter_title')}
      middleContent={
        <View style={styles.fields}>
          <GuildsFormPicker
            placeholder={loc('guilds_filter_region')}
            options={regions}
            defaultValue={region ?? kAnyRegion}
            handler={key => change({ region: key === kAnyRegion ? undefined : key } as GuildSearchFields)}
          />
          <GuildsFormPicker
            placeholder={loc('guilds_create_guild_type')}
            options={{ [kAnyStatus]: loc('guilds_filter_any_type'), ...GuildsUtils.getInviteStatusListForPicker() }}
            defaultValue={inviteStatus ?? kAnyStatus}
            handler={key =>
              change({ inviteStatus: key === kAnyStatus ? undefined : (key as InviteStatus) } as GuildSearchFields)
            }
          />
          <View style={styles.row}>
            <GuildsFormPicker
              placeholder={loc('guilds_filter_smallest')}
              options={labels(all.filter(size => size <= maxMemberCount))}
              defaultValue={String(minMemberCount)}
              handler={key => change({ minMemberCount: Number(key) })}
              style={styles.half}
            />
            <GuildsFormPicker
              placeholder={loc('guilds_filter_largest')}
              options={labels(all.filter(size => size >= minMemberCount))}
              defaultValue={String(maxMemberCount)}
              handler={key => change({ maxMemberCount: Number(key) })}
              style={styles.half}
            />
          </View>
        </View>
      }
      buttonText={loc('guilds_filter_apply')}
      onPress={apply}
      secondaryButtonText={loc('guilds_filter_clear')}
      secondaryButtonProps={{ keepOpenOnPress: true }}
      onPressSecondary={() => setFields({})}
    />
  );
}

const styles = StyleSheet.create({
  fields: { alignSelf: 'stretch', gap: 10, marginHorizontal: spacing.dialogSide },
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
});
