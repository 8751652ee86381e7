import { useTileActions, type TileReports } from '../../components/listing/useTileActions';
import { useNavigation } from '../../navigation';

/** The actions of a list's tiles. `url` is the list's own path, if it has one. */
export function useListActions(id: string, reports: TileReports, url?: string) {
  const navigation = useNavigation();
  return {
    ...useTileActions(reports, url),
    openFilters: () => navigation.navigate('PLPFilter', { id }),
  };
}
