/*
 * Holds the steps of choosing a car, from maker through model line and year to modification, and
 * the progress of the five requests behind them. A choice at one level empties the lists below it,
 * and the matching request and receive actions then fill them again. Every request passes through
 * `setProgress`, which keeps its three flags consistent. The chosen car in `modificationInfo` is
 * independent of the lists: picking another maker, model line or year doesn't clear it. The
 * reducers assign to `state` directly, which Redux Toolkit turns into an immutable update.
 */
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type {
  CarMaker,
  CarMakerReply,
  ModelLine,
  Modification,
  ModificationInfo,
  YearEntry,
} from '@/api/records/vehicles';
import { composeYears } from './composeYears';

/**
 * These names are the first halves of the flag names, so `carMakers` and `IsFetching` give
 * `carMakersIsFetching`. Renaming one renames fields of the state.
 */
type Request = 'carMakers' | 'modelLines' | 'modelLineInfo' | 'modifications' | 'modificationInfo';
type Progress = 'IsFetching' | 'Fetched' | 'Error';

/**
 * The template key expands to five requests times three flags, which is 15 booleans.
 */
export interface VehiclesState extends Record<`${Request}${Progress}`, boolean> {
  /** Popular makers are listed twice: at the top, and again among all. */
  carMakers: CarMaker[];
  /** The makers that have a page to look up a VIN. */
  carMakers_vin: CarMakerReply[];
  /** The years of the chosen model line. */
  years: YearEntry[];
  modelLines: ModelLine[];
  modelLineInfo: ModelLine | null;
  modifications: Modification[];
  /** The car that the catalogue is filtered by. */
  modificationInfo: ModificationInfo | null;
  /** The HTTP status of the last response; 0 before the first one. */
  carMakersStatus: number;
}

export const initialState: VehiclesState = {
  carMakers: [],
  carMakers_vin: [],
  years: [],
  modelLines: [],
  modelLineInfo: null,
  modifications: [],
  modificationInfo: null,
  carMakersIsFetching: false,
  carMakersFetched: false,
  carMakersError: false,
  carMakersStatus: 0,
  modelLinesIsFetching: false,
  modelLinesFetched: false,
  modelLinesError: false,
  modelLineInfoIsFetching: false,
  modelLineInfoFetched: false,
  modelLineInfoError: false,
  modificationsIsFetching: false,
  modificationsFetched: false,
  modificationsError: false,
  modificationInfoIsFetching: false,
  modificationInfoFetched: false,
  modificationInfoError: false,
};

/**
 * A new entry in `Request` needs its flag added here by hand: the type check finds wrong names but
 * not missing ones.
 */
export const busyFields = [
  'carMakersIsFetching',
  'modelLinesIsFetching',
  'modelLineInfoIsFetching',
  'modificationsIsFetching',
  'modificationInfoIsFetching',
] satisfies (keyof VehiclesState)[];

/**
 * Exactly one of the three flags is true afterwards. All three are false only before the first
 * request, so that state means "never asked".
 */
function setProgress(state: VehiclesState, request: Request, progress: Progress) {
  state[`${request}IsFetching`] = progress === 'IsFetching';
  state[`${request}Fetched`] = progress === 'Fetched';
  state[`${request}Error`] = progress === 'Error';
}

