/*
 * Refuses each call with status 501, whatever it asks for.
 */
import type { Context } from './backend';
import { Refusal, type Service } from './http';

export function storageService(_context: Context): Service {
  return async () => {
    throw new Refusal(501, { message: 'not here yet' });
  };
}
