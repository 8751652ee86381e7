import { KorTitleText } from 'brisalde/components/headers/KorTitleText';
import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { i18n } from 'brisalde/i18n';
import { ScreenProvider } from 'brisalde/navigation';
import { IS_IOS } from 'brisalde/platform/device';
import { restartApp } from 'brisalde/platform/restart';
import { storage } from 'brisalde/platform/storage';
import { ofWidth } from 'brisalde/theme/sizes';
import { Wrapper } from 'brisalde/theme/text';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Blocks } from './blocks';
import { buttons } from './buttons';
import { errors } from './errors';
import { forms, ticks } from './forms';
import { headers } from './headers';
import { rows } from './rows';
import { say, type Shelf } from './shelf';

const shelves: { title: string; shelf: Shelf; isWide?: boolean }[] = [
  { title: 'Buttons', shelf: buttons },
  { title: 'Headers and texts', shelf: headers },
  { title: 'Rows', shelf: rows, isWide: true },
  { title: 'Forms', shelf: forms },
  { title: 'Ticks', shelf: ticks, isWide: true },
  { title: 'Errors', shelf: errors },
];

/** Components that navigate say where they would have gone. */
const screen = {
  navigation: {
    navigate: say('Opens'),
    push: say('Opens'),
    reset: say('Opens'),
    goBack: () => say('Goes back')(),
    pop: say('Goes back'),
    popToTop: () => say('Goes back')(),
    setParams: say('Sets'),
    isFocused: () => true,
    on: () => () => {},
  },
  route: { name: 'Components', params: {} },
};

async function speak(language: string) {
  await storage.set('language', language);
  restartApp();
}

const play = (phone: string) => location.assign(`?phone=${phone}`);

/** Blocks have a page of their own: they come from the sandbox, and play films. */
const showsBlocks = location.search.includes('blocks');

function Settings() {
  const choices = {
    English: { isActive: i18n.locale === 'en', onPress: () => speak('en') },
    العربية: { isActive: i18n.locale === 'ar', onPress: () => speak('ar') },
    Android: { isActive: !IS_IOS, onPress: () => play('android') },
    iPhone: { isActive: IS_IOS, onPress: () => play('ios') },
    Blocks: { isActive: showsBlocks, onPress: () => location.assign('?blocks') },
  };
  return (
    <View style={[styles.settings, styles.inset]}>
      {Object.entries(choices).map(([text, choice]) => (
        <PrimaryButton key={text} text={text} minHeight style={styles.setting} {...choice} />
      ))}
    </View>
  );
}

/** Every shared component in its states. In development it stands at the address `/components`. */
export default function Gallery() {
  return (
    <ScreenProvider value={screen}>
      <Wrapper>
        <ScrollView>
          <Settings />
          {showsBlocks ? (
            <Blocks />
          ) : (
            shelves.map(({ title, shelf, isWide }) => (
              <View key={title}>
                <KorTitleText label={title} style={[styles.title, styles.inset]} />
                {Object.entries(shelf).map(([component, states]) =>
                  Object.entries(states()).map(([state, drawn]) => (
                    <View key={component + state} style={styles.state}>
                      <Text style={[styles.caption, styles.inset]}>
                        {component}: {state}
                      </Text>
                      <View testID="specimen" style={!isWide && styles.inset}>
                        {drawn}
                      </View>
                    </View>
                  )),
                )}
              </View>
            ))
          )}
        </ScrollView>
      </Wrapper>
    </ScreenProvider>
  );
}

const styles = StyleSheet.create({
  inset: { marginHorizontal: ofWidth(4.27) },
  settings: { flexDirection: 'row', gap: 8, marginTop: 16 },
  setting: { flex: 1 },
  title: { marginTop: 32, fontSize: 20 },
  state: { marginTop: 16 },
  caption: { marginBottom: 6, fontSize: 11, color: '#777777' },
});
