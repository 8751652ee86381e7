import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from './store';

/** Follows what one of the selectors answers; ask for single fields, so that other changes draw nothing. */
export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch;
