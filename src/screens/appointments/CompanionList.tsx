import { StyleSheet, View } from 'react-native';
import deleteIcon from '../../../library/assets/images/deleteIcon/deleteIcon.png';
import { KorValidatedTextInput } from 'brisalde/components/forms/KorValidatedTextInput';
import { Icon } from 'brisalde/components/Icon';
import { localDigits, t } from 'brisalde/i18n';
import { Pressable } from 'brisalde/platform/Pressable';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofHeight, ofWidth } from 'brisalde/theme/sizes';
import { BodyText_13, BodyText_13B, BodyText_14B } from 'brisalde/theme/text';
import { DateOfBirthPicker } from './DateOfBirthPicker';
import type { useCustomerDetails } from './useCustomerDetails';

type Props = Pick<
  ReturnType<typeof useCustomerDetails>,
  'form' | 'birthdayField' | 'companions' | 'addCompanion' | 'removeCompanion'
>;

export const CompanionList = ({ form, birthdayField, companions, addCompanion, removeCompanion }: Props) => (
  <>
    {companions.map((number, index) => {
      const title = t('companion_details', { companion_count: localDigits(index + 1) });
      return (
        <View key={number} role="group" aria-label={title} style={styles.companion}>
          <BodyText_14B testID="brsd_korcompanion_text" role="heading" style={styles.text}>
            {title}
          </BodyText_14B>
          <KorValidatedTextInput
            testID={`companion_fullname${index + 1}`}
            type="fullname"
            title={t('first_name')}
            mandatory
            {...form.field(`name${number}`)}
          />
          <DateOfBirthPicker label={t('dob')} {...birthdayField(`birthday${number}`)} />
          <Pressable
            role="button"
            aria-label={`${t('remove')} ${title}`}
            hitSlop={12}
            onPress={() => removeCompanion(number)}
            style={styles.remove}
          >
            <Icon testID="brsd_korcompanion_remove_icon" source={deleteIcon} style={styles.icon} />
            <BodyText_13 style={styles.text}>{t('remove')}</BodyText_13>
          </Pressable>
        </View>
      );
    })}
    {addCompanion && (
      <Pressable role="button" hitSlop={12} onPress={addCompanion} style={styles.add}>
        <BodyText_13B style={[styles.text, styles.underlined]}>{t('add_companion')}</BodyText_13B>
      </Pressable>
    )}
  </>
);

const styles = StyleSheet.create({
  companion: {
    gap: ofHeight(2),
    paddingTop: ofHeight(2.5),
    borderTopWidth: 1,
    borderTopColor: theme.price_border,
  },
  text: { color: theme.primary },
  remove: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: ofWidth(1.5) },
  icon: { width: ofWidth(5), height: ofWidth(5) },
  add: { alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
});
