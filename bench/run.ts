// npm run bench: ratios against a reference of the same run, in headless Chromium with the processor slowed.
import { launch } from '../e2e/browser.ts';
import type { Figure } from './tools.ts';

const parts: Record<string, (browser: Awaited<ReturnType<typeof launch>>) => Promise<Figure[]>> = {
  start: async (browser) => (await import('./start.ts')).measureStart(browser),
  requests: async (browser) => (await import('./requests.ts')).measureRequests(browser),
  lists: async (browser) => (await import('./lists.ts')).measureLists(browser),
  reader: async (browser) => (await import('./reader.ts')).measureReader(browser),
  books: async (browser) => (await import('./books.ts')).measureBooks(browser),
  home: async (browser) => (await import('./home.ts')).measureHome(browser),
  circle: async (browser) => (await import('./circle.ts')).measureCircle(browser),
  activities: async (browser) => (await import('./activities.ts')).measureActivities(browser),
  dues: async (browser) => (await import('./dues.ts')).measureDues(browser),
  gatherings: async (browser) => (await import('./gatherings.ts')).measureGatherings(browser),
  party: async (browser) => (await import('./party.ts')).measureParty(browser),
  campaign: async (browser) => (await import('./campaign.ts')).measureCampaign(browser),
  members: async (browser) => (await import('./members.ts')).measureMembers(browser),
  charts: async (browser) => (await import('./charts.ts')).measureCharts(browser),
  tasks: async (browser) => (await import('./tasks.ts')).measureTasks(browser),
  exams: async (browser) => (await import('./exams.ts')).measureExams(browser),
  upload: async (browser) => (await import('./upload.ts')).measureUpload(browser),
  chat: async (browser) => (await import('./chat.ts')).measureChat(browser),
};

const wanted = process.argv.slice(2);
const browser = await launch();
const figures: Figure[] = [];
for (const [name, measure] of Object.entries(parts)) {
  if (wanted.length && !wanted.includes(name)) continue;
  console.log(`${name} ...`);
  figures.push(...(await measure(browser)));
}
await browser.close();

console.log('');
for (const { name, value, bound, unit = '' } of figures) {
  console.log(`${value <= bound ? 'ok  ' : 'MISS'} ${value.toFixed(2)}${unit} (at most ${bound}${unit})  ${name}`);
}
process.exit(figures.every(({ value, bound }) => value <= bound) ? 0 : 1);
