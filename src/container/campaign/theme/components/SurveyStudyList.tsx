/*
 * Lists surveys as rows with a title, a stage and a line of facts, under a button that adds one.
 * Each record is first cut down to what a row shows, so the drawing code handles only finished
 * text. Rows and button open the same page; without an id it starts a new survey.
 */
import type { TabLabelProps } from '~/component/bars/Tab';
import { ListCell } from '~/component/rows/ListCell';
import { Label } from '~/component/text/Label';
import { millToDate } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { surveys, type SurveyRecord } from '../api';
import { getProgress } from '../states';
import { AddableListPage } from './AddableListPage';

/**
 * The least width gives short stage names equal room, so the facts beside them start at the same
 * edge.
 */
const tag = { minWidth: 62, marginRight: themeVars.space_md, flexShrink: 0 };

/**
 * Missing parts become empty text rather than the word "undefined": without a date and with the
 * aim "A" the facts read " 调查对象:A". The id is kept because the row needs it to open the survey.
 */
const dataToMadel = ({ id, title, progress, createdAt, aim }: SurveyRecord) => ({
  id,
  title,
  stage: getProgress(progress).label,
  facts: `${millToDate(createdAt) ?? ''} 调查对象:${aim ?? ''}`,
});

/** What members have surveyed. */
export function SurveyStudyList(_tab: Partial<TabLabelProps>) {
  const navigation = usePageNavigation();
  return (
    <AddableListPage
      {...surveys()}
      dataToMadel={dataToMadel}
      add={() => navigation.navigate('SurveyStudyDetail', { title: '新增调查研究' })}
      renderListItem={({ item: { id, title, stage, facts } }) => (
        <ListCell
          title={title}
          titleNumberOfLines={2}
          subTitle={facts}
          subTitleStyle={themeText.fact}
          subTitleLeftComponent={<Label status={Label.status.EMPTY} text={stage} style={tag} />}
          onPress={() => navigation.navigate('SurveyStudyDetail', { id, title: '调查研究' })}
        />
      )}
    />
  );
}
