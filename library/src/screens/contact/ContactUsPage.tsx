import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { FormPage } from '../../components/forms/FormPage';
import { KorCheckBox } from '../../components/forms/KorCheckBox';
import { KorDropDown } from '../../components/forms/KorDropDown';
import { KorValidatedTextInput } from '../../components/forms/KorValidatedTextInput';
import { MobileField } from '../../components/forms/MobileField';
import { FieldFrame, TextField } from '../../components/forms/TextField';
import { CHANNELS, FEEDBACKS, MESSAGE_LENGTH, TYPES, type ContactRequest } from '../../domain/contact';
import { i18n, t, type TextKey } from '../../i18n';
import { alignEnd } from '../../platform/direction';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight } from '../../theme/sizes';
import { BodyText_11, BodyText_13 } from '../../theme/text';
import { useContact } from './useContact';

type Contact = ReturnType<typeof useContact>;
type Labels = Partial<Record<string, { en: string; ar: string }>>;

interface ChoiceProps extends Pick<Contact, 'form' | 'choose'> {
  /** Shown while nothing is chosen, and as the first option, which clears the choice. */
  title: TextKey;
  labels: Labels;
  name: 'feedback' | 'type' | 'reason';
  testID: string;
}

function Choice({ title, labels, name, form, choose, testID }: ChoiceProps) {
  const { value, error, ref } = form.field(name);
  const options = Object.entries(labels).map(([key, label]) => ({ value: key, label: label![i18n.locale] }));
  return (
    <FieldFrame ref={ref} error={error}>
      <KorDropDown
        testID={`brsd_kordropdown_component${testID}`}
        title={t(title)}
        data={[{ value: '', label: t(title) }, ...options]}
        placeholder={labels[value]?.[i18n.locale] ?? t(title)}
        onItemSelected={(chosen) => choose(name, chosen)}
        isFromContactUs
        isSelected={!!value}
        isHighlighted={error !== undefined}
        dropDownStyle={styles.choice}
      />
    </FieldFrame>
  );
}

function Channels({
  value,
  onChoose,
}: {
  value: ContactRequest['channel'];
  onChoose: (channel: ContactRequest['channel']) => void;
}) {
  return (
    <View role="radiogroup" aria-label={t('select_your_channel')}>
      <BodyText_13 testID="brsd_korselectchannel_select_your_channel" style={styles.title}>
        {t('select_your_channel')}
      </BodyText_13>
      {(['Email', 'Mobile'] as const).map((channel) => (
        <KorCheckBox
          key={channel}
          testID={`brsd_korselectchannel_${channel.toLowerCase()}`}
          isRadio
          isFromRegister
          checked={value === channel}
          label={CHANNELS[channel][i18n.locale]}
          onPress={() => onChoose(channel)}
        />
      ))}
    </View>
  );
}

function ContactForm({ form, choose, reasons, needed }: Contact) {
  const choice = { form, choose };
  const { channel, feedback } = form.values;
  const message = form.field('message');
  return (
    <>
      <Channels value={channel} onChoose={(next) => form.set({ channel: next })} />
      <TextField
        testID="brsd_inputbox_next"
        title={t('first_name_mydetail')}
        mandatory
        autoComplete="given-name"
        {...form.field('firstName')}
      />
      <TextField title={t('last_name')} mandatory autoComplete="family-name" {...form.field('lastName')} />
      <MobileField
        testID="brsd_inputbox_done"
        title={t('mobile_number')}
        mandatory={channel === 'Mobile'}
        placeholder={t('entr_your_mobile_number')}
        {...form.field('mobile')}
      />
      <KorValidatedTextInput
        type="email"
        title={t('email_address1')}
        mandatory={channel === 'Email'}
        {...form.field('email')}
      />
      <Choice testID="first" title="select_feedback" labels={FEEDBACKS} name="feedback" {...choice} />
      {feedback && <Choice testID="second" title="select_type" labels={TYPES} name="type" {...choice} />}
      {reasons && <Choice testID="third" title="select_reasons" labels={reasons} name="reason" {...choice} />}
      <TextField
        title={needed.orderNumber ? 'Order number' : t('order_num_optional')}
        mandatory={needed.orderNumber}
        {...form.field('orderNumber')}
      />
      <TextField
        title={needed.missingItems ? 'Missing items' : t('missing_items_optional')}
        mandatory={needed.missingItems}
        {...form.field('missingItems')}
      />
      <View>
        <TextField
          title={t('your_message')}
          mandatory
          multiline
          maxLength={MESSAGE_LENGTH}
          autoCapitalize="sentences"
          autoCorrect
          boxStyle={styles.message}
          {...message}
        />
        <BodyText_11 style={styles.count}>{`${message.value.length} ${t('contact_maxLength')}`}</BodyText_11>
      </View>
      <PrimaryButton testID="brsd_korselectchannel_submit" text={t('submit')} {...form.button} />
    </>
  );
}

/** The form for customer service. When its request was accepted, a notice replaces the form. */
export default function ContactUsPage() {
  useScreenReport(ScreenNames.ContactUsPage);
  useEffect(() => callDYPageViewEvent('Contact US', 'OTHER'), []);
  const contact = useContact();
  const { notice, form } = contact;
  return (
    <FormPage title={t('contact_us')} notice={notice} isWaiting={form.isSending}>
      {!notice?.isvalid && <ContactForm {...contact} />}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  title: { color: theme.primary },
  message: { height: ofHeight(18) },
  choice: { width: '100%', minHeight: ofHeight(7) },
  count: { marginTop: ofHeight(0.5), textAlign: alignEnd, color: theme.gray },
});
