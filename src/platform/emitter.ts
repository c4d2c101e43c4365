export interface Emitter<Value> {
  subscribe: (listener: (value: Value) => void) => () => void;
  emit: (value: Value) => void;
}

export function createEmitter<Value>(): Emitter<Value> {
  const listeners = new Set<(value: Value) => void>();
  return {
    subscribe(listener) {
      // Allows subscribing the same function twice, and unsubscribing each separately.
      const ownListener = (value: Value) => listener(value);
      listeners.add(ownListener);
      return () => {
        listeners.delete(ownListener);
      };
    },
    emit(value) {
      [...listeners].forEach((listener) => listener(value));
    },
  };
}
