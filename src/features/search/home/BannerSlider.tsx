/*
 * Fetches the home page's slides and shows them across the full window width, with a placeholder
 * of the same size during the first fetch. Slides does the paging; this component gives it the
 * items, the height and whether to play. A press is logged and then follows the slide's link.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { QUARTER_HOUR } from '@/api/cacheLifetimes';
import { navigateByUrl } from '@/api/navigateByUrl';
import type { HomeSlide } from '@/api/records/content';
import { useGetSlidesQuery } from '@/features/support/cmsApi';
import { useAppDispatch } from '@/store/hooks';
import { ImageView } from '@/ui/ImageView';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { PressableView } from '@/ui/PressableView';
import { useMaxPictureHeight } from '@/ui/useMaxPictureHeight';
import { Slides } from './Slides';

interface Props {
  /** The car sheet covers the page: the slides pause. */
  isModalVisible: boolean;
}

/** The shop's advertisements. A press on one opens its link. */
export function BannerSlider({ isModalVisible }: Props) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  // Half the width, unless the height limit is lower: a window 400 wide gives 200, or the limit if
  // that is less. The placeholder and the pictures share this size, so nothing jumps when they are
  // swapped.
  const size = { width, height: Math.min(width / 2, useMaxPictureHeight(0.5)) };
  const { data: slides = [], isFetching } = useGetSlidesQuery(undefined, {
    refetchOnMountOrArgChange: QUARTER_HOUR,
    refetchOnReconnect: true,
  });

  const open = ({ url }: HomeSlide) => {
    // The press is logged even for a slide without a link, which then leads nowhere.
    CrashlyticsService.log('Press Home page banner');
    if (url) void dispatch(navigateByUrl({ url }));
  };
  return (
    <View style={styles.box}>
      {slides.length > 0 ? (
        <Slides
          items={slides}
          height={size.height}
          isPlaying={!isModalVisible}
          dotsStyle={styles.dots}
          renderItem={(slide, index) => (
            <PressableView
              role="link"
              aria-label={`Offer ${index + 1} of ${slides.length}`}
              onPress={() => open(slide)}
            >
              <ImageView image={slide.image} style={[size, styles.picture]} />
            </PressableView>
          )}
        />
      ) : (
        isFetching && <LoadingPlaceholder style={[size, styles.picture]} />
      )}
    </View>
  );
}

/**
 * The minimum height keeps the box's room when there is neither a slide nor a placeholder, as
 * after a failed fetch. The negative margin draws the dots up towards the picture.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', minHeight: 230 },
  picture: { borderRadius: 0 },
  dots: { marginTop: -16, marginBottom: 8 },
});
