import { getData, rowsOf } from '~/core/request/getList';
import { request } from '~/core/request/request';
import { settings } from '~/core/settings';
import type { UploadedFile } from '~/service/files/uploadFile';

export interface Topic {
  /** Without its "#". */
  name: string;
  categoryName: string;
}

/** An organisation above the user's own, which may be all that sees a post. */
export interface ParentBranch {
  id: string;
  orgName: string;
}

/** A picture or film of this phone. */
export interface LocalMedia {
  /** Local address. */
  url: string;
  /** Of a film: its first picture, and the size of that. */
  thumbImage?: string;
  width?: number;
  height?: number;
}
export type MediaKind = 'photo' | 'video';

export interface ShareMediaRecord {
  /** Server paths: of a small still picture, and of the file itself. */
  thumbnail: string;
  origin: string;
  itemSeq: number;
  size: number;
  width: number | null;
  height: number | null;
  type: MediaKind;
}

export interface NewPost {
  message: string;
  /** What kind of item the post shares, its title, picture and id; empty texts for a plain post. */
  isShare: string;
  shareTitle: string;
  sharePhoto: string;
  shareSource: string;
  figureQOS: ShareMediaRecord[];
  location: string;
  longitude: number | string | null;
  latitude: number | string | null;
  /** Who sees it; empty for the default. */
  belongOrgId: string;
  topicCode?: string;
  categoryCode?: string;
}

const type = 'multipart/form-data';
const nameOf = (address: string) =>
  `${Math.floor(Math.random() * 10_000_000)}.${address.slice(address.lastIndexOf('.') + 1)}`;

/** Sends all files of a post in one request; answers one record for each, in their order. */
export async function uploadMedia(files: readonly LocalMedia[], kind: MediaKind): Promise<ShareMediaRecord[]> {
  const { data } = await request<UploadedFile[]>('/api/storage/redShare', {
    method: 'POST',
    headers: { 'Content-Type': type },
    form: files.map(({ url }) => ({ name: 'file', path: url, type, fileName: nameOf(url) })),
    timeout: 600_000,
  });
  if (data?.length !== files.length) throw new Error('上传失败，请重试');
  return data.map(({ url, thumbnail, picture, size }, itemSeq) => ({
    thumbnail: thumbnail || picture || '',
    origin: url,
    itemSeq,
    size: size || 0,
    width: files[itemSeq]!.width ?? null,
    height: files[itemSeq]!.height ?? null,
    type: kind,
  }));
}

export const publishPost = (post: NewPost) =>
  request('/api/rsMessage/add', { method: 'POST', body: post, changes: 'post' });

/** The first topics whose names contain the text. */
export async function searchTopics(name: string): Promise<Topic[]> {
  const data = await getData<{ records?: Topic[] }>('/api/rsTopic/search', { current: 1, size: 30, name, code: '' });
  return rowsOf(data?.records).filter((topic) => topic.name);
}

export async function parentBranches(orgId: string): Promise<ParentBranch[]> {
  const data = await getData<ParentBranch[]>('/api/org/parent-branch', { orgId });
  if (data && !Array.isArray(data)) throw new Error('Not a list of organisations');
  return rowsOf(data); // none, where nothing is above the user's own
}

export interface Place {
  uid: string;
  name: string;
  addr: string;
}
export interface Surroundings {
  /** The position that was asked about. */
  latitude: number;
  longitude: number;
  city: string;
  places: Place[];
}
interface MapReply {
  /** 0 for success. */
  status: number;
  result?: { addressComponent?: { city?: string }; pois?: Place[] };
}

/** What the map service knows around a position, which it counts as `getRealLocation` does. */
export async function surroundings(latitude: number, longitude: number): Promise<Surroundings> {
  const { address, accessKey, securityCode } = settings.mapService;
  // The request layer promises an envelope, which this service doesn't have.
  const { status, result } = (await request(`${address}/geocoder/v2/`, {
    method: 'GET',
    query: {
      callback: '',
      output: 'json',
      pois: '1',
      ak: accessKey,
      mcode: securityCode,
      location: `${latitude},${longitude}`,
    },
    clearance: true,
    timeout: 10_000,
  })) as unknown as MapReply;
  const { addressComponent, pois } = (status === 0 && result) || {};
  return { latitude, longitude, city: addressComponent?.city ?? '', places: pois ?? [] };
}
