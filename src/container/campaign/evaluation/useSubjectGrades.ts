import { useCallback, useRef, useState } from 'react';
import { Toast } from '../../../component/LGWidget/Toast';
import { failureText } from '../../../core/request/failure';
import { gradeSubject, type GradedPerson, type ThemeSubjectResult } from './api';

type Grades = Record<string, string | undefined>;

/**
 * The grades given in a page, by subject. A tap never waits for another one, but those of one subject reach the server in
 * their order, so that it keeps the last one. `given` holds what it has taken, `waiting` what is on its way.
 */
export function useSubjectGrades(person: GradedPerson) {
  const [given, setGiven] = useState<Grades>({});
  const [waiting, setWaiting] = useState<Grades>({});
  /** The last call for each subject; it comes to what that failed with. */
  const calls = useRef(new Map<string, Promise<unknown>>());

  const grade = useCallback(
    (subject: ThemeSubjectResult, result: string) => {
      const { subjectId } = subject;
      const send = async () => {
        let failure: unknown;
        await calls.current.get(subjectId);
        try {
          await gradeSubject(subject, person, result);
          setGiven((before) => ({ ...before, [subjectId]: result }));
        } catch (error) {
          failure = error;
          Toast.fail(failureText(error));
        }
        if (calls.current.get(subjectId) === call) {
          calls.current.delete(subjectId);
          setWaiting((before) => ({ ...before, [subjectId]: undefined }));
        }
        return failure;
      };
      const call = send();
      calls.current.set(subjectId, call);
      setWaiting((before) => ({ ...before, [subjectId]: result }));
    },
    [person],
  );
  /** Waits for what is on its way, and fails with it: nobody is then told that all has arrived. */
  const settle = useCallback(async () => {
    const failure = (await Promise.all(calls.current.values())).find(Boolean);
    if (failure) throw failure;
  }, []);
  return { given, waiting, grade, settle };
}
