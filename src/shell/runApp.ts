/** The phone's activity starts the registered component by itself. */
export function runApp(_name: string, register: () => void): void {
  register();
}
