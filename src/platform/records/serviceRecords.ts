interface ServiceRecord {
  service: string;
  operation: string;
  values: unknown[];
}

const KEPT = 200;

const page = globalThis as { __VESKS_RECORDS__?: ServiceRecord[] };
const records: ServiceRecord[] = (page.__VESKS_RECORDS__ ??= []);

/** What outside services were told: the last 200 records, readable in a browser's console. */
export function keepRecord(service: string, operation: string, ...values: unknown[]) {
  records.push({ service, operation, values });
  if (records.length > KEPT) records.splice(0, records.length - KEPT);
}
