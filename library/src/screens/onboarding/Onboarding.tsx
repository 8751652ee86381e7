import { Icon } from '../../components/Icon';
import { Picture } from '../../components/Picture';
import { usePager } from '../../components/usePager';
import { t } from '../../i18n';
import { useBackButton, useNavigation } from '../../navigation';
import { windowWidth } from '../../platform/device';
import { isRTL } from '../../platform/direction';
import { report } from '../../platform/failures';
import { Image } from '../../platform/Image';
import { Pressable } from '../../platform/Pressable';
import { snapping } from '../../platform/snapping';
import { storage } from '../../platform/storage';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { fetchOnboardingData, getOnboardingSlides } from '../../state/onboarding';
import { fontResize, lineFor } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { OnBoardingWrapper } from '../../theme/otherTexts';
import { BodyText_13B, BodyText_14, BodyText_20B, Wrapper } from '../../theme/text';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { screenAfterSlides } from '../../services/app/firstScreen';
import { slidesOf, type Slide } from './slides';

function Page({ slide: { key, title, text, image } }: { slide: Slide }) {
  return (
    <View style={[styles.page, snapping.page]}>
      {typeof image === 'number' ? (
        <Image source={image} style={[pictureSize, styles.picture]} />
      ) : (
        <Picture url={image} fit="contain" {...pictureSize} style={styles.picture} />
      )}
      <View testID={`brsd_onboard_${key}`} style={styles.texts}>
        <BodyText_20B role="heading" style={styles.title}>
          {title}
        </BodyText_20B>
        <BodyText_14 style={styles.text}>{text}</BodyText_14>
      </View>
    </View>
  );
}

function useOnboarding() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const slidesAtShop = useAppSelector(getOnboardingSlides);
  const [slides] = useState(() => slidesOf(slidesAtShop)); // stays the same when newer slides load
  const isMissing = slidesAtShop.length === 0;

  useEffect(() => {
    if (isMissing) dispatch(fetchOnboardingData());
  }, [dispatch, isMissing]);
  useBackButton(() => {});

  async function finish() {
    await storage.set('firstTime', 'false').catch(report); // After a failure the next start shows the slides again.
    navigation.navigate(await screenAfterSlides());
  }
  return { slides, finish };
}

/** The introduction for new shoppers, shown once. */
export default function Onboarding() {
  const { slides, finish } = useOnboarding();
  const { row, active, turnTo } = usePager(slides.length);
  return (
    <OnBoardingWrapper>
      <Wrapper edges={['bottom']} colour="transparent">
        <ScrollView {...row}>
          {slides.map((slide) => (
            <Page key={slide.key} slide={slide} />
          ))}
        </ScrollView>
        <View role="tablist" style={styles.dots}>
          {slides.map(({ key, title }, place) => (
            <Pressable
              key={key}
              role="tab"
              aria-label={title}
              aria-selected={place === active}
              onPress={() => turnTo(place)}
              style={styles.tab}
            >
              <View style={[styles.dot, place === active && styles.current]} />
            </Pressable>
          ))}
        </View>
        <View style={styles.controls}>
          {active === slides.length - 1 ? (
            <Pressable
              testID="brsd_lets_go_OnboardDoneView"
              role="button"
              onPress={finish}
              style={styles.done}
            >
              <BodyText_13B testID="brsd_lets_go" style={styles.doneText}>
                {t('lets_go')}
              </BodyText_13B>
            </Pressable>
          ) : (
            <Pressable
              testID="mirel_brsd_onboard_skip_button"
              role="button"
              hitSlop={8}
              onPress={finish}
              style={styles.skip}
            >
              <BodyText_13B style={styles.skipText}>{t('skip')}</BodyText_13B>
              <Icon source={arrowRightIcon} isMirrored={isRTL} style={styles.chevron} />
            </Pressable>
          )}
        </View>
      </Wrapper>
    </OnBoardingWrapper>
  );
}

const pictureSize = { width: windowWidth, height: ofHeight(64) };

const styles = styleSet('OBStyle', {
  page: { width: windowWidth, height: '100%' },
  picture: { flexShrink: 1, backgroundColor: theme.onboard_img_bg }, // shrinks where the text is large
  texts: { marginTop: ofHeight(3), marginHorizontal: ofWidth(10), gap: 8 },
  title: { textAlign: 'center', color: theme.primary },
  text: { lineHeight: lineFor(14, fontResize(20)), textAlign: 'center', color: theme.subheader },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  tab: { minWidth: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: theme.text4 },
  current: { width: 20, backgroundColor: theme.primary },
  controls: { minHeight: ofHeight(12), justifyContent: 'center' },
  done: {
    alignSelf: 'center',
    width: ofWidth(62),
    paddingVertical: ofHeight(1.8),
    borderRadius: 4,
    backgroundColor: theme.btn_bg,
  },
  doneText: { textAlign: 'center', color: theme.btn_text },
  skip: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', padding: ofWidth(4) },
  skipText: { color: theme.primary },
  chevron: { width: ofWidth(4), height: ofWidth(4) },
});
