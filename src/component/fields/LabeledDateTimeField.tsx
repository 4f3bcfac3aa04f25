import { DateField, type DateFieldProps } from './DateField';

/** A labelled day or time that keeps its colour while it can't be changed. */
export const LabeledDateTimeField = (props: DateFieldProps) => <DateField {...props} />;
