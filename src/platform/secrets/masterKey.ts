const DATABASE = 'secrets';
const STORE = 'keys';
const NAME = 'master';

let opened: Promise<CryptoKey> | undefined;

/** This browser's own key. Scripts can use it, but none can read it out. */
export function masterKey(): Promise<CryptoKey> {
  opened ??= open().catch((error) => {
    opened = undefined;
    throw error;
  });
  return opened;
}

async function open(): Promise<CryptoKey> {
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  const database = await openDatabase();
  try {
    return await keepFirst(database, fresh);
  } finally {
    database.close();
  }
}

function openDatabase(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(DATABASE, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** The stored key; where there is none yet, the fresh one. One transaction, as two tabs may start. */
function keepFirst(database: IDBDatabase, fresh: CryptoKey): Promise<CryptoKey> {
  return new Promise((resolve, reject) => {
    const transaction = database.transaction(STORE, 'readwrite');
    const keys = transaction.objectStore(STORE);
    let key = fresh;
    const stored = keys.get(NAME);
    stored.onsuccess = () => {
      if (stored.result instanceof CryptoKey) key = stored.result;
      else keys.put(fresh, NAME);
    };
    transaction.oncomplete = () => resolve(key);
    transaction.onabort = () => reject(transaction.error);
  });
}
