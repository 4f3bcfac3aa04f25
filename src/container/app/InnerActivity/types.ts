const named = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, `@@interaction/${name}`])) as Record<Name, string>;

export const activityTypes = named(
  'GET_ACTIVITY_DETAIL',
  'GET_ACTIVITY_DETAIL_SUCCESS',
  'GET_ACTIVITY_DETAIL_FAIL',
  'REFRESH_ACTIVITY_DETAIL',
  'GET_ACTIVITY_IMAGES_SUCCESS',
  'GET_ACTIVITY_SIGN_SUCCESS',
  'GET_ACTIVITY_STATUS_NUM_SUCCESS',
  'GET_ACTIVITY_USER_SUCCESS',
  'GET_ACTIVITY_VIDEO_SUCCESS',
);
