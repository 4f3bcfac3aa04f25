/*
 * Puts the header of a paper above a sheet of its entries, which is rendered only while the header
 * is open.
 */
import { useState } from 'react';
import { AnswerSheet } from '~/component/questions/AnswerSheet';
import { PaperHeader } from '~/component/questions/PaperHeader';

interface PositionBarProps {
  title: string;
  place: number;
  entries: { selectedAnswer?: string; rightAnswer?: string }[];
  onSelect: (place: number) => void;
}

/** Which question is shown, and the way to all others. */
export function PositionBar({ title, place, entries, onSelect }: PositionBarProps) {
  // Only a press on the header flips this; picking an entry calls onSelect and leaves the sheet as
  // it is.
  const [open, setOpen] = useState(false);
  return (
    <>
      <PaperHeader title={title} place={place} count={entries.length} open={open} onPress={() => setOpen(!open)} />
      {open && <AnswerSheet data={entries} onSelect={onSelect} />}
    </>
  );
}
