import { useState } from 'react';
import { NumberGrid, type NumberGridProps } from './NumberGrid';
import { PaperHeader } from './PaperHeader';

interface NumberedHeaderProps extends NumberGridProps {
  title?: string;
  place: number;
}

/** Over a question: which one it is, and behind that the numbers of all, which lead to them. */
export function NumberedHeader({ title, place, ...numbers }: NumberedHeaderProps) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <PaperHeader
        title={title}
        place={place}
        count={numbers.cells.length}
        open={open}
        onPress={() => setOpen(!open)}
      />
      {open && !!numbers.cells.length && <NumberGrid {...numbers} />}
    </>
  );
}
