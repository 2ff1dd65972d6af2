export interface NetworkState {
  /** Null until the device has told. */
  isConnected: boolean | null;
  /** "wifi", "cellular", "ethernet", "none", "unknown" ... */
  type: string;
  /** Empty where the device doesn't tell. */
  ip: string;
  carrier: string;
}
