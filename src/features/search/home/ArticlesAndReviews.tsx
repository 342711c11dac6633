/*
 * Shows a horizontal row of article cards on the home page, fetched from the site's page list. The
 * section has three states: a spinner during the first fetch, the cards once there are some, and
 * nothing at all if the fetch ends without any. The heading and the cards open their pages through
 * the same navigation by address.
 */
import { StyleSheet, View } from 'react-native';
import { QUARTER_HOUR } from '@/api/cacheLifetimes';
import { navigateByUrl } from '@/api/navigateByUrl';
import type { PageSummary } from '@/api/records/content';
import { MEDIA_URL, WEBSITE_HOST } from '@/config/constants';
import { useGetPageListQuery } from '@/features/support/cmsApi';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { FlatList } from '@/ui/FlatList';
import { fonts } from '@/ui/fonts';
import { formatDate } from '@/ui/formatDate';
import { Icons } from '@/ui/Icons';
import { ImageView } from '@/ui/ImageView';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { sectionStyles } from './sectionStyles';

/**
 * Kept outside the component, so the query gets the same argument on each render. The minus sign
 * sorts in descending order, and at most three articles come back.
 */
const NEWEST = {
  'filter[type]': 'article',
  'filter[featured]': 1,
  'page[limit]': 3,
  'page[offset]': 1,
  sort: '-publishDate',
};
/**
 * The closing slash matters, because a slug is appended directly: "brake-care" gives this address
 * followed by "brake-care/". An article without a slug opens the full list instead.
 */
const ALL_ARTICLES = `${WEBSITE_HOST}/pages/article/`;

/** The newest articles of the site. */
export function ArticlesAndReviews() {
  const dispatch = useAppDispatch();
  // On mount, a cached list is used again unless it is older than the given lifetime.
  const { data, isFetching } = useGetPageListQuery(NEWEST, {
    refetchOnMountOrArgChange: QUARTER_HOUR,
    refetchOnReconnect: true,
  });
  const articles = data?.items ?? [];
  // A failed fetch without earlier data ends here too, so the section disappears rather than
  // showing an error. During a later fetch the old articles stay visible, because their number is
  // checked before the spinner is chosen.
  if (articles.length === 0 && !isFetching) return null;

  const open = (url: string) => void dispatch(navigateByUrl({ url }));
  return (
    <View style={sectionStyles.section}>
      <PageTitle
        startText="Articles &"
        endText="Reviews"
        rightText="VIEW ALL"
        onPressRightText={() => open(ALL_ARTICLES)}
        style={sectionStyles.title}
      />
      {articles.length > 0 ? (
        <FlatList
          horizontal
          showsHorizontalScrollIndicator={false}
          data={articles}
          keyExtractor={({ id }) => String(id)}
          contentContainerStyle={sectionStyles.row}
          renderItem={({ item }) => (
            <Article
              article={item}
              onPress={() => open(item.slug ? `${ALL_ARTICLES}${item.slug}/` : ALL_ARTICLES)}
            />
          )}
        />
      ) : (
        <LoadingSpinner size="small" style={styles.spinner} />
      )}
    </View>
  );
}

interface ArticleProps {
  article: PageSummary;
  onPress: () => void;
}

/**
 * The publishing time is in seconds while Date counts milliseconds, hence the factor of 1000
 * below.
 */
const Article = ({ article, onPress }: ArticleProps) => (
  <ShadowContainer contentContainerStyle={styles.card}>
    <PressableView role="link" onPress={onPress}>
      <ImageView image={article.image} prefix={MEDIA_URL.article} style={styles.picture} />
      <View style={styles.facts}>
        <Text numberOfLines={1} style={styles.title}>
          {article.title}
        </Text>
        <View style={styles.date}>
          <Icons name="calendar" width={24} height={24} fill={colors.PRIMARY} />
          <Text style={styles.day}>
            {formatDate(new Date(article.publish_date * 1000), 'DD MMM, YYYY')}
          </Text>
        </View>
        <Text numberOfLines={3} style={styles.text}>
          {article.short_desc}
        </Text>
      </View>
    </PressableView>
  </ShadowContainer>
);

/**
 * The card's height is fixed, so the line limits on title and text matter. Of 255 points the
 * picture takes 124, the padding 20, the two gaps 12, the calendar icon 24 and three lines of text
 * 48, which leaves 27 for the title. The spinner's height roughly reserves the room of a card, so
 * the page moves little when the articles arrive.
 */
const styles = StyleSheet.create({
  spinner: { height: 267 },
  card: { width: 240, height: 255, padding: 0 },
  picture: { width: 240, height: 124 },
  facts: { gap: 6, padding: 10 },
  title: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY, textAlign: 'center' },
  date: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  day: { fontSize: 12, color: '#000' },
  text: { fontSize: 12, lineHeight: 16, color: colors.BLOCK_TEXT },
});
