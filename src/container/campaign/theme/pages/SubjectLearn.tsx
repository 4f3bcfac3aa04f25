/*
 * Brings the campaign together under one row of tabs: five fixed ones, then one for each channel
 * the server names. The channels are requested here, while the tabs get no data from this page
 * beyond a label, a flag or a channel. The same problem list serves two tabs and differs only by
 * its flag.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { ChannelArticleList } from '~/container/party/stages/components/ChannelArticleList';
import { shownName } from '~/container/study/channels/api';
import { ChannelSectionList } from '~/container/study/channels/ChannelSectionList';
import { themeText, themeVars } from '~/theme/theme';
import { campaignChannels } from '../api';
import { AlwaysRememberOverview } from '../components/AlwaysRememberOverview';
import { ExamineProblems } from '../components/ExamineProblems';
import { MyStudyTab } from '../components/MyStudyTab';
import { SurveyStudyList } from '../components/SurveyStudyList';

const introduction =
  '在全体党员中开展主题教育，以学习教育打牢思想根基，以调查研究摸清实际情况，以检视问题找准差距不足，以整改落实回应群众期盼。';

/** The campaign in one place: what to learn, to survey, to find and to put right. */
export default function SubjectLearn() {
  // The default gives the loop below an empty list as long as there is no record. The handler for
  // failures is empty: this page takes no step of its own then.
  const { record: channels = [], view } = useRecord(campaignChannels, { onFailure() {} });
  return (
    <View style={styles.page}>
      <Image source={require('~/images/common/headerBackground.png')} style={styles.banner} />
      <View style={styles.words}>
        <Text style={styles.heading}>不忘初心 牢记使命</Text>
        <Text style={styles.introduction}>{introduction}</Text>
      </View>
      <RequestStatusView {...view}>
        <Tabs>
          <AlwaysRememberOverview tabLabel="概览" />
          <MyStudyTab tabLabel="学习教育" />
          <SurveyStudyList tabLabel="调查研究" />
          <ExamineProblems tabLabel="检视问题" />
          <ExamineProblems rectification tabLabel="整改落实" />
          {channels.map((channel) => {
            // Both lists take the channel as params, so only the component differs: articles where
            // content can be added, sections elsewhere. The capital letter is needed, as JSX reads
            // a lower-case name as a built-in element.
            const List = channel.canAddContent ? ChannelArticleList : ChannelSectionList;
            // The fixed pages accept a tabLabel themselves; these lists are wrapped in a tab that
            // carries it. The id as key keeps two channels of the same name apart.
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

/**
 * The bar lies over the banner, see-through and out of the flow, so it takes no room from the
 * tabs. It is rendered last, which puts it on top.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  banner: { width: '100%', height: 112 },
  bar: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: 'transparent' },
  words: { padding: themeVars.space_xl, gap: themeVars.space_sm, backgroundColor: themeVars.color_fill },
  heading: { ...themeText.title, fontWeight: 'bold' },
  introduction: { ...themeText.secondary, lineHeight: 21, textAlign: 'justify' },
});
