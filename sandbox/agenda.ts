/** Runs callbacks at times of the world's clock. */
export class Agenda {
  private due: { at: number; run: () => void }[] = [];

  add(at: number, run: () => void): void {
    let place = this.due.length;
    while (place > 0 && this.due[place - 1]!.at > at) place--;
    this.due.splice(place, 0, { at, run });
  }

  runUntil(now: number): void {
    while (this.due[0] && this.due[0].at <= now) this.due.shift()!.run();
  }
}
