import { memoryStore } from './memoryStore';

export const storage = memoryStore();
