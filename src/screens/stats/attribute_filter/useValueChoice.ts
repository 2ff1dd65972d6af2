import { useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { filterAttributeByIdSelector } from '@/data/stats/attributes/attributesSelectors';
import type { AttributeValueRecord } from '@/data/stats/statsRecords';

const NONE: AttributeValueRecord[] = [];
const byName = (one: AttributeValueRecord, other: AttributeValueRecord) =>
  one.name.localeCompare(other.name);
const withValue = (values: AttributeValueRecord[], value: AttributeValueRecord) =>
  values.some(({ id }) => id === value.id) ? values : [...values, value].sort(byName);

/** The values ticked in one opening of the sheet; they hold once the user is done. */
export function useValueChoice(isOpen: boolean, attributeId: number | null) {
  const dispatch = useDispatch();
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
      const isTicked = selectedIds.has(value.id);
      const updatedFilters = isTicked
        ? selected.filter(({ id }) => id !== value.id)
        : withValue(selected, value);
      if (!isTicked) setListed(withValue(listed, value));
      setSelected(updatedFilters);
      const event = 'FilterBottomSheet.handleChangeFilter';
      dispatch(log({ event, data: { value, updatedFilters } }));
    },
    clear() {
      setSelected(NONE);
      setListed(NONE);
    },
  };
}
