import { useEffect, useState } from 'react';

/** In ms. */
const REST = 200;

/** A value that changes fast, once it has stayed for a moment. */
export function useRested<Value>(value: Value, rest = REST): Value {
  const [rested, setRested] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setRested(value), rest);
    return () => clearTimeout(timer);
  }, [value, rest]);
  return rested;
}
