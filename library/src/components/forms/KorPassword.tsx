import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import validIcon from '../../../assets/images/validInputForm/valid.png';
import { passwordRules } from '../../domain/login/password';
import { t } from '../../i18n';
import { IS_IOS } from '../../platform/device';
import { Image } from '../../platform/Image';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13, BodyText_9 } from '../../theme/text';
import { TextField } from './TextField';

interface Props extends Omit<ComponentProps<typeof TextField>, 'end'> {
  /** For an existing password: hides the list of rules for new ones. */
  isLogin?: boolean;
  /** Whether the password is hidden at first. */
  secureTextEntry?: boolean;
  /** Whether the shopper can make the password readable. */
  showHideButton?: boolean;
}

/** The password field of all forms. The caller validates the value. */
export function KorPassword({
  isLogin,
  showHideButton = true,
  secureTextEntry = true,
  value = '',
  ...field
}: Props) {
  const [isShown, show] = useState(!secureTextEntry);
  const toggle = (
    <Pressable role="button" hitSlop={12} onPress={() => show(!isShown)}>
      <BodyText_13 testID="brsd_korpassword_showhidetext" style={styles.toggle}>
        {t(isShown ? 'hide' : 'show')}
      </BodyText_13>
    </Pressable>
  );
  return (
    <View>
      <TextField
        testID="brsd_korpassword_inputtext"
        autoComplete={isLogin ? 'current-password' : 'new-password'}
        keyboardType={IS_IOS ? 'ascii-capable' : undefined} // The usual keyboard replaces quotes and hyphens.
        {...field}
        value={value}
        secureTextEntry={!isShown}
        end={showHideButton && toggle}
      />
      {!isLogin && value !== '' && (
        <View style={styles.rules}>
          {passwordRules(value).map(({ key, holds }) => (
            <View key={key} style={styles.rule}>
              <BodyText_9 style={holds ? styles.kept : styles.open}>{t(key)}</BodyText_9>
              {holds && <Image source={validIcon} style={styles.mark} />}
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  toggle: { color: theme.light_gray },
  rules: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginTop: ofHeight(1) },
  rule: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  kept: { color: theme.valid },
  open: { color: theme.black },
  mark: { width: ofWidth(3), height: ofWidth(3) },
});
