import { Toast } from '~/component/LGWidget/Toast';
import { SelectCell } from '~/component/rows/SelectCell';
import { usePageNavigation } from '~/navigation/PageContext';
import { MenuManager } from '~/service/menus/MenuManager';
import type { IssueRecord } from '../api';

interface IssueCellProps {
  issue?: IssueRecord;
  /** Of the activity's category: its issues are offered, and for an activity without one those of all. */
  categoryCode?: string;
  /** The category is chosen first. */
  needsCategory?: boolean;
  onChange: (issue: IssueRecord | undefined) => void;
}

/** The issue that an activity deals with. */
export function IssueCell({ issue, categoryCode, needsCategory = false, onChange }: IssueCellProps) {
  const navigation = usePageNavigation();
  const choose = () => {
    if (needsCategory && !categoryCode) return Toast.fail('请选择活动分类');
    navigation.navigate('SelectIssues', {
      selectedIssues: issue,
      category: categoryCode && MenuManager.getMenuByPath(categoryCode)?.params?.categoryId,
      onSelected: (chosen) => onChange(chosen.id ? chosen : undefined),
    });
  };
  return (
    <SelectCell title="选择议题" titleStyle={styles.title} style={styles.row} value={issue?.title} onPress={choose} />
  );
}

const styles = { title: { fontWeight: 'bold' }, row: { minHeight: 58 } } as const;
