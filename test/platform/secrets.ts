import { memoryStore } from './memoryStore';

export const secrets = memoryStore();
