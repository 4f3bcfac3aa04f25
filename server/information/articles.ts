/*
 * Builds the sample articles of the channels, once per world until a reset. Each channel's stories
 * are repeated for the places, with the place put into title and text; the special articles, made
 * once at start, are mixed in by date. `labelId` serves both articles and `toChannel`, so that an
 * article's label id matches the one in its channel.
 */
import type { CmsChannel, NewsFile, NewsRecord } from '../../src/container/information/news/api';
import type { ContentRecord } from '../../src/container/information/reader/api';
import { at, seed } from '../core/world';
import { channels, otherChannels, places, sources, type ChannelTexts } from './newsTexts';
import { cover, specialArticles, videoType } from './specialArticles';
import { stageChannels } from './stageTexts';

/** Everything that is known of an article; lists and the reader get their part. */
export interface Article extends NewsRecord, ContentRecord {
  id: string;
  title: string;
  files: NewsFile[];
  channelCode: string;
  labelId: string;
  /** Taken back after it was listed. */
  withdrawn?: boolean;
}

const plainType = '1e8571bf8366cd7b18037307bb07de1';

/** What an article is unless it says otherwise. */
const standard = (id: string, channelCode: string) => ({
  id,
  channelCode,
  labelId: '',
  files: [] as NewsFile[],
  contentType: plainType,
  canDiscuss: true,
  share: true,
  praiseType: 'CONSULTATION',
});

const labelId = (path: string, label: string) => (label ? `${path}-${label}` : '');
export const toChannel = ({ path, name, alias, labels }: ChannelTexts): CmsChannel => ({
  id: `channel-${path}`,
  path,
  name,
  alias,
  labels: labels.map((labelName) => ({ id: labelId(path, labelName), labelName })),
});
/** Channels by the code of the one that they belong to. */
export const channelGroups: Record<string, ChannelTexts[]> = { zx: channels, zzbgz: otherChannels };

/**
 * Three a day, at 19, 15 and 11 o'clock: place 4 gets two days ago, 15:24. The sample is spread
 * after the defaults and so wins over them; `files` comes last because a sample may have none.
 */
const special = specialArticles.map((sample, place): Article => {
  const releaseDate = at(-1 - Math.floor(place / 3), `${19 - (place % 3) * 4}:2${place % 10}`);
  return {
    ...standard(sample.id, 'zx-tj'),
    views: 1200 - place * 71,
    likeCount: 96 - place * 7,
    coverPicture: sample.pictureType ? cover(sample.id) : '',
    releaseDate,
    publishedAt: releaseDate,
    ...sample,
    files: sample.files ?? [],
  };
});

/** The newest first. */
export const articles = seed('articles', (_world, random): Article[] => {
  // Titles without the place mark appear in round 0 only, or they would repeat word for word.
  const written = [...channels, ...otherChannels, ...stageChannels].flatMap(({ path, stories }) =>
    places.flatMap((place, round) =>
      stories
        .filter(([title]) => round === 0 || title.includes('{地}'))
        .map(([title, label, ...paragraphs], story): Article => {
          // Counts over the full list of stories, so rounds can't clash: with 5 stories, the first
          // of round 1 is number 6.
          const id = `${path}-${round * stories.length + story + 1}`;
          const isVideo = path === 'zx-sp';
          const pictureType = isVideo
            ? 'VIDEO_THUMBNAIL'
            : ['SINGLE', 'BIG_1', 'SINGLE', 'NORMAL_3', ''][(story + round) % 5]!;
          // NORMAL_3 uses all four as covers, other types the first, the empty type none.
          const pictures = [cover(id), cover(`${id}-b`), cover(`${id}-c`), cover(`${id}-d`)];
          const releaseDate = at(-1 - round * stories.length - story, `${random.int(7, 19)}:${random.int(10, 59)}`);
          const text = paragraphs.map((paragraph) => `<p>${paragraph.replaceAll('{地}', place)}</p>`);
          // Goes in after the first paragraph.
          if (pictureType) text.splice(1, 0, `<p><img src="${pictures[0]}" alt=""></p>`);
          return {
            ...standard(id, path),
            title: title.replaceAll('{地}', place),
            labelId: labelId(path, label),
            pictureType,
            coverPicture: pictures.slice(0, pictureType === 'NORMAL_3' ? 4 : pictureType ? 1 : 0).join(','),
            files: isVideo
              ? [{ origin: '/storage/video/sample.webm', duration: random.int(70, 900), filePicture: pictures[0] }]
              : [],
            contentType: isVideo ? videoType : plainType,
            origin: random.pick(sources),
            views: random.int(20, 3000),
            likeCount: random.int(0, 130),
            releaseDate,
            publishedAt: releaseDate,
            txt: isVideo ? '' : text.join(''),
          };
        }),
    ),
  );
  // Copied because `special` is shared by all worlds: a new title or count in one must not show in
  // another.
  return [...special.map((article) => ({ ...article })), ...written].sort(
    (one, other) => other.releaseDate! - one.releaseDate!,
  );
});
