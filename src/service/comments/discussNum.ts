import { loadAsync, type AsyncAction } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { countComments } from './api';

export const SET_DISCUSS_NUM = '@@information/SET_DISCUSS_NUM';
export const ADD_DISCUSS_NUM = '@@information/ADD_DISCUSS_NUM';

declare module '~/store/state' {
  interface RootState {
    /** Comments on the content item that was counted last. No bar reads it: several items may be open. */
    discussNum: number;
    discussNumById: Readonly<Record<string, number | undefined>>;
  }
}

/** Registered by the area of the shared pages. */
export const discussSlices = {
  discussNum(count = 0, { type, param }: AsyncAction<number>) {
    if (type === SET_DISCUSS_NUM) return param ?? 0;
    return type === ADD_DISCUSS_NUM ? count + 1 : count;
  },
  discussNumById(counts = {}, { type, param, id }: AsyncAction<number> & { id?: string }) {
    return type === SET_DISCUSS_NUM && id ? { ...counts, [id]: param } : counts;
  },
};

/** Whatever lists or counts the comments on an item says here how many there are. */
export const setDiscussNum = (count: number, id: string): void => {
  void store.dispatch({ ...loadAsync(SET_DISCUSS_NUM, count), id });
};

/** The item's page closes. */
export const leaveDiscussNum = (): void => void store.dispatch(loadAsync(SET_DISCUSS_NUM, 0));

/** Nothing as long as it could not be had. */
export const useDiscussNum = (id: string): number | undefined => useStoreState((state) => state.discussNumById[id]);

/** Reads the count anew; when that fails, the old one stays. */
export async function readDiscussNum(id: string, type: string): Promise<void> {
  const count = await countComments(id, type).catch(() => undefined);
  if (count !== undefined) setDiscussNum(count, id);
}
