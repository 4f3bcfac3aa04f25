import { useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { useRecord } from '~/component/status/useRecord';
import { failureText } from '~/core/request/failure';
import { store } from '~/store/store';
import { getSubjects, gradeSubject, type GradedPerson, type ThemeSubjectResult } from './api';

type Grades = Record<string, string | undefined>;
/** The last call for each subject. */
type Calls = Map<string, Promise<unknown>>;

/**
 * By login, evaluation and member. They outlive the page: who opens it again would else see what they are about to change.
 */
const underWay = new Map<string, Calls>();
function callsFor(graded: string): Calls {
  const calls = underWay.get(graded) ?? new Map();
  underWay.set(graded, calls);
  return calls;
}

/**
 * The subjects of an evaluation and the grades given in a page. A tap never waits for another one, but those of one subject
 * reach the server in their order, so that it keeps the last one. `given` holds what it has taken, `waiting` what is on its
 * way.
 */
export function useSubjectGrades(id: string, person: GradedPerson, userId?: string) {
  const [calls] = useState(() => callsFor([store.getState().token, id, person, userId].join()));
  const { record: subjects = [], view } = useRecord(async () => {
    await Promise.all(calls.values());
    return getSubjects(id, person, userId);
  });
  const [given, setGiven] = useState<Grades>({});
  const [waiting, setWaiting] = useState<Grades>({});

  /** Subjects whose last grade the server has not taken. */
  const refused = useRef(new Set<string>());

  const grade = (subject: ThemeSubjectResult, result: string) => {
    const { subjectId } = subject;
    const send = async () => {
      await calls.get(subjectId);
      try {
        await gradeSubject(subject, person, result);
        setGiven((before) => ({ ...before, [subjectId]: result }));
        refused.current.delete(subjectId);
      } catch (error) {
        refused.current.add(subjectId);
        Toast.fail(failureText(error));
      }
      if (calls.get(subjectId) === call) {
        calls.delete(subjectId);
        setWaiting((before) => ({ ...before, [subjectId]: undefined }));
      }
    };
    const call = send();
    calls.set(subjectId, call);
    setWaiting((before) => ({ ...before, [subjectId]: result }));
  };
  /** Waits for what is on its way, and answers the subjects whose grade has not arrived. */
  const settle = async () => {
    await Promise.all(calls.values());
    return subjects.filter(({ subjectId }) => refused.current.has(subjectId));
  };
  return { subjects, view, given, waiting, grade, settle };
}
