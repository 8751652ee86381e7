import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_13 } from '../../theme/text';

interface Department {
  displayLabel: string;
  isSelected?: boolean;
}

interface Props {
  data: Department;
  onPress: () => void;
}

/** The button of a department above a list. */
export const KorDepartmentSmartFilter = ({ data: { displayLabel, isSelected }, onPress }: Props) => (
  <Pressable
    role="radio"
    aria-checked={isSelected ?? false}
    hitSlop={4}
    onPress={onPress}
    style={[styles.departmentView, isSelected && styles.selectedView]}
  >
    <BodyText_13
      testID="brsd_kordepartmentsmartfilter_departmentName_text"
      style={[styles.departmentName, isSelected && styles.selectedName]}
    >
      {displayLabel}
    </BodyText_13>
  </Pressable>
);

const styles = styleSet('KorDepartmentSmartListStyle', {
  departmentView: {
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: theme.btn_brd,
    borderRadius: 18,
    height: 36,
    backgroundColor: theme.white,
  },
  selectedView: { borderColor: theme.black, backgroundColor: theme.black },
  departmentName: { textAlign: 'center', color: theme.black },
  selectedName: { color: theme.white },
});
