import { useTileActions, type TileReports } from 'brisalde/components/listing/useTileActions';
import { useNavigation } from 'brisalde/navigation';

/** Where a list leads, whatever it lists. `url` is its own address, if it has one. */
export function useListActions(id: string, reports: TileReports, url?: string) {
  const navigation = useNavigation();
  return {
    ...useTileActions(reports, url),
    openFilters: () => navigation.navigate('PLPFilter', { id }),
  };
}
