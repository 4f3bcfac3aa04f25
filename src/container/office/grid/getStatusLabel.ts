/*
 * Maps the status code of a problem to the words and look of its label.
 */
import { Label } from '~/component/text/Label';

const { status: looks } = Label;
/**
 * The undefined in the type makes the compiler insist on a fallback at the lookup.
 */
const labels: Record<string, { text: string; status: string } | undefined> = {
  UNSOLVE: { text: '未解决', status: looks.WARNING },
  SOLVE: { text: '已解决', status: looks.SUCCESS },
  REVIEWED: { text: '已评价', status: looks.SUCCESS },
  REPORT: { text: '已上报', status: looks.WARNING },
  PROCESS: { text: '未处理', status: looks.WARNING },
  DELETE: { text: '已删除', status: looks.BAN },
};

/**
 * A missing status becomes an empty string, which is no key of the table and so gives 未知.
 */
export const getStatusLabel = (status = '') => labels[status] ?? { text: '未知', status: looks.ERROR };
