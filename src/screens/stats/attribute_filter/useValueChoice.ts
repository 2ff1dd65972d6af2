import { useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { filterAttributeByIdSelector } from '@/data/stats/attributes/attributesSelectors';
import type { AttributeValueRecord } from '@/data/stats/statsRecords';

const NONE: AttributeValueRecord[] = [];
const byName = (one: AttributeValueRecord, other: AttributeValueRecord) =>
  one.name.localeCompare(other.name);
const withValue = (values: AttributeValueRecord[], value: AttributeValueRecord) =>
  values.some(({ id }) => id === value.id) ? values : [...values, value].sort(byName);

/** The values ticked in one opening of the sheet; they hold once the user is done. */
export function useValueChoice(isOpen: boolean, attributeId: number | null) {
  const committed = useSelector(filterAttributeByIdSelector(attributeId ?? -1))?.selectedValues;
  const initial = committed ?? NONE;
  const [selected, setSelected] = useState(initial);
  /** Listed apart from what is loaded; what is unticked stays until the list changes. */
  const [listed, setListed] = useState(initial);
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    setSelected(initial);
    setListed(initial);
  }
  const selectedIds = useMemo(() => new Set(selected.map(({ id }) => id)), [selected]);

  return {
    initial,
    selected,
    selectedIds,
    listed,
    /** Lists exactly what is ticked now. */
    tidy: () => setListed(selected),
    toggle(value: AttributeValueRecord) {
      if (selectedIds.has(value.id)) {
        setSelected(selected.filter(({ id }) => id !== value.id));
        return;
      }
      setListed(withValue(listed, value));
      setSelected(withValue(selected, value));
    },
    clear() {
      setSelected(NONE);
      setListed(NONE);
    },
  };
}
