import type { UserData } from '../../core/records/user';
import {
  type ApiResponse,
  postRequired,
  type RequestOptions,
  type ServerTexts,
} from '../http/request';
import type { Tokens } from './sessionStart';

/** The fields that any response to a sign-in may contain. */
export interface SignInResponse extends UserData, Tokens, ServerTexts {
  theme?: string;
}

/** Why a phone number is refused. With the `message` "break", the screen shows the reason. */
export interface NumberRefusal extends ServerTexts {
  is_user_blocked?: boolean;
  restricted?: boolean;
  is_deactivated?: boolean;
  signup_service_stopped?: boolean;
}

type SignInRefusal = SignInResponse & NumberRefusal;

/** Shorter than the default, since the user waits on the screen until the request ends. */
export const shortTimeout = { timeout: 10_000 } satisfies RequestOptions;

/**
 * Requests a session. A response without tokens is a refusal, also with status 200: some servers
 * send all their refusals that way.
 */
export async function postSignIn(
  url: string,
  body: object,
  options?: RequestOptions,
): Promise<ApiResponse<SignInResponse, SignInRefusal>> {
  const response = await postRequired<SignInResponse, SignInRefusal>(url, body, options);
  return response.ok && !response.data.accesstoken
    ? { ...response, ok: false, failed: true }
    : response;
}
