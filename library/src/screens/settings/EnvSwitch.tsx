import { StyleSheet, View } from 'react-native';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { showAlert } from '../../platform/dialogs';
import { relaunch } from '../../services/app/relaunch';
import { setEnv } from '../../state/session';
import { useAppDispatch } from '../../state/hooks';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { Wrapper } from '../../theme/text';

const ENVIRONMENTS = [
  { env: 'dev', name: 'dev', testID: 'brsd_primarybutton_dev_env' },
  { env: 'test', name: 'qa', testID: 'brsd_primarybutton_qa_env' },
  { env: 'uat', name: 'uat', testID: 'brsd_primarybutton_uat_env' },
  { env: 'prod', name: 'prod', testID: 'brsd_primarybutton_prod_env' },
  { env: 'preprod', name: 'pre-prod', testID: 'brsd_primarybutton_pprod_env' },
];

const TITLE = 'Env Switch';

/**
 * For the shop's staff, in English only. Changing the environment restarts the app and clears basket and
 * session.
 */
export default function EnvSwitch() {
  const dispatch = useAppDispatch();
  const moveTo = (env: string) => {
    dispatch(setEnv(env));
    relaunch('environment');
  };
  const ask = (env: string, name: string) =>
    showAlert(TITLE, `Are you sure to switch to ${name}?`, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'OK', onPress: () => moveTo(env) },
    ]);
  return (
    <Wrapper>
      <KorPrimaryHeader back label={TITLE} />
      <View style={styles.buttons}>
        {ENVIRONMENTS.map(({ env, name, testID }) => (
          <PrimaryButton
            key={env}
            testID={testID}
            text={`${name.toUpperCase()} ENVIRONMENT`}
            isActive
            onPress={() => ask(env, name)}
          />
        ))}
      </View>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: ofHeight(3), marginTop: ofHeight(3), marginHorizontal: GUTTER },
});
