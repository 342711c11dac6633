import { loadAllVehicles, type KnownCar } from '@/api/catalog/loadAllVehicles';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';

/** Fills the pickers for a car that the customer has saved. It never fails. */
export const getAllVehicles = createAppAsyncThunk(
  'vehicles/getAllVehicles',
  (car: KnownCar, { dispatch }) => dispatch(loadAllVehicles(car)),
);
