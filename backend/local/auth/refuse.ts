import { Refusal } from '../http';

/** Ends a request with one of the error codes that the client knows. */
export function refuse(status: number, code: string, msg: string, more: object = {}): never {
  throw new Refusal(status, { code: status, error_code: code, msg, ...more });
}
