import { skipToken } from '@reduxjs/toolkit/query';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type LayoutChangeEvent } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { partApi } from '@/api/partApi';
import type { Paise } from '@/api/records/parts';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { PageTitle } from '@/ui/PageTitle';
import { PAGE_LIMIT, ProductsCarousel } from './ProductsCarousel';

const TITLES = {
  isReplacement: { startText: 'Aftermarket', endText: 'Replacement Parts' },
  isOemReplacement: { startText: 'OEM', endText: 'Replacement Parts' },
  isRelated: { startText: 'Related', endText: 'Parts' },
};

interface Props {
  type: keyof typeof TITLES;
  partId: number;
  /** The PIN that the page's offers are priced for. */
  pin?: number | string | null;
  /** How many parts there are, and what the cheapest costs. */
  count: number;
  minPrice: Paise;
  /** The section has come near the screen. It loads nothing before. */
  isReached: boolean;
  onChangePage: () => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** Parts of one kind that are linked to the one on the page. */
export function CrossLinkSection({
  type,
  partId,
  pin,
  count,
  minPrice,
  isReached,
  onChangePage,
  onLayout,
}: Props) {
  const [page, setPage] = useState(1);
  const [pricedFor, setPricedFor] = useState(pin);
  const [hasPinChanged, setHasPinChanged] = useState(false);
  if (pin && pin !== pricedFor) {
    setPricedFor(pin);
    setPage(1);
    setHasPinChanged(Boolean(pricedFor));
  }
  const query = { partId, type, pin: pricedFor ?? undefined, offset: page, limit: PAGE_LIMIT };
  const { data, isFetching, isUninitialized, refetch } = partApi.useGetCrossLinkListQuery(
    isReached || hasPinChanged ? query : skipToken,
  );

  const changePage = (next: number) => {
    const { startText } = TITLES[type];
    CrashlyticsService.log(`${startText} Parts: change page to ${next}`);
    // Another press on the same number retries a page that failed to load.
    if (next === page) void refetch();
    setPage(next);
    onChangePage();
  };
  // A later page may be empty by now: keep the page numbers, which lead to the others.
  const hasPages = data && (data.items.length > 0 || data.list.page > 1);
  return (
    <View style={styles.section} onLayout={onLayout}>
      <PageTitle slim {...TITLES[type]} style={styles.title} />
      {isUninitialized || isFetching ? (
        <Placeholders count={count} height={minPrice > 0 ? 190 : 175} />
      ) : (
        hasPages && <ProductsCarousel {...data} onChangePage={changePage} />
      )}
    </View>
  );
}

/** Takes the room of a page of parts. */
function Placeholders({ count, height }: { count: number; height: number }) {
  const width = useWindowDimensions().width / 2 - 30;
  return (
    <View style={styles.placeholders}>
      {Array.from({ length: count > 2 ? PAGE_LIMIT : 2 }, (_, index) => (
        <LoadingPlaceholder key={index} height={height} style={{ width }} />
      ))}
      {count > PAGE_LIMIT && <LoadingPlaceholder height={58} />}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 15, paddingVertical: 15 },
  title: { paddingHorizontal: 20 },
  placeholders: { flexDirection: 'row', flexWrap: 'wrap', gap: 20, paddingHorizontal: 20 },
});
