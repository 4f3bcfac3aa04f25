/*
 * Feeds the paged course list into the shared two-column grid, as course cards.
 */
import { MicroLessonDataToModel } from '~/container/study/cards';
import { courses } from '../api';
import { StudyCardGrid } from '../components/StudyCardGrid';

/** All courses. */
export default function MicroLessonList() {
  return <StudyCardGrid {...courses()} dataToModel={MicroLessonDataToModel} />;
}
