import { Hono } from 'hono';
import { signedIn } from '../customers/signedIn';
import { Refusal } from '../refusal';

const TICKET_FIELDS = [
  { name: 'ticket_type', label: 'Question type', choices: ['Order', 'Return', 'Payment', 'Other'] },
  { name: 'cf_device', label: 'Device', choices: [] },
];

/** The help desk, as the customer API passes it on. */
export const ticketRoutes = new Hono()
  .get('/customer/freshdesk/ticket-fields', signedIn, (c) => c.json(TICKET_FIELDS))
  .post('/customer/freshdesk/add-ticket', (c) => c.json({ success: true }));

/** The service bus, which knows its callers by a header of their own instead of a customer's token. */
export const serviceBusRoutes = new Hono().post('/v1/marketplace/odoo/create-ticket', async (c) => {
  if (!c.req.header('Identity')) {
    throw new Refusal(401, 'Unauthorized', 'The caller is unknown');
  }
  const { email, comment } = await c.req.json<{ email?: string; comment?: string }>();
  if (!email || !comment) {
    throw new Refusal(422, 'ValidationError', 'A ticket needs an email and a comment');
  }
  return c.json({ success: true });
});
