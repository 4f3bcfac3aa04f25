import { useState } from 'react';
import { isHeldBack } from '~/component/isHeldBack';
import { Toast } from '~/component/LGWidget/Toast';
import { useRecord } from '~/component/status/useRecord';
import { usePageNavigation } from '~/navigation/PageContext';
import { getCourse, getTeacher, subscribe, type CourseRecord, type TeacherRecord } from './api';

const withdrawn = ['ARCHIVE', 'MAKE'];

/** A course and who teaches it. A failure leaves what is shown. */
export function useCourse(id: string) {
  const navigation = usePageNavigation();
  const [record, setRecord] = useState<CourseRecord>();
  const [teacher, setTeacher] = useState<TeacherRecord>();

  const read = async () => {
    const loaded = await getCourse(id);
    if (withdrawn.includes(loaded.status ?? '')) {
      Toast.fail('该课程已下架');
      return navigation.goBack();
    }
    // A reply that was under way while the user subscribed doesn't know of it.
    setRecord((known) => ({ ...loaded, baseIsSubscribe: known?.baseIsSubscribe || loaded.baseIsSubscribe }));
    if (loaded.teacherId) getTeacher(loaded.teacherId).then(setTeacher, () => {});
    return undefined;
  };
  const { view, load } = useRecord(read, { onFailure() {} });

  const takePart = async () => {
    if (isHeldBack()) return;
    try {
      await subscribe(id);
    } catch {
      return void load(true); // the reply may have been lost
    }
    setRecord((known) => known && { ...known, baseIsSubscribe: true, studyCount: (known.studyCount ?? 0) + 1 });
    Toast.info('订阅成功', 1);
  };

  return { record, teacher, view, load, takePart };
}
