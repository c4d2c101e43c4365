import AsyncStorage from '@react-native-async-storage/async-storage';
import { withMemory } from './withMemory';

export const storage = withMemory({
  get: (key) => AsyncStorage.getItem(key),
  set: (key, value) => AsyncStorage.setItem(key, value),
  remove: (keys) => AsyncStorage.multiRemove([...keys]),
});
