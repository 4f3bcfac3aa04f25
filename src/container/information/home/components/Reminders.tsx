import type { HomeParts } from '../askHome';
import { renderRemindCell } from './greetings';
import { Missing, RowPlace } from './places';
import { RemindCarousel, remindHeight, signInKey, type RemindCard } from './RemindCarousel';
import { SignInCard } from './SignInCard';

interface RemindersProps {
  parts: Partial<HomeParts>;
  failed: readonly PropertyKey[];
  /** Told to whoever hasn't signed in today. */
  hint: string;
}

/** Greetings and today's signing in. They show together, so that no card takes the place of another. */
export function Reminders({ parts, failed, hint }: RemindersProps) {
  const { greetings, signIn } = parts;
  const isSettled = (name: keyof HomeParts) => name in parts || failed.includes(name);
  if (!isSettled('greetings') || !isSettled('signIn')) return <RowPlace height={remindHeight} />;

  const cards: RemindCard[] = [];
  // closed together: who has read one has read the day's greetings
  if (greetings?.anniversary) cards.push({ key: 'key', element: renderRemindCell('anniversary', greetings) });
  if (greetings?.birthday) cards.push({ key: 'key', element: renderRemindCell('birthday', greetings) });
  if (signIn) cards.push({ key: signInKey, element: <SignInCard data={signIn} hint={hint} /> });
  else if (cards.length && failed.includes('signIn')) {
    cards.push({ key: signInKey, element: <Missing what="学习签到" height={remindHeight} /> });
  }
  if (!cards.length && failed.length) return <Missing what="今日提醒" height={remindHeight} />;
  return <RemindCarousel cards={cards} />;
}
