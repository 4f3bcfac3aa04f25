/*
 * Shows one series of films: a cover that plays the chosen episode, the title with likes and
 * views, the episodes and an introduction. useSeries loads the series and holds the episodes, the
 * chosen place and `play`, which the cover and both episode views share. The page's own state,
 * `listed`, only switches the lower part between EpisodeStrip with the introduction and
 * EpisodeList.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { LikeButton } from '~/component/buttons/LikeButton';
import { CommentInput } from '~/component/comments/CommentInput';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { markStudied } from '~/container/study/api';
import type { PageProps } from '~/navigation/navigation.types';
import { useLike } from '~/service/likes';
import { themeText, themeVars } from '~/theme/theme';
import { EpisodeList, EpisodeStrip } from '../components/Episodes';
import { FilmCover } from '../components/FilmCover';
import { useSeries } from '../useSeries';

/** A series of films. */
export default function LearnVideos({ params }: PageProps<'LearnVideos'>) {
  const { id = '' } = params;
  const { series, episodes, playing, view, play } = useSeries(id);
  const like = useLike(id, series, 'VIDEO');
  const [listed, setListed] = useState(false);
  // Runs when the page appears and again for another id, without waiting for the series to load.
  useEffect(() => markStudied(id), [id]);

  // The hooks stay above this return, because React needs them in the same order on each render.
  if (!series) return <RequestStatusView {...view} />;
  // Both episode views get the same props, so turning from one to the other keeps the chosen
  // place.
  const list = { episodes, playing, play, onTurn: () => setListed(!listed) };
  // Undefined when the series has no episodes. The cover then gets neither a picture nor a play
  // action, and the comment input is left out, since it takes its id from the episode and only its
  // title from the series.
  const current = episodes[playing];
  return (
    <View style={styles.page}>
      <FilmCover picture={current && series.coverPicture} onPlay={current && (() => play(playing))} />
      <ScrollView style={styles.page}>
        <Text style={styles.title} numberOfLines={6} accessibilityRole="header">
          {series.title}
        </Text>
        <View style={styles.counts}>
          <LikeButton number={like.likeCount || ''} isLike={like.alreadyLike} onPress={like.likeOnPress} />
          <Text style={styles.views}>{series.viewCount || 0}人浏览</Text>
        </View>
        {listed ? (
          <EpisodeList {...list} />
        ) : (
          <>
            <EpisodeStrip {...list} />
            <View style={styles.about}>
              <Text style={styles.heading} accessibilityRole="header">
                简介
              </Text>
              <Text style={styles.introduction}>{series.shortTxt}</Text>
            </View>
          </>
        )}
      </ScrollView>
      {!listed && series.canDiscuss === true && !!current && (
        <CommentInput id={current.id} type="cms" title={series.title} clear showComment />
      )}
    </View>
  );
}

const bold = { ...themeText.title, fontWeight: 'bold' } as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  title: { ...bold, lineHeight: 25, marginVertical: themeVars.space_lg, marginHorizontal: themeVars.space_xl },
  counts: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: themeVars.space_xl },
  views: { ...themeText.fact, marginLeft: 20 },
  about: { padding: themeVars.space_xl, paddingTop: 28, gap: themeVars.space_md },
  heading: bold,
  introduction: { ...themeText.secondary, lineHeight: 22 },
});
