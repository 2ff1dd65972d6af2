import AsyncStorage from '@react-native-async-storage/async-storage';
import type { DeviceStorage, OnStoredElsewhere } from './keyValueStorage';

export const deviceStorage: DeviceStorage = {
  getItem: key => AsyncStorage.getItem(key),
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  removeItem: key => AsyncStorage.removeItem(key),
};

/** On a phone the app is alone with its storage. */
export const onStoredElsewhere: OnStoredElsewhere = () => () => undefined;
