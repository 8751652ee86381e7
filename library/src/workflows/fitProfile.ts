import { GET_STYLES_AND_SIZE_API, POST_STYLES_AND_SIZE_API } from '../api/account';
import { statusNotFalse } from '../api/request';
import { latest } from '../state/engine';
import {
  DeleteStylesAndSizeAction,
  fitProfile,
  GetStylesAndSizeAction,
  PostStylesAndSizeAction,
  SaveStyleAndSizeDataToReducer,
} from '../state/fitProfile';
import { currentSession } from '../state/login';
import { load } from './load';

export const fitProfileWatchers = {
  PostStyleAndSizeWatcher: latest(
    PostStylesAndSizeAction,
    load({
      endpoint: POST_STYLES_AND_SIZE_API,
      options: ({ data }) => ({
        method: 'POST',
        body: data,
        session: currentSession(),
        ifUnanswered: 'sendAgain',
      }),
      read: statusNotFalse,
      success: (_, { data: { size, styles } }) => SaveStyleAndSizeDataToReducer({ size, styles }),
    }),
  ),
  GetStyleAndSizeWatcher: latest(
    GetStylesAndSizeAction,
    load({
      endpoint: ({ data }) => GET_STYLES_AND_SIZE_API(data.email),
      options: () => ({ session: currentSession() }),
      read: fitProfile,
      success: SaveStyleAndSizeDataToReducer,
    }),
  ),
  DeleteStyleAndSizeWatcher: latest(
    DeleteStylesAndSizeAction,
    load({
      endpoint: ({ data }) => GET_STYLES_AND_SIZE_API(data.email),
      options: () => ({ method: 'DELETE', session: currentSession() }),
      read: statusNotFalse,
      success: () => SaveStyleAndSizeDataToReducer({ size: {}, styles: [] }),
    }),
  ),
};
