import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import closeIcon from '../../../assets/images/close/close.png';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorImgCarouselWithImg } from './KorImgCarouselWithImg';
import { pictures } from '../../domain/product/detail';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { GUTTER } from '../../theme/sizes';
import { AppWrapperView } from '../../theme/text';

/** The full-screen pictures of a product. Only the header keeps clear of the phone's bars. */
export default function ProductImageCarousel() {
  const navigation = useNavigation();
  const { imageArray, selectedIndex = 0 } = useParams<'ProductImageCarousel'>();
  const given = pictures(imageArray);
  const images = given?.length ? given : [{ url: '' }];
  return (
    <AppWrapperView>
      <KorImgCarouselWithImg images={images} first={images[selectedIndex] ? selectedIndex : 0} />
      <SafeAreaView edges={['top']} style={styles.header}>
        <KorPrimaryHeader
          label=""
          rightLabel={t('cancel')}
          rightImage={closeIcon}
          onRightPress={() => navigation.goBack()}
        />
      </SafeAreaView>
    </AppWrapperView>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, start: 0, end: GUTTER },
});
