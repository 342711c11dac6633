/*
 * Adds, changes and removes garage cars and brings the user state in line with the outcome. At its
 * start, each mutation reads the loading flags from the user state to find out whether it overlaps
 * another request, then passes its reactions through `followChange` to `followRequest`. An added
 * or updated car reaches the stored list only through a reload, whereas a removed car is filtered
 * out of it as soon as the response arrives.
 */
import { followRequest, type Reactions, type StartedRequest } from '@/api/followRequest';
import type { CarInput } from '@/api/records/vehicles';
import { refetchQuery } from '@/api/refetchQuery';
import { showErrorBody, showErrorThen } from '@/api/showErrorBody';
import {
  receiveAddGarageCar,
  receiveDeleteGarageCar,
  receiveEditGarageCar,
  receiveErrorAddGarageCar,
  receiveErrorDeleteGarageCar,
  receiveErrorEditGarageCar,
  receiveGarageCars,
  requestAddGarageCar,
  requestDeleteGarageCar,
  requestEditGarageCar,
} from '@/store/accountActions';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import type { RootState } from '@/store/rootReducer';
import { garageApi } from './garageApi';

/**
 * The reactions of one change, without `private`, which `followChange` sets for all of them.
 */
interface Change extends Omit<Reactions<unknown>, 'private'> {
  /** Another change or a load of the garage was pending at the start. */
  isOverlapping: boolean;
}

/**
 * The argument `undefined` selects the cache entry of a plain load; `{ isQuiet: true }` would be a
 * separate entry. The result isn't awaited, since the cars arrive through the reactions of
 * `getGarage`.
 */
const loadGarage = (): AppThunk => (dispatch) => {
  void dispatch(refetchQuery(garageApi.endpoints.getGarage, undefined));
};

/**
 * Overlapping changes share one loading flag and one list of cars, which they would overwrite. So a later
 * change touches neither, and refetches the garage when it ends.
 */
const followChange = (
  request: StartedRequest<unknown>,
  { name, isOverlapping, ...reactions }: Change,
) =>
  followRequest(request, {
    name,
    private: true,
    ...(isOverlapping
      ? { reload: loadGarage, error: ({ data }) => showErrorBody(data) }
      : reactions),
  });

const userOf = (getState: () => unknown) => (getState() as RootState).user;

/** The requests that add, change and remove cars in the customer's garage. */
export const garageChangesApi = garageApi.injectEndpoints({
  endpoints: (build) => ({
    addGarageItem: build.mutation<unknown, CarInput>({
      query: (body) => ({ url: '/customer/garage', method: 'POST', body }),
      onQueryStarted(_car, { getState, ...request }) {
        // Must be read before `followChange` dispatches the attempt, which sets the loading flag:
        // read later, a change would see its own flag and count as overlapping.
        const { addGarageCarItemLoading, garageCarsLoading } = userOf(getState);
        followChange(request, {
          name: 'addGarageItem',
          isOverlapping: addGarageCarItemLoading || garageCarsLoading,
          attempt: requestAddGarageCar(),
          // Neither action carries the new car, so the list stays as it was until `loadGarage` has
          // finished.
          success: () => (dispatch) => {
            dispatch(receiveAddGarageCar());
            dispatch(showTimeoutAlert({ type: 'success', message: 'Transport was added' }));
          },
          reload: loadGarage,
          error: showErrorThen(receiveErrorAddGarageCar),
        });
      },
    }),

    updateGarageItem: build.mutation<unknown, CarInput & { customer_vehicle_id: number }>({
      query: (body) => ({
        url: `/customer/garage/${body.customer_vehicle_id}`,
        method: 'PUT',
        body,
      }),
      onQueryStarted(_car, { getState, ...request }) {
        // Each kind of change has its own loading flag, so this looks for another update or a load
        // of the garage.
        const { editGarageCarItemLoading, garageCarsLoading } = userOf(getState);
        followChange(request, {
          name: 'updateGarageItem',
          isOverlapping: editGarageCarItemLoading || garageCarsLoading,
          attempt: requestEditGarageCar(),
          success: () => (dispatch) => {
            dispatch(receiveEditGarageCar());
            dispatch(showTimeoutAlert({ type: 'warning', message: 'Transport was updated' }));
          },
          reload: loadGarage,
          error: showErrorThen(receiveErrorEditGarageCar),
        });
      },
    }),

    /** Takes the `customer_vehicle_id`. */
    deleteGarageItem: build.mutation<unknown, number>({
      query: (id) => ({ url: `/customer/garage/${id}`, method: 'DELETE' }),
      onQueryStarted(id, { getState, ...request }) {
        const { deleteGarageCarItemLoading, garageCarsLoading, garageCars } = userOf(getState);
        // If the car isn't in the stored list, for example because the garage hasn't been loaded
        // yet, filtering would achieve nothing. The removal then counts as overlapping and ends
        // with a reload.
        const isKnown = garageCars.some((car) => car.customer_vehicle_id === id);
        followChange(request, {
          name: 'deleteGarageItem',
          subject: 'garage',
          isOverlapping: deleteGarageCarItemLoading || garageCarsLoading || !isKnown,
          attempt: requestDeleteGarageCar(),
          success: () => (dispatch) => {
            // Reads the state again, because the list may have changed since the request started.
            // Filtering the `garageCars` from the start could undo such a change.
            const { user } = getState() as RootState;
            const others = user.garageCars.filter((car) => car.customer_vehicle_id !== id);
            // With the ids 7 and 8, removing 7 stores only 8. `user` remains the snapshot from
            // before this dispatch, so the check below still sees a load that was pending.
            dispatch(receiveGarageCars(others));
            // The pending response may still contain the car.
            if (user.garageCarsLoading) dispatch(loadGarage());
            dispatch(receiveDeleteGarageCar());
            dispatch(showTimeoutAlert({ type: 'warning', message: 'Transport was removed' }));
          },
          // After a success the list is already right. After a failure the car may be gone all the
          // same, if only the response was lost.
          reload: (hasSucceeded) => (hasSucceeded ? undefined : loadGarage()),
          error: showErrorThen(receiveErrorDeleteGarageCar),
        });
      },
    }),
  }),
});
