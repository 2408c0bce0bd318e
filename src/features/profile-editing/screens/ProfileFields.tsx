/*
 * Lays out the profile form as one scrolling page: the picture, a card with user name, email and
 * password, and a card with the personal fields in pairs. Values come from the form's model and
 * changes go back through the form's handlers. Text rows receive a function that reads their
 * value, and the pickers are small observers of their own, so that typing in one field need not
 * draw the whole page again.
 */
import { observer } from 'mobx-react-lite';
import { Children, useMemo, type ReactNode } from 'react';
import { PixelRatio, ScrollView, StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { countries } from '@/core/text/places/countries';
import { Card } from '@/ui/controls/cards';
import { EditProfileTextPickerCell } from '@/ui/controls/EditProfileTextPickerCell';
import { HeroStrip } from '@/ui/headers/HeroStrip';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { FittingText } from '@/ui/platform/FittingText';
import { DividerColors, ElevationStyles, FontNames, radii, semantic, spacing } from '@/ui/theme/tokens';
import { EditProfileTextInputCell } from '../controls/EditProfileTextInputCell';
import { EditProfileEmailAndPasswordSection } from '../email/EditProfileEmailAndPasswordSection';
import { ageOptions, genderOptions } from '../form/choices';
import type { EditProfileForm } from '../form/EditProfileForm';
import { EditProfileImageCell } from '../picture/EditProfileImageCell';

interface FormProps {
  readonly form: EditProfileForm;
}

/** Two fields side by side. */
function Pair({ isLast = false, children }: { readonly isLast?: boolean; readonly children: ReactNode }) {
  // Stacked, the fields lose their equal widths, and the line between them moves from the left
  // side of the second to the bottom of the first. Pairs that are not last have a line under both
  // fields. In the last pair, stacked, the field at index 0 keeps its line and the one at index 1
  // has none; side by side, neither has one, since the card ends there.
  const isStacked = useIsNarrow();
  return (
    <View style={!isStacked && styles.pair}>
      {Children.map(children, (field, index) => (
        <View
          style={[
            !isStacked && styles.half,
            !isStacked && index > 0 && styles.second,
            (!isLast || (isStacked && index === 0)) && styles.line,
          ]}
        >
          {field}
        </View>
      ))}
    </View>
  );
}

/** The pair draws the lines. */
const within = { includeBottomBorder: false, viewStyle: { flexGrow: 1 } } as const;

/** The whole form. Each row follows its own field. */
export const ProfileFields = observer(function ProfileFields({ form }: FormProps) {
  // setter, the handlers and the validators are handed on as bare functions, so they have to work
  // without being called on their object. The model's fields are read inside the read functions
  // and not here, because a read here would tie the whole page to each keystroke.
  const { checks, editProfileModel: model, setter } = form;
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    >
      <HeroStrip style={styles.head}>{null}</HeroStrip>
      <View style={styles.cards}>
        <EditProfileImageCell />
        <Card style={styles.card}>
          <View style={styles.rows}>
            <EditProfileTextInputCell
              label={loc('edit_profile_username')}
              read={() => model.username}
              onChangeText={form.handleUsernameChange}
              validator={checks.validateUsername}
              autoCapitalize="none"
              autoComplete="username"
            />
            <EditProfileEmailAndPasswordSection form={form} />
          </View>
        </Card>
        <Card style={styles.card}>
          <View style={styles.rows}>
            <Pair>
              <EditProfileTextInputCell
                {...within}
                label={loc('edit_profile_first_name')}
                read={() => model.firstName}
                onChangeText={setter('firstName')}
                validator={checks.validateFirstName}
                autoComplete="given-name"
              />
              <EditProfileTextInputCell
                {...within}
                label={loc('edit_profile_last_name')}
                read={() => model.lastName}
                onChangeText={setter('lastName')}
                validator={checks.validateLastName}
                autoComplete="family-name"
              />
            </Pair>
            <Pair>
              <CountryCell form={form} />
              <EditProfileTextInputCell
                {...within}
                label={loc('edit_profile_zip')}
                read={() => model.zip}
                onChangeText={form.handleZipCodeChange}
                validator={checks.validateZip}
                autoComplete="postal-code"
              />
            </Pair>
            <Pair isLast>
              <GenderCell form={form} />
              <AgeCell form={form} />
            </Pair>
          </View>
        </Card>
        <FittingText style={styles.note}>{loc('edit_profile_note')}</FittingText>
      </View>
      <BottomSafeAreaSpacerView />
    </ScrollView>
  );
});

