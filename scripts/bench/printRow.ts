/** One figure beside its budget and the yardstick: a large app of another kind on the same stack. */
export function printRow(name: string, measured: string, budget = '', yardstick = '') {
  const cells = [name.padEnd(44), measured.padStart(9), budget.padStart(9), yardstick.padStart(10)];
  console.log(cells.join(' ').trimEnd());
}

export const printTitle = (name: string) =>
  printRow(`\n${name}`, ' measured', 'budget', 'yardstick');

export const asKb = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
export const asMb = (bytes: number) => `${(bytes / 1e6).toFixed(1)} MB`;
export const asSeconds = (ms: number) => `${(ms / 1000).toFixed(2)} s`;
