import type { Match } from '../../../core/records/match';

export const matchKey = ({ id }: Match, position: number): string => String(id ?? position);

export const listStyle = { paddingTop: 12 };
