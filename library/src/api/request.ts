import { call, messageOf, type Endpoint, type HttpMethod } from './call';
import { HttpFailure, type HttpResponse } from './http';

export const SOMETHING_WENT_WRONG = 'Something went wrong, please try again later.';

export interface ApiResponse {
  response: HttpResponse;
}

/**
 * A call whose failures have the forms that screens know by method: a refusal fails a GET or POST with the
 * `HttpFailure`, a PUT or DELETE with its `response` alone, which is missing when no server answered. Another
 * status below 300 fails with its message: a DELETE with the record `{ isSuccess: false, message }`, the others
 * with the text.
 */
export async function request(
  endpoint: Endpoint | string,
  method: HttpMethod,
  /** The body of a POST or PUT. A GET with `DY` raises no signal. */
  params?: unknown,
  headers: Record<string, string> = {},
  withToken = false,
  token = '',
  baMode = false,
): Promise<ApiResponse> {
  try {
    const response = await call(endpoint, {
      method,
      body: params,
      headers,
      token: withToken ? token : undefined,
      appointmentToken: baMode ? token : undefined,
      quiet: method === 'GET' && (params as { DY?: boolean } | undefined)?.DY === true,
    });
    return { response };
  } catch (failure) {
    const response = failure instanceof HttpFailure ? failure.response : undefined;
    if (response && response.status < 300) {
      const message = messageOf(response) ?? SOMETHING_WENT_WRONG;
      throw method === 'DELETE' ? { isSuccess: false, message } : message;
    }
    throw method === 'GET' || method === 'POST' ? failure : response;
  }
}
