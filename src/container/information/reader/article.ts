/*
 * Decides what kind of content an item is, completes web addresses and builds the HTML for the
 * reader's page. kindOf is the base of the rest: isOwnKind asks it whether the page can show an
 * item, and articleHtml whether to put a video or the text.
 */
import { getBaseConfig } from '~/core/environment';
import { millToString2 } from '~/core/timeUtils';
import { attachmentIcon, downloadIcon } from '~/images/reader/inlineIcons';
import type { ContentRecord } from './api';

export type ContentKind = 'article' | 'video' | 'link' | 'table';

const kinds: Record<string, ContentKind> = {
  '1e8571bf8366cd7b18637307bb07dc0': 'link',
  '1e8571bf8366cd7b18537307bb07de0': 'video',
};

function isJson(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}

/**
 * The text is tried before the type, so a "link" whose text is valid JSON still counts as a table.
 * An empty text is not tried.
 */
export const kindOf = ({ txt, contentType = '' }: ContentRecord): ContentKind =>
  txt && isJson(txt) ? 'table' : (kinds[contentType] ?? 'article');

/** Whether the reader's own page shows it. */
export const isOwnKind = (content: ContentRecord): boolean => ['article', 'video'].includes(kindOf(content));

/** Pages of the customer's server may be named by their path, others without "http://". */
export function webAddress(url: string): string {
  const address = url.trim();
  if (/^\/(?!\/)/.test(address)) return getBaseConfig() + address;
  return /^[\w+.-]+:\/\//.test(address) ? address : `http://${address.replace(/^\/\//, '')}`;
}

const escape = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

const longestByline = 10;

const bylineOf = ({ origin, author }: ContentRecord) => {
  const name = origin || author || '';
  return name.length > longestByline ? `${name.slice(0, longestByline)}... ` : name;
};

const attachments = `<div id="fujian"><img name="noShow" alt="" src="${attachmentIcon}"><span>附件下载</span><img name="noShow" alt="" src="${downloadIcon}"></div>`;

/** What the reader's own page is given to show: heading, byline, and the video or text with its attachments. */
export function articleHtml(content: ContentRecord): string {
  const [file] = content.files ?? [];
  // A video shows only its first file and leaves the text out; without a file its box stays empty.
  const isVideo = kindOf(content) === 'video';
  const poster = file?.filePicture ? ` poster="${escape(file.filePicture)}"` : '';
  const video = file ? `<video controls preload="none" src="${escape(file.origin)}"${poster}></video>` : '';
  return [
    `<h2>${escape(content.title ?? '')}</h2>`,
    `<h4 style="font-size:12px;color:#B1B4BB;text-shadow:0 0 1px #000">${escape(bylineOf(content))} ${millToString2(content.publishedAt) ?? ''}</h4>`,
    `<div style="padding:10px">${isVideo ? video : (content.txt ?? '')}</div>`,
    !isVideo && file ? attachments : '',
  ].join('');
}
