import { deviceStorage } from './deviceStorage';

/** Something that the device keeps for so many ms; after that it is worth nothing. */
export const keptFor = (ms: number, key: string) => ({
  keep: (value: object) =>
    deviceStorage.setItem(key, JSON.stringify({ ...value, since: Date.now() })),
  drop: () => deviceStorage.removeItem(key),
  async find() {
    const { since, ...value } = JSON.parse((await deviceStorage.getItem(key)) ?? '{}');
    return (Date.now() - since < ms ? value : {}) as Record<string, unknown>;
  },
});
