/*
 * Loads a series and keeps its episodes in a state of their own, because playing one changes its
 * `lastTime` while the series record stays as it was. A tap goes through callOnceInInterval to the
 * inner `play`, which asks the server for the episode again, updates the list and the chosen
 * place, and then opens the player with that same list.
 */
import { useState } from 'react';
import { prepared } from '~/component/prepared';
import { useRecord } from '~/component/status/useRecord';
import { getBaseConfig } from '~/core/environment';
import { rowsOf } from '~/core/request/getList';
import { callOnceInInterval } from '~/core/tapGuard';
import { playFilm, type Episode } from '~/platform/player';
import { getEpisode, getSeries } from './api';

/** A series of films, and which of them is being watched. */
export function useSeries(id: string) {
  const [episodes, setEpisodes] = useState<Episode[]>([]);
  const [playing, setPlaying] = useState(0);

  const { record: series, view } = useRecord(async () => {
    const loaded = await getSeries(id);
    setEpisodes(rowsOf(loaded.children));
    return loaded;
  });

  const play = async (place: number) => {
    // No episode at this place, for example place 0 of an empty series: nothing is asked for or
    // played.
    const episode = episodes[place];
    if (!episode) return;
    // A failed request becomes undefined, so it ends at the next line: the earlier choice stays
    // and the player isn't opened.
    const fresh = await prepared('', () => getEpisode(episode.id).catch(() => undefined));
    if (!fresh) return;
    const title = fresh.title || episode.title;
    const lastTime = fresh.lastTime || 0;
    // Only the opened episode gets the new position. With three episodes, place 1 and a reply of
    // 40, the second becomes `lastTime` 40 and the others keep theirs; a reply without a position
    // counts as 0.
    const videoList = episodes.map((other) => (other === episode ? { ...other, lastTime } : other));
    setEpisodes(videoList);
    setPlaying(place);
    playFilm({ url: getBaseConfig() + episode.file, type: 'XXSP', videoList, title, lastTime, id: episode.id });
  };

  return { series, episodes, playing, view, play: (place: number) => callOnceInInterval(() => play(place)) };
}
