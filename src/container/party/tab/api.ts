import { getData } from '~/core/request/getList';
import { request } from '~/core/request/request';

const path = '/api/resource/app/menu/hidden';

/** Ids of the entries that the user has put away. */
export const hiddenMenu = () => getData<string[]>(path);
export const hideMenu = (ids: string[]) => request(path, { method: 'PUT', body: ids });
