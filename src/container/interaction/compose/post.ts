import { boards } from '../circle/api';
import type { SharedItem } from '../circle/components/ShareLinkCard';
import type { NewPost } from './api';

/** What any page opens the composer with. */
export interface ShareCirclePostRequest {
  /** What kind of item is shared, one of `shareLinkType`; anything else makes a plain post. */
  type?: string;
  /** The shared item: its title, its id, and the server path of its picture. */
  data?: SharedItem;
  /** The board or topic page that the post belongs to; the circle itself has none. */
  categoryCode?: string;
  /** Passed by some pages; neither shown nor sent. */
  title?: string;
  navigationTitle?: string;
  topicId?: string;
}

export const noPlace = '所在位置';

/** As the place picker hands it back. */
export interface ChosenPlace {
  longitude: number | string | null;
  latitude: number | string | null;
  /** What the post says: the city and the place. */
  text: string;
  /** The place alone. */
  newLoc: string | null;
  /** `noPlace` while there is none. */
  newLocationName: string;
}
export type SetLocation = (
  longitude: ChosenPlace['longitude'],
  latitude: ChosenPlace['latitude'],
  text: string,
  newLoc: ChosenPlace['newLoc'],
  newLocationName: string,
) => void;

export const nowhere: ChosenPlace = {
  longitude: '',
  latitude: '',
  text: noPlace,
  newLoc: '',
  newLocationName: noPlace,
};

export const everybody = { name: '默认范围', id: '' };

const opening: Record<string, string> = { [boards.help]: '#结对帮扶#', [boards.volunteers]: '#志愿者服务#' };
/** Posts of the boards begin with the topic of their board. */
export const openingText = (categoryCode = ''): string => opening[categoryCode] ?? '';

export interface Draft {
  message: string;
  place: ChosenPlace;
  scope: typeof everybody;
  /** The kind of the shared item and the item itself. */
  type: string;
  shared?: SharedItem;
  categoryCode?: string;
}

/** The post as the server takes it, without its media. The help board is told by its topic, all others by their category. */
export const toPost = ({ message, place, scope, type, shared, categoryCode }: Draft): Omit<NewPost, 'figureQOS'> => ({
  message,
  isShare: shared ? type : '',
  shareTitle: shared?.title ?? '',
  sharePhoto: shared?.image ?? '',
  shareSource: shared?.source ?? '',
  location: place.text === noPlace ? '' : place.text,
  longitude: place.longitude,
  latitude: place.latitude,
  belongOrgId: scope.id,
  ...(categoryCode === boards.help ? { topicCode: 'JDBF' } : categoryCode && { categoryCode }),
});
