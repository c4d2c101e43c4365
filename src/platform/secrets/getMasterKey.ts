const DATABASE = 'secrets';
const STORE = 'keys';
const NAME = 'master';

let masterKey: Promise<CryptoKey> | undefined;

/** The key is not extractable: scripts can use it, but not read it. */
export function getMasterKey(): Promise<CryptoKey> {
  masterKey ??= loadMasterKey().catch((error) => {
    masterKey = undefined;
    throw error;
  });
  return masterKey;
}

async function loadMasterKey(): Promise<CryptoKey> {
  const database = await openDatabase();
  try {
    return (await readKey(database)) ?? (await storeUnlessExists(database, await createKey()));
  } finally {
    database.close();
  }
}

const createKey = (): Promise<CryptoKey> =>
  crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);

function openDatabase(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(DATABASE, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** Read-only, which is faster. Every start waits for this key. */
function readKey(database: IDBDatabase): Promise<CryptoKey | undefined> {
  return new Promise((resolve, reject) => {
    const request = database.transaction(STORE).objectStore(STORE).get(NAME);
    request.onsuccess = () =>
      resolve(request.result instanceof CryptoKey ? request.result : undefined);
    request.onerror = () => reject(request.error);
  });
}

/** Returns the stored key if another tab has created one at the same time. */
function storeUnlessExists(database: IDBDatabase, newKey: CryptoKey): Promise<CryptoKey> {
  return new Promise((resolve, reject) => {
    const transaction = database.transaction(STORE, 'readwrite');
    const keys = transaction.objectStore(STORE);
    let key = newKey;
    const request = keys.get(NAME);
    request.onsuccess = () => {
      if (request.result instanceof CryptoKey) key = request.result;
      else keys.put(newKey, NAME);
    };
    transaction.oncomplete = () => resolve(key);
    transaction.onabort = () => reject(transaction.error);
  });
}
