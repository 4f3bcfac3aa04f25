/*
 * Lets the user tick labels from labelLibrary() and hands the whole choice back at once. useChoice
 * starts from the labels that the caller passed in and keeps track of the ticks; onSelected hears
 * of them only when finish runs.
 */
import { NavBar } from '~/component/bars/NavBar';
import { RefreshList } from '~/component/lists/RefreshList';
import { PickRow } from '~/component/pickers/PickRow';
import { useChoice } from '~/component/pickers/useChoice';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { labelLibrary, type LabelRecord } from '../api';

/** Any number of labels from the server's library. */
export default function SelectLabel({ params }: PageProps<'SelectLabel'>) {
  const { chosen, toggle } = useChoice<LabelRecord>(params.selectedLabels);
  const handBack = useHandBack();
  // Hands over a new array, so the caller doesn't share the one that chosen refers to.
  const finish = () => handBack(() => params.onSelected?.([...chosen]));
  return (
    <>
      <NavBar title="选择标签" showBackButton={false} rightTitle="完成" rightOnPress={finish} />
      <RefreshList
        {...labelLibrary()}
        renderItem={({ item: label }) => (
          <PickRow
            title={label.name}
            entry={label}
            picked={chosen.some(({ id }) => id === label.id)}
            onToggle={toggle}
          />
        )}
      />
    </>
  );
}
