import type { StyleProp, TextStyle, ViewStyle, ImageStyle } from 'react-native';
import { GetThumbnail } from '~/component/pictures/GetThumbnail';
import { getBaseConfig } from '~/core/environment';
import { ServerVersion } from '~/core/serverVersion';
import type { RouteName } from '~/navigation/routes';

/** A course as lists bring it. */
export interface CourseRow {
  id: string;
  name: string;
  /** Server path of the cover. */
  picture?: string;
  /** How many take part. */
  studyCount?: number;
  /** Must be studied: as servers below 2.0.0 say it, and as later ones do. */
  required?: boolean;
  requiredForMe?: boolean;
}

/** An e-book ("yz"), a VR item ("vr") or a series of films ("sp"), as lists bring it. */
export interface ContentRow {
  id: string;
  title: string;
  coverPicture?: string;
  origin?: string;
  channelName?: string;
  channelCode?: string;
  discussCount?: number;
  viewCount?: number;
  /** "1": must be studied. */
  isObligatory?: string;
}

/** What a card of any study list shows. */
export interface StudyCardModel {
  id?: string;
  title?: string;
  /** Grey second line. */
  subTitle?: string;
  /** Address of the picture, or an empty text. */
  image?: string;
  /** The page that a tap on a plain card opens. */
  link?: RouteName;
  /** "01" for e-books and series of films. */
  type?: string;
  source?: string;
  channelName?: string;
  /** "yz": shown as the cover of an e-book. */
  channelCode?: string;
  discussNum?: number;
  /** Must be studied: bears the badge. */
  biXue?: boolean;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
}

const picture = (path: string | undefined, size: number) => (path ? GetThumbnail(getBaseConfig() + path, size) : '');
const counted = (count: number | undefined, what: string) => (count ? `${count}${what}` : '');
const mustStudy = ({ isObligatory }: ContentRow) => ServerVersion.compatible_2_0_0() && isObligatory === '1';

export const MicroLessonDataToModel = (row: CourseRow): StudyCardModel => ({
  id: row.id,
  title: row.name,
  image: picture(row.picture, 512),
  link: 'CourseDetail',
  discussNum: row.studyCount,
  subTitle: counted(row.studyCount, '人参与'),
  biXue: !!(ServerVersion.compatible_2_0_0() ? row.requiredForMe : row.required),
});

export const BookListDataToModel = (row: ContentRow): StudyCardModel => ({
  id: row.id,
  title: row.title,
  image: picture(row.coverPicture, 256),
  type: '01',
  source: row.origin,
  channelName: row.channelName,
  channelCode: row.channelCode,
  biXue: mustStudy(row),
});

export const VRDataToModel = (row: ContentRow): StudyCardModel => ({
  id: row.id,
  title: row.title,
  image: picture(row.coverPicture, 512),
  link: 'News',
  source: row.origin,
  discussNum: row.discussCount,
  subTitle: counted(row.viewCount, '人浏览'),
  biXue: mustStudy(row),
});

export const VideoListDataToModel = (row: ContentRow): StudyCardModel => ({
  ...VRDataToModel(row),
  link: 'LearnVideos',
  type: '01',
});
