/*
 * Renders questions and a whole paper, presses them by label or text, and checks the answers
 * passed to the callbacks. Single questions run through a small owner that feeds each answer back;
 * the paper keeps its own answers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { ExamPaper, type ExamPaperHandle } from './ExamPaper';
import { QuestionView, type QuestionViewProps } from './QuestionView';

const options = { B: '二', A: '一', C: '三' };

/**
 * Plays the owner that QuestionView needs. Without the answer coming back, B and then A in a
 * multiple choice would report "A" instead of "AB".
 */
function Answering(props: QuestionViewProps & { seen: (answer: string) => void }) {
  const [selectedAnswer, answer] = useState('');
  const change = (next: string) => {
    props.seen(next);
    answer(next);
  };
  return <QuestionView {...props} selectedAnswer={selectedAnswer} onSelectChanged={change} />;
}

// The third press repeats the second and takes A away: "AB" becomes "B", and in single choice "A"
// becomes "". True-or-false ignores the options passed in, and its labels carry no key.
test.each([
  ['MULTIPLE_CHOICE', ['B. 二', 'A. 一', 'A. 一'], ['B', 'AB', 'B']],
  ['SINGLE_CHOICE', ['B. 二', 'A. 一', 'A. 一'], ['B', 'A', '']],
  ['TRUE_OR_FALSE', ['是', '否'], ['T', 'F']],
])('%s: pressing %s answers %s', (type, presses, answers) => {
  const seen = jest.fn();
  render(<Answering type={type} options={options} seen={seen} />);
  for (const label of presses) fireEvent.press(screen.getByLabelText(label));
  // Each call has one argument, so flattening the calls gives the answers in order.
  expect(seen.mock.calls.flat()).toEqual(answers);
});

test('a typed answer stays as it is typed, and a judged one says how it was', () => {
  const seen = jest.fn();
  const view = render(<QuestionView type="COMPLETION" onSelectChanged={seen} />);
  fireEvent.changeText(screen.getByLabelText('请输入答案'), 'abc');
  expect(seen).toHaveBeenCalledWith('abc');
  view.rerender(<QuestionView options={options} selectedAnswer="A" selectedAnswerIsRight={false} disabled />);
  // Finding the row by this label already proves that the judgement is spoken.
  fireEvent.press(screen.getByLabelText('A. 一，回答错误'));
  expect(seen).toHaveBeenCalledTimes(1);
});

const question = (place: number, qtype = 'SINGLE_CHOICE') => ({
  refId: `q${place}`,
  qtype,
  title: `题${place}`,
  choices: options,
});
const paper = { paperContent: [question(1), question(2, 'MULTIPLE_CHOICE'), question(3)] };
/**
 * Awaiting act lets the updates that follow a press settle before the next step.
 */
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

test('a paper hands over what is answered, in its own order, and takes answers given before', async () => {
  const submit = jest.fn();
  const auto = jest.fn();
  const changed = jest.fn();
  const ref = createRef<ExamPaperHandle>();
  const props = { ref, handSubmit: submit, autoHandSubmit: auto, onAnswers: changed };
  render(<ExamPaper {...props} data={paper} answers={[{ refId: 'q3', answer: 'C' }]} />);
  await press('下一题');
  // On the second question the answer goes "C", "BC", "ABC" and, with B pressed again, "AC".
  for (const name of ['C. 三', 'B. 二', 'A. 一', 'B. 二'])
    await act(async () => fireEvent.press(screen.getByLabelText(name)));
  // q1 was passed over and is absent; q3 comes from the answers given before, yet stands after q2
  // because the paper's order counts.
  const answers = [
    { refId: 'q2', answer: 'AC' },
    { refId: 'q3', answer: 'C' },
  ];
  expect(changed).toHaveBeenLastCalledWith(answers);
  // Leads to the third and last question, where the submit button appears.
  await press('下一题');
  await press('提 交');
  expect(submit).toHaveBeenCalledWith(answers);
  // Handing in doesn't clear the answers, so the handle still passes the same list.
  act(() => ref.current!.autoHandSubmit());
  expect(auto).toHaveBeenCalledWith(answers);
});
