/** Pictures for what is empty: of its kind, where there is one. */
export const noData = {
  list: require('~/images/NoDataIcon/nodata_list_icon.png'),
  comments: require('~/images/NoDataIcon/nodata_comment_icon.png'),
  album: require('~/images/NoDataIcon/nodata_album_icon.png'),
  papers: require('~/images/NoDataIcon/nodata_exam_icon.png'),
} as const;
