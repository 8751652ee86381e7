import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '.';

/** Ask for single fields: whoever reads a whole slice draws again with each of its changes. */
export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch;
