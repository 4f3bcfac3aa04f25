/*
 * Checks how the list rows turn into card models: which rows count as must-study on either side of
 * server version 2.0.0, how picture addresses are built and when the second line stays empty. The
 * server address and the version check are replaced, so each expectation depends on the row and
 * the mocked answer alone.
 */
import { ServerVersion } from '~/core/serverVersion';
import { BookListDataToModel, MicroLessonDataToModel, VideoListDataToModel, VRDataToModel } from './cards';

jest.mock('~/core/environment', () => ({ getBaseConfig: () => 'https://server' }));
const isNew = jest.spyOn(ServerVersion, 'compatible_2_0_0');

test.each([
  [true, { required: true }, false],
  [true, { requiredForMe: true }, true],
  [false, { required: true }, true],
  [false, { requiredForMe: true }, false],
])('from 2.0.0: %s, a course with %j must be studied: %s', (version, record, biXue) => {
  // Set before the mapping, because the mapper asks for the version while it builds the model.
  isNew.mockReturnValue(version);
  expect(MicroLessonDataToModel({ id: '1', name: '课', ...record }).biXue).toBe(biXue);
});

test('what is compulsory is marked from 2.0.0 only', () => {
  const item = { id: '1', title: '书', isObligatory: '1' };
  // A function, so that the rows are mapped anew after each change of the mocked version.
  const marks = () => [BookListDataToModel, VRDataToModel, VideoListDataToModel].map((map) => map(item).biXue);
  isNew.mockReturnValue(false);
  expect(marks()).toEqual([false, false, false]);
  isNew.mockReturnValue(true);
  expect(marks()).toEqual([true, true, true]);
});

test('pictures are thumbnails, and counts are told unless nobody came', () => {
  const item = { id: '1', title: '题', coverPicture: '/a.png', viewCount: 12 };
  expect(BookListDataToModel(item).image).toBe('https://server/ax256.png');
  expect(VRDataToModel(item)).toMatchObject({ image: 'https://server/ax512.png', subTitle: '12人浏览' });
  expect(MicroLessonDataToModel({ id: '1', name: '课', studyCount: 0 })).toMatchObject({ image: '', subTitle: '' });
});
