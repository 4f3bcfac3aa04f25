import { request } from '~/core/request/request';
import { get } from '../get';

const path = '/api/resource/app/menu/hidden';

/** Ids of the entries that the user has put away. */
export const hiddenMenu = () => get<string[]>(path);
export const hideMenu = (ids: string[]) => request(path, { method: 'PUT', body: ids });
