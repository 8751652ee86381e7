import { Sheet } from '../../components/Sheet';
import type { RouteName } from '../../domain/routes';
import { t } from '../../i18n';
import { ScreenProvider, useNavigation, type Navigation } from '../../navigation';
import { useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import PLPCategory from './PLPCategory';
import PLPFilter from './PLPFilter';
import PLPFilterOption from './PLPFilterOption';
import PLPSort from './PLPSort';
import SLPBrandCategoryFilter from './SLPBrandCategoryFilter';
import SLPDepartment from './SLPDepartment';

const PAGES = { PLPCategory, PLPFilter, PLPFilterOption, PLPSort, SLPBrandCategoryFilter, SLPDepartment };
type PageName = keyof typeof PAGES;

/** The pages that the sheet can open with, each with the sheet's name for screen readers. */
const FIRST = {
  PLPCategory: 'category',
  PLPFilter: 'filter_sort_camel',
  SLPBrandCategoryFilter: 'brand_and_category',
  SLPDepartment: 'department_camel',
} as const;
export type FirstPage = keyof typeof FIRST;

interface Props {
  /** The list that the pages narrow. */
  id: string;
  first: FirstPage;
  onClose: () => void;
}

/** The filter pages of a list in a sheet over it. They navigate within the sheet. */
export function FilterSheet({ id, first, onClose }: Props) {
  const outer = useNavigation();
  const [pages, setPages] = useState<{ name: PageName; params: object }[]>([{ name: first, params: { id } }]);
  const route = pages[pages.length - 1];
  const open = (name: RouteName, params: object = {}) => {
    if (name in PAGES) setPages([...pages, { name: name as PageName, params }]);
  };
  const pop = (count: number) => (count < pages.length ? setPages(pages.slice(0, -count)) : onClose());
  const navigation: Navigation = { ...outer, navigate: open, push: open, pop, goBack: () => pop(1) };
  const Page = PAGES[route.name];
  return (
    <Sheet isTall isBare title={t(FIRST[first])} onClose={onClose}>
      {/* Measures the safe area anew for the pages: the phone's bars don't cover them here. */}
      <SafeAreaProvider>
        <ScreenProvider value={{ navigation, route }}>
          <Page key={pages.length} />
        </ScreenProvider>
      </SafeAreaProvider>
    </Sheet>
  );
}
