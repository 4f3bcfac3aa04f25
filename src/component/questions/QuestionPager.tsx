import { useRef, useState, type ReactNode } from 'react';
import { AnswerSheet } from './AnswerSheet';
import { QuestionType, type PagerQuestion } from './questions';
import { QuestionSteps } from './QuestionSteps';
import { QuestionView } from './QuestionView';
import { useCountdown } from './useCountdown';

export interface PagerState {
  /** The question shown, from 0. */
  index: number;
  questions: PagerQuestion[];
  /** Milliseconds; 0 without a countdown. */
  remainingTime: number;
}

interface QuestionPagerProps {
  /** Read when the pager opens, as `endTime` is. */
  questions?: readonly PagerQuestion[];
  /** Epoch milliseconds. */
  endTime?: number;
  onSelectedAnswerChanged?: (questions: PagerQuestion[]) => void;
  /** While its promise has not settled, further taps on the button do nothing. */
  onSubmit?: (timeIsUp: boolean, questions: PagerQuestion[]) => unknown;
  submitTitle?: string;
  showAnswerSheet?: boolean;
  renderHeader?: (state: PagerState) => ReactNode;
  /** Under the question; drawn with the question, not with the clock. */
  renderFooter?: (state: Omit<PagerState, 'remainingTime'>) => ReactNode;
  /** For looking back: nothing can be changed, and what was chosen is judged. */
  disabled?: boolean;
}

interface ClockedProps {
  endTime?: number;
  onEnd: () => void;
  draw: (remainingTime: number) => ReactNode;
}

/** The one part that is drawn anew with each second. */
const Clocked = ({ endTime, onEnd, draw }: ClockedProps) => draw(useCountdown(endTime, onEnd));

/** Questions one after the other, to be answered against the clock or looked at afterwards. */
export function QuestionPager({
  questions: given = [],
  endTime: end,
  onSelectedAnswerChanged,
  onSubmit,
  submitTitle = '提交',
  showAnswerSheet = false,
  renderHeader,
  renderFooter,
  disabled = false,
}: QuestionPagerProps) {
  const [questions, setQuestions] = useState(() => [...given]);
  const [endTime] = useState(end);
  const [index, setIndex] = useState(0);
  /** Two changes may come before the page is drawn again. */
  const held = useRef(questions);
  const answer = (selectedAnswer: string) => {
    held.current = held.current.map((other, place) => (place === index ? { ...other, selectedAnswer } : other));
    setQuestions(held.current);
    onSelectedAnswerChanged?.([...held.current]);
  };

  const question = questions[index];
  const isTyped = question?.type === QuestionType.COMPLETION;
  const selected = (isTyped ? question?.selectedAnswer : question?.selectedAnswer.toUpperCase()) ?? '';
  return (
    <>
      <Clocked
        endTime={endTime}
        onEnd={() => onSubmit?.(true, [...held.current])}
        draw={(remainingTime) => renderHeader?.({ index, questions: [...questions], remainingTime })}
      />
      {showAnswerSheet && <AnswerSheet data={questions} onSelect={setIndex} />}
      <QuestionSteps
        place={index}
        count={questions.length}
        showsBack
        end={submitTitle}
        footer={renderFooter?.({ index, questions: [...questions] })}
        onMove={setIndex}
        onEnd={onSubmit && (() => onSubmit(false, [...held.current]))}
      >
        {question && (
          <QuestionView
            type={question.type}
            title={question.title}
            options={question.options}
            showKey={question.showKey}
            disabled={disabled}
            selectedAnswer={selected}
            selectedAnswerIsRight={disabled ? !!question.rightAnswer && question.rightAnswer === selected : undefined}
            onSelectChanged={answer}
          />
        )}
      </QuestionSteps>
    </>
  );
}
