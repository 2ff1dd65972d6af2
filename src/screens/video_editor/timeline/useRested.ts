import { useEffect, useState } from 'react';

/** In ms. */
const REST = 200;

/** A value that changes fast, once it has stayed for a moment. */
export function useRested<Value>(value: Value): Value {
  const [rested, setRested] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setRested(value), REST);
    return () => clearTimeout(timer);
  }, [value]);
  return rested;
}
