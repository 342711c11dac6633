/*
 * Builds the list of map places once, when the module is loaded. Places in India come from compact
 * rows, and their city and state are looked up by PIN instead of being written out. One place
 * abroad is added by hand at the end, complete with its city and state.
 */
import { findPin } from '../customers/places';

export interface MapPlace {
  id: string;
  name: string;
  /** Street and locality. */
  street: string;
  /**
   * Missing for the place abroad, so code that reads it has to cope with a place without a PIN.
   */
  pin?: string;
  city: string;
  state: string;
  country: { name: string; code: string };
  latitude: number;
  longitude: number;
}

/**
 * The fields go by position, with latitude before longitude. Pimpri Market repeats the street, PIN
 * and coordinates of the business customer's home in the customer seeds, so the two only stay
 * equal when changed together.
 */
type Seed = [name: string, street: string, pin: string, latitude: number, longitude: number];

// Places in the same town are close enough to reach one from the other by dragging the map.
const SEEDS: Seed[] = [
  ['Shaniwar Wada', 'Shivaji Road, Shaniwar Peth', '411030', 18.5195, 73.8553],
  ['Deccan Gymkhana', '759/5 Fergusson College Road, Deccan Gymkhana', '411004', 18.5171, 73.8411],
  ['Pune Junction', 'HH Prince Aga Khan Road, Agarkar Nagar', '411001', 18.5289, 73.8744],
  ['Pimpri Market', '203 Mumbai Pune Road, Pimpri', '411018', 18.6279, 73.8009],
  ['Flora Fountain', '17-B Veer Nariman Road, Fort', '400001', 18.9324, 72.8317],
  ['Dadar Market', '40 Senapati Bapat Marg, Dadar West', '400028', 19.0186, 72.8425],
  ['Connaught Place', 'Block A, Radial Road 1, Connaught Place', '110001', 28.6328, 77.2197],
  ['Jangpura Extension', '58 Mathura Road, Jangpura Extension', '110014', 28.5843, 77.2446],
  ['Cyber Hub', 'Tower 10, DLF Phase 2, Sector 24', '122002', 28.4949, 77.0887],
  ['Residency Road', '7 Residency Road, Shanthala Nagar', '560025', 12.9698, 77.6068],
  ['Commercial Street', '24 Commercial Street, Tasker Town', '560001', 12.9822, 77.6083],
  ['Marine Drive Kochi', '14 Marine Drive, Ernakulam', '682031', 9.9816, 76.2756],
  ['Broadway Market', '5 Broadway, Ernakulam', '682011', 9.9776, 76.2769],
  ['Charminar', 'Charminar Road, Char Kaman', '500002', 17.3616, 78.4747],
  ['George Town', '112 NSC Bose Road, George Town', '600001', 13.0904, 80.2874],
  ['Park Street', '18 Park Street, Taltala', '700016', 22.5535, 88.3527],
  ['Manek Chowk', 'Manek Chowk Road, Old City', '380001', 23.0237, 72.5889],
  ['Hawa Mahal', 'Hawa Mahal Road, Badi Choupad', '302002', 26.9239, 75.8267],
  ['Sitabuldi', 'Wardha Road, Sitabuldi', '440012', 21.1452, 79.0821],
  ['Leh Market', 'Main Bazaar Road, Leh', '194101', 34.1642, 77.5848],
  ['Port Blair Harbour', 'Aberdeen Bazaar, Port Blair', '744101', 11.6683, 92.7378],
];

/**
 * One object shared by all the Indian places: changing it through one of them would change it for
 * the others.
 */
const INDIA = { name: 'India', code: 'IN' };

/** The places on the map. All but one, which is abroad, have a PIN that the shop knows. */
export const MAP_PLACES: MapPlace[] = [
  ...SEEDS.map(([name, street, pin, latitude, longitude], index) => {
    // A PIN that isn't found leaves both as empty strings and raises no error, so a mistyped PIN
    // shows up only as a place without a city.
    const { city = '', state = '' } = findPin(pin) ?? {};
    // Counted from 1 by position, so Pimpri Market is `place-4`. Add new rows at the end, or the
    // ids of the rows after them change.
    const id = `place-${index + 1}`;
    return { id, name, street, pin, city, state, country: INDIA, latitude, longitude };
  }),
  {
    id: 'place-abroad',
    name: 'Durbar Square',
    street: 'Layaku Marg, Basantapur',
    city: 'Kathmandu',
    state: 'Bagmati Province',
    country: { name: 'Nepal', code: 'NP' },
    latitude: 27.7043,
    longitude: 85.3074,
  },
];
