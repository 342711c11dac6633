import { applySearchParameters } from '@/store/partsActions';
import type { RootState } from '@/store/rootReducer';
import { createStore, type AppDispatch } from '@/store/store';
import { backend } from '../../test/backend';
import { settle } from '../../test/settle';
import { catalogApi } from './catalogApi';
import { partApi } from './partApi';

const { getCategories, getModelLines, getPartList } = catalogApi.endpoints;
const { getSuppliers } = partApi.endpoints;

interface Load {
  what: string;
  ask: (dispatch: AppDispatch) => unknown;
  isWaiting: (state: RootState) => boolean;
  hasFailed: (state: RootState) => boolean;
}

test.each<Load>([
  {
    what: 'categories',
    ask: (dispatch) => dispatch(getCategories.initiate()),
    isWaiting: ({ catalog }) => catalog.categoriesLoading,
    hasFailed: ({ catalog }) => catalog.categoriesError !== null,
  },
  {
    what: 'model lines',
    ask: (dispatch) => dispatch(getModelLines.initiate({ 'filter[carMaker]': 1 })),
    isWaiting: ({ vehicles }) => vehicles.modelLinesIsFetching,
    hasFailed: ({ vehicles }) => vehicles.modelLinesError,
  },
  {
    what: 'offers',
    ask: (dispatch) => dispatch(getSuppliers.initiate({ productId: 1 })),
    isWaiting: ({ product }) => product.suppliersIsFetching,
    hasFailed: ({ product }) => product.suppliersError !== null,
  },
  {
    what: 'parts',
    ask(dispatch) {
      dispatch(applySearchParameters({ 'filter[category]': 3357 }, false));
      dispatch(getPartList.initiate(true));
    },
    isWaiting: ({ parts }) => parts.isFetching,
    hasFailed: ({ parts }) => parts.error,
  },
])('an answer without its $what ends the wait for them', async (load) => {
  // The library tells the developer of an answer that it couldn't read.
  jest.spyOn(console, 'error').mockImplementation();
  await backend.misbehave({ path: '/customer/api/', body: {} });
  const store = createStore();
  load.ask(store.dispatch);
  expect(load.isWaiting(store.getState())).toBe(true);
  await settle(store);
  expect(load.isWaiting(store.getState())).toBe(false);
  expect(load.hasFailed(store.getState())).toBe(true);
});
