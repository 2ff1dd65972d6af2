/** An audio file of the device, under the address that the picker gives it. */
export interface PickedAudio {
  uri: string;
  name: string;
}

/** Nothing when the user left without a choice. */
export type PickAudio = () => Promise<PickedAudio | null>;
