import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from './store';

/** Subscribes to a selector. Select single fields, so that other changes don't re-render the component. */
export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch;
