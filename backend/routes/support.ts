/*
 * Offers two ways to the help desk. The customer API's routes list the form fields and acknowledge
 * a ticket without storing it, while the service bus checks a ticket and adds it to the world's
 * `tickets`.
 */
import { Hono } from 'hono';
import type { SupportTicket } from '../../src/api/records/support';
import { signedIn } from '../customers/signedIn';
import { HttpError } from '../HttpError';
import type { World } from '../world';

/**
 * An empty `choices` list belongs to a field without set answers.
 */
const TICKET_FIELDS = [
  { name: 'ticket_type', label: 'Question type', choices: ['Order', 'Return', 'Payment', 'Other'] },
  { name: 'cf_device', label: 'Device', choices: [] },
];

/** The customer API's routes to the help desk. */
export const ticketRoutes = new Hono()
  .get('/customer/freshdesk/ticket-fields', signedIn, (c) => c.json(TICKET_FIELDS))
  .post('/customer/freshdesk/add-ticket', (c) => c.json({ success: true }));

/** The service bus. Its callers send the header "Identity" instead of a customer's token. */
export const serviceBusRoutes = ({ clock, tickets }: World) =>
  new Hono().post('/v1/marketplace/odoo/create-ticket', async (c) => {
    // Only the header's presence counts; its value isn't compared with anything.
    if (!c.req.header('Identity')) {
      throw new HttpError(401, 'Unauthorized', 'The caller is unknown');
    }
    const ticket = await c.req.json<SupportTicket>();
    // Empty strings are refused as well as missing fields.
    if (!ticket.email || !ticket.comment) {
      throw new HttpError(422, 'ValidationError', 'A ticket needs an email and a comment');
    }
    // The id and time come after the spread, so they win over any that the caller sends. The first
    // ticket gets id 1; ids stay unique as long as tickets are only appended.
    tickets.push({ ...ticket, id: tickets.length + 1, createdAt: clock.now() });
    return c.json({ success: true });
  });
