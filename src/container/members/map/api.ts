import { eachRow, fields, flag, number, text } from '~/core/request/fields';
import { getData, getList, rowsOf } from '~/core/request/getList';
import { paged, type PagedReply } from '~/core/request/paged';
import type { Query } from '~/core/request/query';

/** What a page of the map is about: an area ("0") or an organisation ("1"). */
export interface Place {
  id?: string;
  orgId?: string;
  pageType?: string;
}
export const isArea = ({ pageType }: Place) => String(pageType) === '0'; // an address brings a number

export interface NamedRate {
  name?: string;
  rate?: number;
  count?: number;
}
export interface KeyTask extends NamedRate {
  rank?: number;
}
export interface PartyInfo {
  committeeCount?: number;
  branchCount?: number;
  memberCount?: number;
}
export interface PointsRow {
  userName?: string;
  totalScore?: number;
  xxqgScore?: number;
}

const base = '/api/party/map/';
/** Most statistics call an area `areaId`, the older ones `id`. */
export const olderQuery = (place: Place): Query => (isArea(place) ? { id: place.id } : { orgId: place.orgId });
export const queryOf = (place: Place): Query => (isArea(place) ? { areaId: place.id } : { orgId: place.orgId });

export const getKeyTasks = (place: Place) => getList<KeyTask>(`${base}task`, olderQuery(place));
export const getKeyRanking = (place: Place) => getList<NamedRate>(`${base}gisTask`, olderQuery(place));
export const getInfo = (place: Place) => getData<PartyInfo>(`${base}info`, olderQuery(place));
export const getAssessment = (place: Place) => getList<NamedRate>(`${base}partyTask`, olderQuery(place));
export const getPoints = async (place: Place): Promise<PointsRow[]> =>
  rowsOf((await getData<PagedReply<PointsRow>>(`${base}scoreCountRank`, queryOf(place)))?.records);

/** A ranking or the parts of a whole; some come as a list, some as the `children` of a record. */
export async function getFigures(name: string, place: Place): Promise<Record<string, any>[]> {
  const data = await getData<any>(base + name, queryOf(place));
  return rowsOf(Array.isArray(data) ? data : data?.children);
}

export interface GisIntro {
  intro?: string;
  vrCover?: string;
  vrUrl?: string;
}
export const getGisIntro = async (areaId = ''): Promise<GisIntro> =>
  fields<GisIntro>({ intro: text })((await getData<GisIntro>('/api/gis/getGisIntro', { areaId })) ?? {});
export interface HtmlRecord {
  id?: string;
  html?: string;
}
export async function getAreaLeaders(areaId = ''): Promise<HtmlRecord> {
  const data = await getData<{ id?: string; leaders?: string }>('/api/gis/getGisLeaders', { areaId });
  return { id: data?.id, html: text(data?.leaders) };
}
export async function getOrganisationIntro(orgId = ''): Promise<HtmlRecord> {
  const data = await getData<{ orgId?: string; orgIntro?: string }>(`${base}org/getIntro`, { orgId });
  return data?.orgIntro ? { id: data.orgId, html: text(data.orgIntro) } : {};
}

export interface MemberOverview {
  name?: string;
  organizationName?: string;
  avatar?: string;
  gender?: string;
  phone?: string;
  joinPartyAt?: number;
  creditTotal?: number;
  creditDJ?: number;
  creditXXQG?: number;
  surveyCount?: number;
  troubleCount?: number;
  rectificationRate?: number;
}
export const getMemberOverview = (userId = '') => getData<MemberOverview>(`${base}getMemberDetail`, { userId });

export const surveys = paged<{ startedAt?: number }>(({ current, size }) => ({
  url: '/api/attd/theme/process',
  query: { current, size },
}));

/** An area of the map; all that come together lie in the same one. */
export interface MapArea {
  id: string;
  parentId: string;
  name: string;
  /** Of the fifth level only the place is known, not the outline. */
  level: number;
  longitude?: number;
  latitude?: number;
  /** Text of a GeoJSON feature. */
  geometry?: string;
}
const toArea = fields<MapArea>({
  id: text,
  parentId: text,
  level: number,
  longitude: number,
  latitude: number,
});
export const getAreas = async (parentId: string): Promise<MapArea[]> =>
  (await getList<MapArea>('/api/party/map', { parentId })).map(toArea);

export interface OrgLayerNode {
  id: string;
  orgName?: string;
  /** Whether there are organisations below it. */
  hasNext?: boolean;
  children?: OrgLayerNode[];
}
const toNode: (node: OrgLayerNode) => OrgLayerNode = fields<OrgLayerNode>({
  hasNext: flag,
  children: (rows) => eachRow(toNode)(rows),
});
/** The organisation itself with what lies right below, or that alone. */
export async function getLayer(id: string): Promise<OrgLayerNode | OrgLayerNode[]> {
  const layer = (await getData<OrgLayerNode | OrgLayerNode[]>('/api/org/Layering', { id })) ?? [];
  return Array.isArray(layer) ? eachRow(toNode)(layer) : toNode(layer);
}

export interface OrgCounts {
  branchCount?: number;
  memberCount?: number;
  /** Of an organisation without others below it. */
  total?: number;
}
export const getCounts = async (orgId: string, isLast: boolean): Promise<OrgCounts> =>
  (await getData<OrgCounts>(isLast ? '/api/member/total' : '/api/org/count', { orgId })) ?? {};