const vehiclesSlice = createSlice({
  name: 'vehicles',
  initialState,
  reducers: {
    // Touches just the flags: the old makers and the last status stay until a response comes.
    requestCarMakers(state) {
      setProgress(state, 'carMakers', 'IsFetching');
    },
    receiveCarMakers(
      state,
      { payload }: PayloadAction<Pick<VehiclesState, 'carMakers' | 'carMakers_vin'>>,
    ) {
      setProgress(state, 'carMakers', 'Fetched');
      // The payload carries no status, so success is recorded as 200.
      state.carMakersStatus = 200;
      state.carMakers = payload.carMakers;
      state.carMakers_vin = payload.carMakers_vin;
    },
    // The payload is the status, for example 503. The makers from an earlier load stay.
    receiveErrorCarMakers(state, { payload }: PayloadAction<number>) {
      setProgress(state, 'carMakers', 'Error');
      state.carMakersStatus = payload;
    },

    /** Another maker was chosen: its model lines are about to be requested. */
    selectCarMaker(state) {
      // The three lists belong to the previous maker. Their progress flags aren't reset, so
      // `modelLinesFetched` can still be true while the list is empty, until the next request
      // starts.
      state.modelLines = [];
      state.years = [];
      state.modifications = [];
    },
    requestModelLines(state) {
      setProgress(state, 'modelLines', 'IsFetching');
    },
    receiveModelLines(state, { payload }: PayloadAction<ModelLine[]>) {
      setProgress(state, 'modelLines', 'Fetched');
      state.modelLines = payload;
    },
    receiveErrorModelLines(state) {
      setProgress(state, 'modelLines', 'Error');
    },

    /** Another model line was chosen: its years and modifications are about to be requested. */
    selectModelLine(state) {
      // `modelLines` stays, since the new choice was made from it.
      state.years = [];
      state.modifications = [];
    },
    requestModelLineInfo(state) {
      setProgress(state, 'modelLineInfo', 'IsFetching');
    },
    receiveModelLineInfo(state, { payload }: PayloadAction<ModelLine>) {
      setProgress(state, 'modelLineInfo', 'Fetched');
      state.modelLineInfo = payload;
    },
    // The info of an earlier model line stays after a failure; it is replaced only by a successful
    // load.
    receiveErrorModelLineInfo(state) {
      setProgress(state, 'modelLineInfo', 'Error');
    },

    // An action that writes the state, despite its name. It derives the years from the given
    // modifications and leaves the `modifications` list alone, so that one is filled separately.
    getYears(state, { payload }: PayloadAction<Modification[]>) {
      state.years = composeYears(payload);
    },
    /** Another year was chosen: its modifications are about to be requested. */
    selectYear(state) {
      // `years` stays, so another year can be picked from the same list.
      state.modifications = [];
    },
    requestModifications(state) {
      setProgress(state, 'modifications', 'IsFetching');
    },
    receiveModifications(state, { payload }: PayloadAction<Modification[]>) {
      setProgress(state, 'modifications', 'Fetched');
      state.modifications = payload;
    },
    receiveErrorModifications(state) {
      setProgress(state, 'modifications', 'Error');
    },

    requestModificationInfo(state) {
      setProgress(state, 'modificationInfo', 'IsFetching');
      // The previous car goes at the request and not at the response, so it can't pass for the new
      // one meanwhile. After a failure it therefore stays null.
      state.modificationInfo = null;
    },
    /** Null clears the car. */
    receiveModificationInfo(state, { payload }: PayloadAction<ModificationInfo | null>) {
      setProgress(state, 'modificationInfo', 'Fetched');
      state.modificationInfo = payload;
    },
    receiveErrorModificationInfo(state) {
      setProgress(state, 'modificationInfo', 'Error');
    },
  },
  selectors: {
    // The second selector builds a new object, so it is memoized: while its four inputs are
    // unchanged it returns the same reference, and changes elsewhere in the slice don't cause a
    // re-render.
    selectVehiclesState: (state) => state,
    selectModificationInfo: createSelector(
      (state: VehiclesState) => state.modificationInfoIsFetching,
      (state: VehiclesState) => state.modificationInfoFetched,
      (state: VehiclesState) => state.modificationInfoError,
      (state: VehiclesState) => state.modificationInfo,
      (
        modificationInfoIsFetching,
        modificationInfoFetched,
        modificationInfoError,
        modificationInfo,
      ) => ({
        modificationInfoIsFetching,
        modificationInfoFetched,
        modificationInfoError,
        modificationInfo,
      }),
    ),
  },
});

export const vehiclesReducer = vehiclesSlice.reducer;

export const {
  requestCarMakers,
  receiveCarMakers,
  receiveErrorCarMakers,
  selectCarMaker,
  requestModelLines,
  receiveModelLines,
  receiveErrorModelLines,
  selectModelLine,
  requestModelLineInfo,
  receiveModelLineInfo,
  receiveErrorModelLineInfo,
  getYears,
  selectYear,
  requestModifications,
  receiveModifications,
  receiveErrorModifications,
  requestModificationInfo,
  receiveModificationInfo,
  receiveErrorModificationInfo,
} = vehiclesSlice.actions;

/** Forgets the car that the catalogue is filtered by. */
export const clearModificationInfo = () => receiveModificationInfo(null);

/**
 * These take the root state and look for this slice under its name, `vehicles`, so the reducer has
 * to be mounted under that key.
 */
export const { selectVehiclesState, selectModificationInfo } = vehiclesSlice.selectors;
