/**
 * For what a later part of the app hands over to an earlier one. Whoever asks before that waits: the home
 * is used while the rest still loads.
 */
export function createHandover<Value>() {
  let arrive: (value: Value) => void;
  const expect = () => new Promise<Value>(resolve => (arrive = resolve));
  let arrival = expect();
  return {
    wait: () => arrival,
    /** Returns the way to take it back. */
    give(value: Value) {
      arrive(value);
      arrival = Promise.resolve(value);
      return () => void (arrival = expect());
    },
  };
}
