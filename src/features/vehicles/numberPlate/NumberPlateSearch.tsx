import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { MEDIA_URL } from '@/config/constants';
import { FlashList } from '@/ui/FlashList';
import { ImageView } from '@/ui/ImageView';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { TextLink } from '@/ui/TextLink';
import { NumberPlateEntry } from '../NumberPlateEntry';
import { SmartSearchListItem } from '../SmartSearchListItem';
import type { PlateSearch } from '../useNumberPlateSearch';
import { DetectedCar } from './DetectedCar';

interface Props {
  search: PlateSearch;
  /** Called in place of a lookup when nobody is signed in. */
  openSignInModalRef?: () => void;
  onSelectCarManually?: () => void;
  /** The height that the list of options leaves free on the screen. */
  heightHeader?: number;
}

/** Until the list has been measured. */
const MIN_LIST_HEIGHT = 100;

/** Finds the exact car behind a number plate: the form, then whatever is asked about the car. */
export function NumberPlateSearch({
  search,
  openSignInModalRef = () => {},
  onSelectCarManually,
  heightHeader = 270,
}: Props) {
  const { filters, question, modification, isSearching } = search;
  const window = useWindowDimensions();
  const [listHeight, setListHeight] = useState(MIN_LIST_HEIGHT);
  const pictureWidth = window.width - 130;

  return (
    <View style={styles.panel}>
      <NumberPlateEntry
        search={search}
        openSignInModalRef={openSignInModalRef}
        onSelectCarManually={onSelectCarManually}
      />
      {(filters.length > 0 || question) && (
        <View style={{ height: Math.min(listHeight, window.height - heightHeader) }}>
          <FlashList
            data={question?.options}
            numColumns={2}
            nestedScrollEnabled
            onContentSizeChange={(_width, height) => setListHeight(height)}
            ListHeaderComponent={
              <DetectedCar
                filters={filters}
                question={question}
                isLoading={isSearching}
                onRemoveFilter={search.smartSearchRemoveFilter}
              />
            }
            renderItem={({ item, index }) => (
              <SmartSearchListItem
                // FlashList reuses tiles. With the question in the key, a double tap on an option doesn't
                // also answer the next question.
                key={`${question?.queryName} ${item.content}`}
                item={item}
                loading={isSearching}
                onPress={search.smartSearchAction}
                containerStyle={[styles.option, index % 2 === 0 ? styles.left : styles.right]}
              />
            )}
          />
        </View>
      )}
      {search.isLoadingModification && <LoadingPlaceholder height={170} />}
      {search.retryModification && (
        <TextLink title="Could not load data. Try again" onPress={search.retryModification} />
      )}
      {modification && (
        <ImageView
          image={modification.parent.model.image}
          prefix={MEDIA_URL.base}
          alt={modification.parent.model.name}
          style={{ width: pictureWidth, height: pictureWidth * 0.75 }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 14 },
  option: { minHeight: 55, marginBottom: 10 },
  left: { marginRight: 5 },
  right: { marginLeft: 5 },
});
