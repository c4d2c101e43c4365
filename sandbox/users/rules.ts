/*
 * Validates what users enter about themselves. The `check` functions return nothing for good input
 * and otherwise end in `refuse`, which doesn't return, so callers can simply continue on the next
 * line.
 */
import { refuse } from '../http';
import { startOfDay } from '../time';

export function checkMobileNumber(mobileNumber: string): void {
  // Exactly ten digits, the first from 6 to 9. A country code or spaces are refused.
  if (!/^[6-9]\d{9}$/.test(mobileNumber)) {
    refuse(400, 'Recheck your number', 'Please enter a valid 10 digit number.');
  }
}

export function checkTeamName(teamName: string): void {
  if (!/^[a-z][a-z0-9]{3,14}$/i.test(teamName)) {
    refuse(
      400,
      'Invalid Request',
      'A name has 4 to 15 letters and digits and begins with a letter.',
    );
  }
}

export function checkPassword(password: string): void {
  if (password.length < 6 || password.length > 15) {
    refuse(400, 'Invalid password', 'A password has 6 to 15 characters.');
  }
}

export function checkEmail(email: string): void {
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) {
    refuse(400, 'Invalid email', 'Please enter a valid email address.');
  }
}

/** True from midnight of the 18th birthday. */
export function isAdult(birthDate: string, now: number): boolean {
  // `setFullYear` changes this date and returns its timestamp. A birthday on 29 February 2004
  // becomes 1 March 2022, as 2022 has no such day.
  const birthday = new Date(birthDate);
  return startOfDay(birthday.setFullYear(birthday.getFullYear() + 18)) <= now;
}

export function checkAdult(birthDate: string, now: number): void {
  // Comes first so that an unreadable date gets its own message and never reaches the age
  // calculation.
  if (Number.isNaN(Date.parse(birthDate))) {
    refuse(400, 'Invalid date', 'Please enter a valid date of birth.');
  }
  if (!isAdult(birthDate, now)) refuse(400, 'Under age', 'You must be 18 or older to play.');
}
