/*
 * Lets signed-in customers list, add, change and delete the cars in their own garage. The handlers
 * parse the request and leave the rules to the functions in customers/garage, which signal a
 * refusal by throwing, so success is reported only after they return.
 */
import { Hono } from 'hono';
import { addCar, changeCar, removeCar, type GarageInput } from '../customers/garage';
import { signedIn } from '../customers/signedIn';
import type { World } from '../world';

export const garageRoutes = (world: World) => {
  const { customers, catalogue } = world;
  return new Hono()
    .get('/customer/garage', signedIn, (c) => c.json({ items: c.var.customer.garage }))
    .post('/customer/garage', signedIn, async (c) => {
      const input = await c.req.json<GarageInput>();
      // The new id is requested before addCar runs, thus also for a car that is then refused.
      addCar(customers.newId(), c.var.customer, catalogue.vehicles, input);
      return c.json({ success: true });
    })
    .put('/customer/garage/:id', signedIn, async (c) => {
      const input = await c.req.json<GarageInput>();
      // The customer is passed along with the id, so the car is looked up in that customer's
      // garage.
      changeCar(Number(c.req.param('id')), c.var.customer, catalogue.vehicles, input);
      return c.json({ success: true });
    })
    .delete('/customer/garage/:id', signedIn, (c) => {
      removeCar(Number(c.req.param('id')), c.var.customer);
      return c.json({ success: true });
    });
};
