import { useState } from 'react';
import { isSearchable } from '@/api/catalog/toCatalogueQuery';
import { navigate } from '@/api/navigationService';
import type { CatalogueSort, PageType, SearchParameters } from '@/api/records/catalogue';
import type { ModificationInfo } from '@/api/records/vehicles';
import { showErrorBody } from '@/api/showErrorBody';
import { setShouldShowSelectCarModal } from '@/store/catalogActions';
import { AGGREGATION_PAGE_TYPE, CATALOG_PAGE_LIMIT } from '@/store/catalogConstants';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setAggregationPageType } from '@/store/partsActions';
import type { RootState } from '@/store/rootReducer';
import { selectPartsState } from '@/store/selectors';
import { getOtherCarsNotice } from '../emptyCatalog/getEmptyText';
import { getNextPage } from '../getNextPage';
import type { OfferSwitch } from '../list/OfferSwitches';
import { requestFacets } from '../requestFacets';
import { useIsUncovered } from '../useIsUncovered';
import { isNotFound } from './isNotFound';
import { CAR_FILTERS, omitFilters, pickFilters } from './pickFilters';
import { repairQuery } from './repairQuery';
import { useNextTick } from './useNextTick';
import { useQueryCar } from './useQueryCar';
import { useScreenQuery } from './useScreenQuery';

/** What the offers in a list depend on besides the query: the customer, the account type and the PIN code. */
const selectBuyer = ({ user: { profile } }: RootState) =>
  [profile?.id, profile?.b2b, profile?.addresses?.shipping?.pin].join();

/** The car that the customer has chosen, if there are no parts for it and the query was widened. */
interface OwnCar {
  /** The filters that select this car. */
  filters: SearchParameters;
  /** The details of an exact car. Null for a model line or a maker. */
  car: ModificationInfo | null;
  /** The notice above parts for other cars. Missing if the parts fit every car. */
  notice?: string;
}

/** A query may need three repairs: of its category, of the car's maker and of the car itself. */
const MOST_REPAIRS = 3;

/** The list of one catalogue page, and what the customer can do to it. */
export function useCatalogueList(routePageType?: PageType) {
  const dispatch = useAppDispatch();
  const isInFront = useIsUncovered();
  const parts = useAppSelector(selectPartsState);
  const buyer = useAppSelector(selectBuyer);
  const [pageType] = useState(routePageType ?? parts.pageType);
  const [listedFor, setListedFor] = useState(buyer);
  const { query, isStored, storeQuery } = useScreenQuery();
  const { car, isCarLoading, isCarUnknown, hasCarFailed, loadCar } = useQueryCar(query);

  /** Lists the parts of a query from the first one. */
  const list = (searchParams: SearchParameters) => {
    const newQuery = omitFilters(searchParams, ['page[offset]']);
    if (pageType) dispatch(setAggregationPageType(pageType));
    storeQuery(newQuery, { pageType });
    dispatch(requestFacets({ searchParams: newQuery, refresh: true, pageType }));
    setListedFor(buyer);
  };
  const isFetched = parts.fetched || !isSearchable(query);
  // The query may have been stored without a request for its parts: then this page loads them.
  const isRequested = isStored && (parts.isFetching || isFetched);
  useNextTick(isInFront && (!isRequested || buyer !== listedFor), () => list(query));

  const isListLoading = !isStored || !isFetched;
  const isLoading =
    isListLoading ||
    parts.aggregationFetching ||
    parts.categoryInfoFetching ||
    parts.brandInfoFetching ||
    isCarLoading;

  // Without the details of its category and car, an empty list can't be explained: treat it as failed.
  const categoryFailure = query['filter[category]'] ? parts.categoryInfoError : null;
  const isOfBrand = pageType === AGGREGATION_PAGE_TYPE.BRAND;
  const infoFailure = isOfBrand ? parts.brandInfoError : categoryFailure;
  // The query names something that doesn't exist: the repair below handles that.
  const isRepairable = isCarUnknown || [infoFailure, categoryFailure].some(isNotFound);
  const hasInfoFailed = hasCarFailed || categoryFailure !== null;
  const hasFailed =
    !isListLoading && !isRepairable && (parts.error || (hasInfoFailed && parts.items.length === 0));

  const [repairsLeft, setRepairsLeft] = useState(MOST_REPAIRS);
  const [triedIds, setTriedIds] = useState<(number | undefined)[]>([]);
  const [ownCar, setOwnCar] = useState<OwnCar>();
  const isRepairDue = isInFront && !isLoading && !hasFailed && repairsLeft > 0;
  useNextTick(isRepairDue, () => {
    setRepairsLeft(repairsLeft - 1);
    if (infoFailure && isNotFound(infoFailure)) {
      dispatch(showErrorBody(infoFailure));
      navigate('Home');
      return;
    }
    const { query: repaired, insteadFor } = repairQuery(parts, car, triedIds);
    if (repaired === query || insteadFor) setRepairsLeft(0);
    if (insteadFor) {
      const notice = insteadFor === 'other cars' ? getOtherCarsNotice(repaired) : undefined;
      setOwnCar({ filters: pickFilters(query, CAR_FILTERS), car, notice });
      // Don't open the sheet that asks for a car: the customer has chosen one.
      dispatch(setShouldShowSelectCarModal(false));
    }
    if (repaired !== query) {
      setTriedIds([...triedIds, query['filter[category]']]);
      list(repaired);
    }
  });

  const { total } = parts;
  const rows = isStored ? parts.items : [];
  return {
    rows,
    total,
    query,
    isStored,
    pageType,
    car,
    ownCar,
    isLoading: isLoading || (rows.length === 0 && repairsLeft > 0 && !hasFailed),
    isListLoading,
    hasFailed,
    loadAgain: () => {
      if (hasCarFailed) void loadCar();
      list(query);
    },
    loadNextPage: () => {
      const page = getNextPage(parts);
      // Count pages, not rows: a page may have repeated parts of the previous one.
      const hasMore = (page - 1) * CATALOG_PAGE_LIMIT < total;
      if (!isListLoading && hasMore) storeQuery({ 'page[offset]': page }, { merge: true });
    },
    sortBy: (sort: CatalogueSort) => {
      if (sort !== query.sort) storeQuery({ sort, 'page[offset]': 1 }, { merge: true });
    },
    turn: (offerSwitch: OfferSwitch, isOn: boolean) => {
      const change = { [offerSwitch]: isOn ? 1 : 0 } as const;
      const searchParams = { ...query, ...change };
      dispatch(requestFacets({ searchParams, optimizeForCatalog: true, pageType, merge: true }));
      storeQuery({ ...change, 'page[offset]': 1 }, { merge: true });
    },
  };
}

export type CatalogueList = ReturnType<typeof useCatalogueList>;
