import { useIsFocused } from '@react-navigation/native';
import { useDeferredValue, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CustomerTurnover } from '@/features/account/CustomerTurnover';
import { useIsSignedIn } from '@/features/account/useIsSignedIn';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/store/hooks';
import { selectCatalogState, selectUserProfile } from '@/store/selectors';
import { PageTitle } from '@/ui/PageTitle';
import { ScrollView, type ScrollViewRef } from '@/ui/ScrollView';
import { ArticlesAndReviews } from './home/ArticlesAndReviews';
import { BannerSlider } from './home/BannerSlider';
import { BrandSlider } from './home/BrandSlider';
import { CartInformer } from './home/CartInformer';
import { LatestOrderedParts } from './home/LatestOrderedParts';
import { RecentlyViewedParts, type RecentlyViewedPartsHandle } from './home/RecentlyViewedParts';
import { SearchBand } from './home/SearchBand';
import { SearchByCategory } from './home/SearchByCategory';
import { SearchByVehicle } from './home/SearchByVehicle';
import { sectionStyles } from './home/sectionStyles';
import { useHomeScroll } from './home/useHomeScroll';
import { useWalkthrough } from './home/useWalkthrough';
import { WalkthroughTooltip } from './home/WalkthroughTooltip';
import { WhySection } from './home/WhySection';
import type { SearchMethod } from './SearchSheets';

/** The home page: the ways to search, and below them sections such as banners, categories and brands. */
export function HomePage(props: ScreenProps<'Home'>) {
  const { bottom } = useSafeAreaInsets();
  const isInFront = useIsFocused();
  // Render the sections in a second, deferred pass, so that the search is usable first.
  const hasSections = useDeferredValue(isInFront, false);
  const profile = useAppSelector(selectUserProfile);
  const isBusiness = useIsSignedIn() && Boolean(profile?.b2b);
  const [sheet, setSheet] = useState<SearchMethod | null>(null);
  const page = useRef<ScrollViewRef>(null);
  const recentlyViewed = useRef<RecentlyViewedPartsHandle>(null);

  const hasCategories = useAppSelector((state) => selectCatalogState(state).categories.length > 0);
  const walkthrough = useWalkthrough({ isInFront, hasCategories });
  const { anchors, step } = walkthrough;
  const scroll = useHomeScroll({ ...props, page, isInFront, hasSections, step });

  const banners = <BannerSlider isModalVisible={sheet === 'vehicle'} />;
  const categories = (
    <SearchByCategory anchor={anchors['search-by-category']} onLayout={scroll.placeCategories} />
  );
  return (
    <View style={styles.page}>
      <ScrollView
        ref={page}
        bounces={false}
        overScrollMode="never"
        keyboardDismissMode="on-drag"
        scrollEventThrottle={100}
        onScroll={() => recentlyViewed.current?.onScroll()}
        contentContainerStyle={{ minHeight: scroll.minHeight, paddingBottom: bottom }}
      >
        <View onLayout={scroll.measureContent}>
          <SearchBand ref={anchors['search-container']} />
          <SearchByVehicle anchors={anchors} sheet={sheet} onChangeSheet={setSheet} />
          {hasSections && isBusiness && (
            <>
              <View style={[sectionStyles.section, styles.turnover]}>
                <PageTitle startText="Current" endText="Turnover" />
                <CustomerTurnover />
              </View>
              <LatestOrderedParts />
              {banners}
              {categories}
              <BrandSlider />
            </>
          )}
          {hasSections && !isBusiness && (
            <>
              {banners}
              {categories}
              <RecentlyViewedParts ref={recentlyViewed} />
              <BrandSlider />
              <WhySection />
            </>
          )}
          {hasSections && <ArticlesAndReviews />}
        </View>
      </ScrollView>
      {isInFront && <CartInformer />}
      <WalkthroughTooltip {...walkthrough} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  turnover: { paddingHorizontal: 15 },
});
