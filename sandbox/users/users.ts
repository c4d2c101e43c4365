import type { World } from '../world';

/** What the servers know of somebody. */
export interface User {
  readonly id: number;
  mobileNumber: string;
  /** Empty until they have chosen one. */
  teamName: string;
  photo: string;
  level: number;
  xp: number;
}

export class Users {
  private readonly byId = new Map<number, User>();

  constructor(private readonly world: World) {}

  /** The people of a fresh world. */
  settle(): void {
    void this.world;
  }

  get(id: number): User | undefined {
    return this.byId.get(id);
  }

  all(): User[] {
    return [...this.byId.values()];
  }
}
