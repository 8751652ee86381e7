/*
 * Runs a small navigation of its own inside a sheet. The open pages are a stack in state, and the
 * last entry decides what is drawn. Pages get a navigation object whose moves change this stack
 * instead of the screens below, and popping the last page closes the sheet.
 */
import { Sheet } from 'brisalde/components/Sheet';
import type { RouteName } from 'brisalde/domain/routes';
import { t } from 'brisalde/i18n';
import { ScreenProvider, useNavigation, type Navigation } from 'brisalde/navigation';
import { useState } from 'react';
import DepartmentPage from './DepartmentPage';
import PLPFilter from './PLPFilter';
import PLPFilterOption from './PLPFilterOption';
import PLPSort from './PLPSort';

const PAGES = {
  PLPFilter,
  PLPFilterOption,
  PLPSort,
  SLPDepartmentPage: DepartmentPage,
  SLPDepartmentLvl1: DepartmentPage,
};
type PageName = keyof typeof PAGES;

interface Props {
  /** The list that the pages narrow. */
  id: string;
  first: 'PLPFilter' | 'SLPDepartmentPage';
  onClose: () => void;
}

/** The filter pages of a list in a sheet over it. They navigate within the sheet. */
export function FilterSheet({ id, first, onClose }: Props) {
  const outer = useNavigation();
  // Never empty: `pop` closes the sheet rather than remove the first page. The params carry the id
  // by which `useFilters` finds the list.
  const [pages, setPages] = useState<{ name: PageName; params: object }[]>([{ name: first, params: { id } }]);
  const route = pages[pages.length - 1];
  const open = (name: RouteName, params: object = {}) => {
    // A route that has no page in the sheet is ignored.
    if (name in PAGES) setPages([...pages, { name: name as PageName, params }]);
  };
  // With two pages open, `pop(1)` shows the first again and `pop(2)` closes the sheet. The count
  // must be 1 or more, since `slice(0, -0)` gives an empty stack.
  const pop = (count: number) => (count < pages.length ? setPages(pages.slice(0, -count)) : onClose());
  // Members that aren't replaced here still act on the outer navigation.
  const navigation: Navigation = { ...outer, navigate: open, push: open, pop, goBack: () => pop(1) };
  // Both department routes give the same component, so the key by depth below is what mounts a
  // fresh page for the second level.
  const Page = PAGES[route.name];
  return (
    <Sheet isTall isBare title={t('filter_sort_camel')} onClose={onClose}>
      <ScreenProvider value={{ navigation, route }}>
        <Page key={pages.length} />
      </ScreenProvider>
    </Sheet>
  );
}
