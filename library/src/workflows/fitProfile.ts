import { GET_STYLES_AND_SIZE_API, POST_STYLES_AND_SIZE_API } from '../api/account';
import { latest } from '../state/engine';
import {
  DeleteStylesAndSizeAction,
  fitProfile,
  GetStylesAndSizeAction,
  PostStylesAndSizeAction,
  SaveStyleAndSizeDataToReducer,
} from '../state/fitProfile';
import { getUserToken } from '../state/login';
import { ask } from './ask';

const done = () => true as const;

export const fitProfileWatchers = {
  PostStyleAndSizeWatcher: latest(
    PostStylesAndSizeAction,
    ask({
      at: POST_STYLES_AND_SIZE_API,
      by: ({ data }) => ({ method: 'POST', body: data, token: getUserToken() }),
      read: done,
      stored: (_, { data: { size, styles } }) => SaveStyleAndSizeDataToReducer({ size, styles }),
    }),
  ),
  GetStyleAndSizeWatcher: latest(
    GetStylesAndSizeAction,
    ask({
      at: ({ data }) => GET_STYLES_AND_SIZE_API(data.email),
      by: () => ({ token: getUserToken() }),
      read: fitProfile,
      stored: SaveStyleAndSizeDataToReducer,
    }),
  ),
  DeleteStyleAndSizeWatcher: latest(
    DeleteStylesAndSizeAction,
    ask({
      at: ({ data }) => GET_STYLES_AND_SIZE_API(data.email),
      by: () => ({ method: 'DELETE', token: getUserToken() }),
      read: done,
      stored: () => SaveStyleAndSizeDataToReducer({ size: {}, styles: [] }),
    }),
  ),
};
