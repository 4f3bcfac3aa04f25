import { useCallback, useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import type { RefreshListHandle } from '~/component/lists/RefreshList';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { CmsChannel } from '~/container/information/news/api';
import { ChannelArticleList } from '~/container/party/stages/components/ChannelArticleList';
import { shownName } from '~/container/study/channels/api';
import { ChannelSectionList } from '~/container/study/channels/ChannelSectionList';
import { useReturn } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { campaignChannels } from '../api';
import { AlwaysRememberOverview } from '../components/AlwaysRememberOverview';
import { ExamineProblems } from '../components/ExamineProblems';
import { MyStudyTab } from '../components/MyStudyTab';
import { SurveyStudyList } from '../components/SurveyStudyList';

const introduction =
  '在全体党员中开展主题教育，以学习教育打牢思想根基，以调查研究摸清实际情况，以检视问题找准差距不足，以整改落实回应群众期盼。';
/** What was done on the page above needs a moment to arrive. */
const settling = 300;

/** The campaign in one place: what to learn, to survey, to find and to put right. */
export default function SubjectLearn() {
  const [channels, setChannels] = useState<CmsChannel[]>([]);
  const [status, setStatus] = useState<'loading' | 'fail' | 'success'>('loading');
  const load = useCallback(async () => {
    setStatus('loading');
    try {
      setChannels(await campaignChannels());
      setStatus('success');
    } catch {
      setStatus('fail');
    }
  }, []);
  useEffect(() => void load(), [load]);

  const shown = useRef(0);
  const surveys = useRef<RefreshListHandle>(null);
  const problems = useRef<RefreshListHandle>(null);
  const rectified = useRef<RefreshListHandle>(null);
  useReturn(() => {
    const refresh = () => [undefined, undefined, surveys, problems, rectified][shown.current]?.current?.refresh(true);
    setTimeout(refresh, settling);
  });

  return (
    <View style={styles.page}>
      <Image source={require('~/images/common/headerBackground.png')} style={styles.banner} />
      <View style={styles.words}>
        <Text style={styles.heading}>不忘初心 牢记使命</Text>
        <Text style={styles.introduction}>{introduction}</Text>
      </View>
      <RequestStatusView status={status} onReload={load}>
        <Tabs
          onChangeTab={({ i }) => {
            shown.current = i;
          }}
        >
          <AlwaysRememberOverview tabLabel="概览" />
          <MyStudyTab tabLabel="学习教育" />
          <SurveyStudyList ref={surveys} tabLabel="调查研究" />
          <ExamineProblems ref={problems} tabLabel="检视问题" />
          <ExamineProblems ref={rectified} rectification tabLabel="整改落实" />
          {channels.map((channel) => {
            const List = channel.canAddContent ? ChannelArticleList : ChannelSectionList;
            return (
              <Tab key={channel.id} tabLabel={shownName(channel)}>
                <List params={channel} />
              </Tab>
            );
          })}
        </Tabs>
      </RequestStatusView>
      <NavBar style={styles.bar} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  banner: { width: '100%', height: 112 },
  bar: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: 'transparent' },
  words: { padding: themeVars.space_xl, gap: themeVars.space_sm, backgroundColor: themeVars.color_fill },
  heading: { ...themeText.title, fontWeight: 'bold' },
  introduction: { ...themeText.secondary, lineHeight: 21, textAlign: 'justify' },
});
