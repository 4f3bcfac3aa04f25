import type { Ref } from 'react';
import type { TabLabelProps } from '../../../../component/bars/Tab';
import type { RefreshListHandle } from '../../../../component/lists/RefreshList';
import { ListCell } from '../../../../component/rows/ListCell';
import { Label } from '../../../../component/text/Label';
import { millToDate } from '../../../../core/timeUtils';
import { usePageNavigation } from '../../../../navigation/PageContext';
import { themeText, themeVars } from '../../../../theme/theme';
import { surveys, type SurveyRecord } from '../api';
import { getProgress } from '../stages';
import { AddableListPage } from './AddableListPage';

const tag = { minWidth: 62, marginRight: themeVars.space_md, flexShrink: 0 };

/** What members have surveyed. */
export function SurveyStudyList({ ref }: { ref?: Ref<RefreshListHandle> } & Partial<TabLabelProps>) {
  const navigation = usePageNavigation();
  return (
    <AddableListPage<SurveyRecord>
      ref={ref}
      {...surveys()}
      add={() => navigation.navigate('SurveyStudyDetail', { title: '新增调查研究' })}
      renderItem={({ item: { id, title, progress, createdAt, aim } }) => (
        <ListCell
          title={title}
          titleNumberOfLines={2}
          subTitle={`${millToDate(createdAt) ?? ''} 调查对象:${aim ?? ''}`}
          subTitleStyle={themeText.fact}
          subTitleLeftComponent={<Label status={Label.status.EMPTY} text={getProgress(progress).label} style={tag} />}
          onPress={() => navigation.navigate('SurveyStudyDetail', { id, title: '调查研究' })}
        />
      )}
    />
  );
}
