/*
 * Feeds the paged "sp" contents into the shared two-column grid, as video cards.
 */
import { VideoListDataToModel } from '~/container/study/cards';
import { contents } from '../api';
import { StudyCardGrid } from '../components/StudyCardGrid';

/** All series of films. */
export default function VideoList() {
  return <StudyCardGrid {...contents('sp')} dataToModel={VideoListDataToModel} />;
}
