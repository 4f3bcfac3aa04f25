/*
 * Plays a film in a full-window dialog, with a strip of episodes where there are any.
 * `ontimeupdate` collects the seconds really played in `watched`; `report` sends and resets them
 * on the timer, on pause, at the end, on closing and before a change of episode. `id` says which
 * item is being counted, so it may change only after the old one's report and before `start`.
 */
import type { Episode, Film } from '../host.types';
import { raiseHostEvent } from '../hostEvents.web';
import { callServer, type HostUser } from './customerServer';
import { showHostScreen } from './hostScreen';

/** So often the server hears how far the user is. */
const pace = 5000;

/**
 * No semicolon at the end: users add it, and the background that they append overrides this one.
 */
const button = 'border:0;border-radius:16px;padding:8px 14px;background:#0008;color:#fff;font-size:15px';

/**
 * Plays a film over the page, as the phone's own player does. What is studied begins where the user stopped, and the
 * server is told how far it was watched.
 */
export function openVideo(film: Film, user: HostUser): void {
  const { type, videoList = [] } = film;
  const addressOf = (url: string) => (url.startsWith('/') ? (user.defaultUrl ?? '') + url : url);
  const frame = document.createElement('dialog');
  frame.setAttribute('aria-label', '视频');
  frame.style.cssText =
    'border:0;padding:0;width:100vw;height:100vh;max-width:none;max-height:none;background:#000;color:#fff;font:15px sans-serif;display:flex;flex-direction:column';

  const bar = document.createElement('div');
  bar.style.cssText = 'display:flex;align-items:center;gap:12px;padding:12px';
  const close = document.createElement('button');
  close.textContent = '关闭';
  close.style.cssText = `${button};background:#333;flex:none`;
  close.onclick = () => frame.close();
  const heading = document.createElement('span');
  bar.append(close, heading);

  const video = document.createElement('video');
  Object.assign(video, { controls: true, autoplay: true });
  video.style.cssText = 'flex:1;min-height:0;width:100%';

  let id = film.id;
  /** Seconds that were watched and not yet reported. */
  let watched = 0;
  let seenAt = 0;
  let reported: Promise<unknown> = Promise.resolve();
  // Reports go out one after another, and the returned promise settles once the last is answered
  // or has failed. Nothing is sent before the duration is known, as it is NaN until then.
  const report = () => {
    if (!id || !video.duration || !watched) return reported;
    // At 90 of 600 seconds the schedule is 15 percent. After the end the place is given as 0, the
    // beginning, not the last second.
    const json = {
      businessId: id,
      detailsSchedule: video.ended ? 0 : Math.round(video.currentTime),
      learningTime: Math.round(watched),
      schedule: Math.round((video.currentTime / video.duration) * 100),
      subset: '1',
      type: type === 'XXSP' ? '2' : '0',
    };
    watched = 0;
    const send = () => callServer(user, '/api/interactive/learnMystudy/update', { keepalive: true, json });
    reported = reported.then(send).catch(() => {}); // the next one says it all
    return reported;
  };
  video.ontimeupdate = () => {
    // From 10 to 10.25 adds 0.25; a jump from 10 to 300 adds nothing, and counting goes on from
    // 300.
    const step = video.currentTime - seenAt;
    if (step > 0 && step < 1) watched += step; // else the user has gone to another place
    seenAt = video.currentTime;
  };
  video.onpause = () => void report();
  video.onended = async () => {
    await report();
    raiseHostEvent('NativeEvent_PlayEnd');
  };
  video.onerror = () => {
    const text = document.createElement('p');
    text.textContent = '浏览器无法播放该视频';
    text.style.cssText = 'margin:auto;font-size:16px';
    video.replaceWith(text);
  };
  const timer = setInterval(() => void report(), pace);
  // The last seconds are still sent here; `keepalive` lets that request outlive the page.
  frame.onclose = () => {
    clearInterval(timer);
    video.pause();
    void report();
  };

  const choices = videoList.map((episode) => {
    const choice = document.createElement('button');
    choice.textContent = episode.title;
    choice.onclick = () => void change(episode);
    return { episode, choice };
  });
  const start = (url: string, title: string, lastTime: number) => {
    heading.textContent = title;
    // Without this, the first step after resuming at 120 would look like a jump and not be
    // counted.
    seenAt = lastTime;
    watched = 0;
    video.src = addressOf(url) + (lastTime ? `#t=${lastTime}` : '');
    for (const { episode, choice } of choices) {
      choice.style.cssText = `${button};flex:none;background:${episode.id === id ? '#e22829' : '#333'}`;
      choice.setAttribute('aria-pressed', String(episode.id === id));
    }
  };
  const change = async (episode: Episode) => {
    video.pause();
    // Not left to the pause event, which comes later: the report must be waited for, as `id` has
    // to stay the old one until then.
    await report();
    id = episode.id;
    const record = await callServer(user, `/api/cms/content/sp/${episode.id}`).catch(() => undefined);
    // If the record can't be had, the place that came with the episode list serves.
    const { lastTime = 0 } = record ?? episode;
    start(episode.file, episode.title, lastTime);
  };

  frame.append(bar, video);
  if (choices.length) {
    const strip = document.createElement('div');
    strip.setAttribute('aria-label', '剧集');
    strip.style.cssText = 'display:flex;gap:8px;overflow-x:auto;scrollbar-width:auto;padding:12px';
    strip.append(...choices.map(({ choice }) => choice));
    frame.append(strip);
  }
  showHostScreen(frame);
  start(film.url, film.title ?? '', film.lastTime ?? 0);
}
