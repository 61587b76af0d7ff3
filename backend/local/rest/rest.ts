import type { Context } from '../backend';
import type { Catalog } from '../catalog';
import { Refusal, type Service } from '../http';

export function restService(_context: Context, _catalog: Catalog): Service {
  return async () => {
    throw new Refusal(501, { message: 'not here yet' });
  };
}
