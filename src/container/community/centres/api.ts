import { getData, getList, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';

export interface ServiceCentre {
  id: string;
  name: string;
}
export interface CentreArea {
  id: string;
  name: string;
}
export interface CentreFollow {
  /** Of the follow itself. */
  id: string;
  serviceCenterId: string;
  serviceCenterName?: string;
}

/** What a list of the centres' offers is narrowed to. */
export interface CentreFilterResult {
  item: ServiceCentre;
  /** Name of a venue. */
  area: string;
}

/** A picture of an offer, on the server. */
export interface Cover {
  id?: string;
  coverUrl?: string;
}

const base = '/api/serviceCenter';

export const centres = paged<ServiceCentre, { name?: string }>(({ pageNum, pageSize }, { name }) => ({
  url: `${base}/list`,
  query: { pageNum, pageSize, name },
}));
export const centreAreas = () => getList<CentreArea>('/api/gis/parentId/list/-1');

/** Those of an area; an empty id stands for all areas, of which the server gives the first 50. */
export async function centresOf(areaId: string): Promise<ServiceCentre[]> {
  if (areaId) return getList<ServiceCentre>(`${base}/listPC`, { areaId });
  const data = await getData<{ records?: ServiceCentre[] }>(`${base}/list`, { pageNum: 1, pageSize: 50 });
  return rowsOf(data?.records);
}

export const myFollows = async (): Promise<CentreFollow[]> =>
  rowsOf((await request<CentreFollow[]>(`${base}/myFollows`, { method: 'POST' })).data);
export const follow = (serviceCenterId: string) =>
  request(`${base}/follow`, { method: 'POST', query: { serviceCenterId } });
export const unfollow = ({ id, serviceCenterId }: CentreFollow) =>
  request(`${base}/cancelFollow`, { method: 'POST', query: { serviceCenterId, id } });
