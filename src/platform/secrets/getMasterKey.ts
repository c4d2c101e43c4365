const DATABASE = 'secrets';
const STORE = 'keys';
const NAME = 'master';

let opened: Promise<CryptoKey> | undefined;

/** This browser's own key. Scripts can use it, but none can read it out. */
export function getMasterKey(): Promise<CryptoKey> {
  opened ??= open().catch((error) => {
    opened = undefined;
    throw error;
  });
  return opened;
}

async function open(): Promise<CryptoKey> {
  const database = await openDatabase();
  try {
    return (await stored(database)) ?? (await keepFirst(database, await newKey()));
  } finally {
    database.close();
  }
}

const newKey = (): Promise<CryptoKey> =>
  crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);

function openDatabase(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(DATABASE, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** Every start waits for it, so it is only read. */
function stored(database: IDBDatabase): Promise<CryptoKey | undefined> {
  return new Promise((resolve, reject) => {
    const request = database.transaction(STORE).objectStore(STORE).get(NAME);
    request.onsuccess = () =>
      resolve(request.result instanceof CryptoKey ? request.result : undefined);
    request.onerror = () => reject(request.error);
  });
}

/** The fresh key, unless another tab that started at the same time has stored one. */
function keepFirst(database: IDBDatabase, fresh: CryptoKey): Promise<CryptoKey> {
  return new Promise((resolve, reject) => {
    const transaction = database.transaction(STORE, 'readwrite');
    const keys = transaction.objectStore(STORE);
    let key = fresh;
    const request = keys.get(NAME);
    request.onsuccess = () => {
      if (request.result instanceof CryptoKey) key = request.result;
      else keys.put(fresh, NAME);
    };
    transaction.oncomplete = () => resolve(key);
    transaction.onabort = () => reject(transaction.error);
  });
}
