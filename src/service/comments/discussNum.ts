import { loadAsync, type AsyncAction } from '~/store/actions';
import { store } from '~/store/store';
import { countComments } from './api';

export const SET_DISCUSS_NUM = '@@information/SET_DISCUSS_NUM';
export const ADD_DISCUSS_NUM = '@@information/ADD_DISCUSS_NUM';

declare module '~/store/state' {
  interface RootState {
    /** Comments on the content item that is on screen. */
    discussNum: number;
  }
}

/** Registered by the area of the shared pages. */
export const discussSlices = {
  discussNum(count = 0, { type, param }: AsyncAction<number>) {
    if (type === SET_DISCUSS_NUM) return param ?? 0;
    return type === ADD_DISCUSS_NUM ? count + 1 : count;
  },
};

export const setDiscussNum = (count: number): void => {
  void store.dispatch(loadAsync(SET_DISCUSS_NUM, count));
};

/** Reads the count anew; when that fails, or nobody wants it any more, the old one stays. */
export async function readDiscussNum(id: string, type: string, wanted = () => true): Promise<void> {
  const count = await countComments(id, type).catch(() => undefined);
  if (count !== undefined && wanted()) setDiscussNum(count);
}
