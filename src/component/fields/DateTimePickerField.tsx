import { DateField, type DateFieldProps } from './DateField';

interface DateTimePickerFieldProps extends DateFieldProps {
  /** The value stands at the right end of the row. */
  isRight?: boolean;
}

/** A labelled day ("date") or time of a form. Greyed while disabled. */
export const DateTimePickerField = (props: DateTimePickerFieldProps) => <DateField {...props} grey={props.disabled} />;
