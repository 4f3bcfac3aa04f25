import { themeVars } from '~/theme/theme';
import { look } from './look';
import { NumberGrid, type NumberCell } from './NumberGrid';

interface SheetEntry {
  selectedAnswer?: string;
  rightAnswer?: string;
}

interface AnswerSheetProps {
  /** One entry for each question. */
  data?: readonly SheetEntry[];
  onSelect?: (position: number) => void;
}

function cellOf({ selectedAnswer, rightAnswer }: SheetEntry): NumberCell {
  if (!rightAnswer && !selectedAnswer) return { color: themeVars.color_line, dark: true, state: '未答' };
  if (!rightAnswer) return { color: themeVars.color_brand, state: '已答' };
  if (rightAnswer === selectedAnswer) return { color: look.right, state: '正确' };
  // where nobody was asked for an answer, none is wrong
  return { color: themeVars.color_brand, state: selectedAnswer === undefined ? undefined : '错误' };
}

/** The numbers of all questions, coloured by how they stand. */
export const AnswerSheet = ({ data = [], onSelect }: AnswerSheetProps) => (
  <NumberGrid cells={data.map(cellOf)} maxHeight={180} onSelect={onSelect} />
);
