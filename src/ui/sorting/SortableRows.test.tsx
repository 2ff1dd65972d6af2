import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { createSorter, GLIDE_MS, placeOf } from './sorter';
import { SortableRows } from './SortableRows';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const sizes = { height: 90, gap: 10, topSpace: 0 };

test('of a long list only the rows near the window are drawn', () => {
  const items = Array.from({ length: 300 }, (_, index) => ({ id: index + 1 }));
  const renderRow = ({ id }: { id: number }) => <Text>{`Row ${id}`}</Text>;
  render(<SortableRows {...sizes} items={items} onReorder={() => {}} renderRow={renderRow} />);
  expect(screen.getByText('Row 1')).toBeTruthy();
  expect(screen.getAllByText(/^Row/).length).toBeLessThan(40);
});

/** Thirty rows, of which six are in sight. */
function sorting() {
  const show = jest.fn();
  const onReorder = jest.fn();
  const sorter = createSorter(show);
  const scrollTo = jest.fn((offset: number) => sorter.look({ offset }));
  sorter.update({ ...sizes, length: 30, onReorder, scrollTo });
  sorter.look({ height: 600 });
  return { sorter, show, onReorder, scrollTo };
}

test('a row takes the place over which it is let go, once it has arrived there', () => {
  const { sorter, show, onReorder, scrollTo } = sorting();
  sorter.lift(1);
  sorter.follow(160);
  expect(show).toHaveBeenLastCalledWith({ from: 1, to: 3, y: 260 });
  expect([0, 1, 2, 3, 4].map(index => placeOf(index, { from: 1, to: 3 }))).toEqual([0, 3, 1, 2, 4]);
  sorter.drop();
  expect(onReorder).not.toHaveBeenCalled();
  jest.advanceTimersByTime(GLIDE_MS);
  expect(show).toHaveBeenLastCalledWith(undefined);
  expect(onReorder.mock.calls).toEqual([[1, 3]]);
  expect(scrollTo).not.toHaveBeenCalled();
});

test('held at the lower edge it makes the list scroll, as far as that goes', () => {
  const { sorter, onReorder, scrollTo } = sorting();
  sorter.lift(1);
  sorter.follow(430);
  jest.advanceTimersByTime(10_000);
  expect(scrollTo).toHaveBeenLastCalledWith(30 * 100 - 600);
  sorter.drop();
  // A screen that is left keeps what was done on it.
  sorter.leave();
  expect(onReorder.mock.calls).toEqual([[1, 29]]);
});

test('a row moved by the keyboard stays in sight', () => {
  const { sorter, onReorder, scrollTo } = sorting();
  sorter.step(0, -1);
  expect(onReorder).not.toHaveBeenCalled();
  sorter.step(2, 1);
  expect(scrollTo).not.toHaveBeenCalled();
  sorter.step(5, 1);
  expect(onReorder).toHaveBeenLastCalledWith(5, 6);
  expect(scrollTo).toHaveBeenCalledTimes(1);
});