const CountryCell = observer(function CountryCell({ form }: FormProps) {
  const language = LocUtils.getCurrentLocaleCode();
  // Sorting takes its time, and only another language changes it.
  const pickerOptions = useMemo(() => countries(language), [language]);
  // The empty option is there only while no country is set. With '' the list has it, with 'DE' it
  // does not, so a country once chosen can be changed here but not emptied.
  return (
    <EditProfileTextPickerCell
      {...within}
      label={loc('edit_profile_country')}
      pickerOptions={pickerOptions}
      defaultValue={form.editProfileModel.countryCode}
      pickerOptionSelected={form.handleCountryChange}
      includeEmptyOption={form.editProfileModel.countryCode === ''}
    />
  );
});

const GenderCell = observer(function GenderCell({ form }: FormProps) {
  // The options follow form.profile, while the selected value follows the edited model. Until
  // there is a profile, an empty gender takes its place so that the list can still be built.
  // Unlike country and age, this picker does not ask for an empty option even when the gender is
  // ''.
  return (
    <EditProfileTextPickerCell
      {...within}
      label={loc('edit_profile_gender')}
      pickerOptions={genderOptions(form.profile ?? { gender: '' })}
      defaultValue={form.editProfileModel.gender}
      pickerOptionSelected={form.setter('gender')}
      includeEmptyOption={false}
    />
  );
});

const AgeCell = observer(function AgeCell({ form }: FormProps) {
  // As with the country, the empty option goes once an age is set. The options are built at each
  // draw, without the memo that the sorted countries need.
  return (
    <EditProfileTextPickerCell
      {...within}
      label={loc('edit_profile_age')}
      pickerOptions={ageOptions()}
      defaultValue={form.editProfileModel.age}
      pickerOptionSelected={form.setter('age')}
      includeEmptyOption={form.editProfileModel.age === ''}
    />
  );
});

/** How far the picture reaches below the head. */
const kHead = 68;
/**
 * Fitted to whole device pixels, so that all dividers come out equally thick. At a pixel ratio of
 * 2.625 one point is 2.625 pixels, which rounds to 3, and the line becomes 3 / 2.625, about 1.14
 * points.
 */
const kLine = PixelRatio.roundToNearestPixel(1);

/**
 * The head is 68 points high and the cards move up by the same 68, so they begin at the head's top
 * edge and the picture lies over it. Both use kHead, because a difference between the two would
 * shift the cards against the head.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  head: { height: kHead, paddingBottom: 0 },
  /** Over the head and its shadow. */
  cards: { ...ElevationStyles.overlay, marginTop: -kHead, paddingHorizontal: spacing.listSide, paddingBottom: 24 },
  card: { marginTop: 14, padding: 0 },
  /** A wrong field keeps to the card's corners. */
  rows: { borderRadius: radii.card, overflow: 'hidden' },
  pair: { flexDirection: 'row' },
  half: { flex: 1 },
  second: { borderLeftWidth: kLine, borderLeftColor: DividerColors.grey },
  line: { borderBottomWidth: kLine, borderBottomColor: DividerColors.grey },
  note: {
    marginTop: 14,
    fontFamily: FontNames.museo300,
    fontSize: 14,
    lineHeight: 18,
    color: semantic.quietText,
    textAlign: 'center',
  },
});
