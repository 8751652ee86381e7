import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { FailureNotice } from '../../components/notices/FailureNotice';
import { localDigits, t } from '../../i18n';
import { showItems } from '../../i18n/itemCount';
import { useNavigation } from '../../navigation';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { Wrapper } from '../../theme/text';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { useFilters } from './useFilters';

interface Props {
  filters: ReturnType<typeof useFilters>;
  title: string;
  /** Replaces the back arrow. */
  backImage?: number;
  /** Undefined when nothing can be cleared. */
  onClear?: () => void;
  /** The number of pages that the button closes to return to the list. Without it there is no button. */
  depth?: number;
  onLeave?: () => void;
  /** Called when the shopper leaves by the header, not by the button. */
  onCancel?: () => void;
  children: ReactNode;
}

/** The layout of the filter pages, with a button that returns to the list. */
export function FilterPage({
  filters,
  title,
  backImage,
  onClear,
  depth,
  onLeave,
  onCancel,
  children,
}: Props) {
  const navigation = useNavigation();
  const { total, isLoading, hasFailed, tryAgain } = filters;
  const leave = (pages: number) => () => {
    onLeave?.();
    navigation.pop(pages);
  };
  return (
    <Wrapper>
      <KorPrimaryHeader
        back
        label={title}
        image={backImage}
        onPress={() => {
          onCancel?.();
          leave(1)();
        }}
        rightLabel={onClear && t('clear')}
        onRightPress={onClear}
      />
      {hasFailed && <FailureNotice isChoice load={tryAgain} />}
      <View style={styles.options}>{children}</View>
      {depth && (
        <View style={styles.bar}>
          <PrimaryButton
            isActive
            testID="EnglishLanguageButton"
            text={localDigits(showItems(total))}
            onPress={leave(depth)}
            style={[styles.show, isLoading && styles.outdated]}
          />
        </View>
      )}
    </Wrapper>
  );
}

/** A thin gap between the rows. */
export const rowsStyle = { gap: ofHeight(0.2) };

const styles = StyleSheet.create({
  options: { flex: 1 },
  bar: { height: ofHeight(12), alignItems: 'center', justifyContent: 'center', backgroundColor: theme.white },
  show: { width: ofWidth(80) },
  outdated: { opacity: 0.5 },
});
