/** "1小时1分1秒", from seconds. */
export function studiedTime(learningTime: number | undefined): string {
  // A missing value counts as 0 and reads 0秒, as the seconds are never left out.
  const all = Math.floor(Number(learningTime) || 0);
  const hours = Math.floor(all / 3600);
  const minutes = Math.floor(all / 60) % 60;
  return `${hours ? `${hours}小时` : ''}${minutes ? `${minutes}分` : ''}${all % 60}秒`;
}
