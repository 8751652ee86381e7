import { createAction } from '@reduxjs/toolkit';
import { entries, list, or, raw, record, type Read } from '../domain/read';
import { addSlice } from './store';

/** The styles and sizes that suit a customer. */
export const fitProfile = record({ size: or(entries(raw), {}), styles: or(list(raw), []) });
type FitProfile = Read<typeof fitProfile>;

interface FitRequest<Answer> {
  data: { email: string };
  onSuccess?: (answer: Answer) => void;
  onError?: (failure: unknown) => void;
}

export const PostStylesAndSizeAction = createAction<FitRequest<true> & { data: FitProfile }>(
  'POST_ADD_STYLE_AND_SIZE',
);
export const GetStylesAndSizeAction = createAction<FitRequest<FitProfile>>('GET_STYLES_AND_SIZE');
export const DeleteStylesAndSizeAction = createAction<FitRequest<true>>('DELETE_STYLES_AND_SIZE');
export const SaveStyleAndSizeDataToReducer = createAction<FitProfile>('SAVE_STYLE_DATA');

const nothing: FitProfile = { size: {}, styles: [] };

export const MyFitDataReducer = addSlice('MyFitDataReducer', nothing, (cases) =>
  cases.addCase(SaveStyleAndSizeDataToReducer, (_, { payload }) => payload),
);

export const getFitProfile = MyFitDataReducer((profile) => profile);
