import { Hono } from 'hono';
import type { World } from '../world';

export const vehicleRoutes = (world: World) =>
  new Hono().get('/v1/customer/api/catalog/vehicle/car-maker-list', (c) =>
    c.json({ items: world.vehicles.carMakers }),
  );
