import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigateByUrl } from '@/api/navigateByUrl';
import type { ScreenProps } from '@/navigation/routes';
import { useAppDispatch } from '@/store/hooks';
import { HtmlText } from '@/ui/HtmlText';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { ScrollView } from '@/ui/ScrollView';
import { useGetContentQuery } from './cmsApi';
import { getClassStyles, getTagStyles } from './content/getPageStyles';
import { cleanPage, putHalvesInRows } from './content/pageMarkup';

const PADDING = 15;

/** One of the site's own texts, such as a policy. */
export function StaticPage({ route, navigation }: ScreenProps<'Static'>) {
  const { pageSlug } = route.params;
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const width = useWindowDimensions().width - 2 * PADDING;
  const [openedAt] = useState(Date.now);
  const { data, isFetching, isError, startedTimeStamp = 0 } = useGetContentQuery(pageSlug);

  // On mount, the cache may still hold the error of an earlier visit: ignore that error.
  const isMissing = isError && !isFetching && startedTimeStamp >= openedAt;
  useEffect(() => {
    if (isMissing) navigation.goBack();
  }, [isMissing, navigation]);

  const openLink = (url: string) => {
    navigation.goBack();
    void dispatch(navigateByUrl({ url }));
  };
  return (
    <ScrollView contentContainerStyle={{ padding: PADDING, paddingBottom: PADDING + bottom }}>
      {isFetching && <LoadingSpinner />}
      {data?.content && (
        <HtmlText
          html={cleanPage(pageSlug, data.content)}
          contentWidth={width}
          onLinkPress={openLink}
          tagStyles={getTagStyles(pageSlug, width)}
          classStyles={getClassStyles(width)}
          onElement={putHalvesInRows}
          hasFrames
        />
      )}
    </ScrollView>
  );
}
