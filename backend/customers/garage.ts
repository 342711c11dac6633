/*
 * Adds, changes and removes the cars in a customer's garage. Input for a new or changed car goes
 * through `accept`, which looks up the modification, refuses duplicates and builds the full
 * record. It throws before anything is stored, so a refused request leaves the garage as it was.
 * `customer_vehicle_id` identifies the saved entry, `modification_id` the kind of car.
 */
import type { GarageCar } from '../../src/api/records/vehicles';
import { HttpError } from '../HttpError';
import type { Car, Vehicles } from '../seeds/vehicles';
import type { Customer } from './Customer';

const MOST_CARS = 10;

export interface GarageInput {
  /** The id of the modification. */
  vehicle_id: number;
  year: number;
  vin?: string;
}

export function addCar(id: number, customer: Customer, vehicles: Vehicles, input: GarageInput) {
  if (customer.garage.length >= MOST_CARS) {
    throw new HttpError(409, 'GarageFull', `You can save up to ${MOST_CARS} cars`);
  }
  customer.garage.push(accept(id, customer, vehicles, input));
}

export function changeCar(id: number, customer: Customer, vehicles: Vehicles, input: GarageInput) {
  // Called only for its 404. Without it, an unknown id would match nothing in the `map` below and
  // the change would seem to succeed.
  findCar(customer, id);
  const changed = accept(id, customer, vehicles, input);
  customer.garage = customer.garage.map((car) => (car.customer_vehicle_id === id ? changed : car));
}

export function removeCar(id: number, customer: Customer) {
  const found = findCar(customer, id);
  customer.garage = customer.garage.filter((car) => car !== found);
}

function findCar({ garage }: Customer, id: number): GarageCar {
  const found = garage.find((car) => car.customer_vehicle_id === id);
  if (!found) throw new HttpError(404, 'NotFound', 'There is no such car in your garage');
  return found;
}

function accept(
  id: number,
  { garage }: Customer,
  vehicles: Vehicles,
  { vehicle_id, year, vin = '' }: GarageInput,
): GarageCar {
  const car = vehicles.cars.find(({ modification }) => modification.id === vehicle_id);
  if (!car) throw new HttpError(422, 'ValidationError', 'There is no such car');
  // The entry's own id is left out, so that changing just the year or the VIN of a car doesn't
  // count as a duplicate. The year plays no part: the same modification with another year is still
  // refused.
  const isSaved = garage.some(
    (other) => other.modification_id === vehicle_id && other.customer_vehicle_id !== id,
  );
  if (isSaved) throw new HttpError(409, 'CarExists', 'This car is in your garage already');
  return toGarageCar(id, car, year, vin);
}

function toGarageCar(id: number, { modification }: Car, year: number, vin: string): GarageCar {
  const { car_maker, model_line, model } = modification.parent;
  return {
    customer_vehicle_id: id,
    car_maker_id: car_maker.id,
    car_maker_name: car_maker.name,
    car_maker_slug: car_maker.slug,
    model_line_id: model_line.id,
    model_line_name: model_line.name,
    model_line_slug: model_line.slug,
    model_name: model.name,
    modification_id: modification.id,
    modification_name: modification.name,
    modification_slug: modification.slug,
    type_liters: modification.engine_liters,
    type_engine: modification.engine_type,
    year,
    vin,
    image: model.image,
    oem_brand_url: modification.oem_url,
  };
}
