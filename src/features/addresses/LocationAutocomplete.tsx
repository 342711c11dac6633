/*
 * Turns typed text into a list of suggested places and hands the chosen one to the map screen. The
 * form holds the text; `follow` tells `usePlaceSearch` about each change, while the search button
 * calls `search` with the current text. A pressed suggestion passes its id and address to
 * `LocationPicker`, and the link below the list opens the map without either. Placeholders replace
 * the list while a search runs.
 */
import { useEffect, useRef, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { clearRoutesFromHistory } from '@/api/navigationService';
import type { PlaceSuggestion } from '@/api/records/places';
import type { ScreenProps } from '@/navigation/routes';
import { CloseCross } from '@/ui/CloseCross';
import { colors } from '@/ui/colors';
import { FlatList } from '@/ui/FlatList';
import { fonts } from '@/ui/fonts';
import { FormInput } from '@/ui/FormInput';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { Icons } from '@/ui/Icons';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { Pressable } from '@/ui/Pressable';
import { PressableView } from '@/ui/PressableView';
import { renderKeyboardAwareScroll } from '@/ui/renderKeyboardAwareScroll';
import { Text } from '@/ui/Text';
import { PLACE_PLACEHOLDER } from './map/SearchPlaceInput';
import { usePlaceSearch } from './map/usePlaceSearch';
import type { AddressesRoutes } from './routes';

/** Focusing the field opens the keyboard: wait for the end of the screen's transition. */
const FOCUS_DELAY_MS = 500;

/**
 * Keys for the five placeholder rows; the values themselves aren't shown.
 */
const PLACEHOLDERS = ['1', '2', '3', '4', '5'];

/**
 * Leaves out an empty part, so a place with only the main text 'Pune Junction' gives 'Pune
 * Junction' without a trailing comma.
 */
const getPlaceText = ({ main_text, secondary_text }: PlaceSuggestion['structured_formatting']) =>
  [main_text, secondary_text].filter(Boolean).join(', ');

/** Searches for the delivery location by its address. A press on a suggestion opens the map there. */
export function LocationAutocomplete({ route, navigation }: ScreenProps<'LocationAutocomplete'>) {
  const { top, bottom } = useSafeAreaInsets();
  // The route's search term only prefills the field. Without one the text is an empty string, not
  // undefined, which the comparisons with '' below rely on.
  const { control, setFocus, setValue } = useForm({
    defaultValues: { place: route.params?.searchTerm ?? '' },
  });
  // Renders the screen again after each change of the text, which the clear icon, the search
  // button and the map link depend on.
  const text = useWatch({ control, name: 'place' });
  // True while the focus is in the row with the field and the search button, even if nothing is
  // being typed.
  const [isTyping, setIsTyping] = useState(false);
  /**
   * In a browser, a press on the search button blurs the field before it focuses the button. The time-out
   * keeps the button mounted in between, so that the press counts.
   */
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Cancels a pending `leave`. When the focus moves from the field to the button, the blur starts
  // the timer and the focus event stops it here, so `isTyping` stays true throughout.
  const stay = () => {
    clearTimeout(leaving.current);
    setIsTyping(true);
  };
  // The time-out has no delay: it runs after the current event, which leaves a following focus
  // event the chance to cancel it.
  const leave = () => {
    leaving.current = setTimeout(() => setIsTyping(false));
  };
  const { suggestions, isSearching, follow, search } = usePlaceSearch(Keyboard.dismiss);

  useEffect(() => {
    const timer = setTimeout(() => setFocus('place'), FOCUS_DELAY_MS);
    // Android's back button hides the keyboard but leaves the field focused: blur it as well.
    const subscription = Keyboard.addListener('keyboardDidHide', Keyboard.dismiss);
    // Without this, leaving the screen within 500 ms would still try to focus its field, and the
    // listener would go on acting on the keyboard for other screens.
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [setFocus]);

  // Replaces the search with the map, so going back from the map doesn't return here. Earlier map
  // routes are cleared before the new one is added, because clearing by name afterwards could hit
  // the new one too.
  const openMap = (params: AddressesRoutes['LocationPicker']) => {
    Keyboard.dismiss();
    clearRoutesFromHistory(['LocationPicker']);
    navigation.replace('LocationPicker', params);
  };

  // Offers a manual search only if there is text, nothing was found for it and no search is
  // running. A prefilled 'Pune' is an example: it never passed through `follow`, so with an empty
  // list the button appears as soon as the field gets the focus.
  const hasSearchButton = suggestions.length === 0 && text !== '' && !isSearching && isTyping;
  return (
    <View style={[styles.page, { paddingTop: top + 15, paddingBottom: bottom + 10 }]}>
      <CloseCross size={22} onPress={navigation.goBack} />
      <View onFocus={stay} onBlur={leave} style={styles.row}>
        <FormInput
          hideErrors
          control={control}
          name="place"
          placeholder={PLACE_PLACEHOLDER}
          autoCorrect={false}
          showClear={text !== ''}
          onPressIcon={() => {
            // Setting the value in code doesn't raise the input's change event. `follow` has to be
            // told separately, or suggestions for the old text could stay below the empty field.
            setValue('place', '');
            follow('');
          }}
          onTextInputChange={follow}
          containerStyle={styles.field}
        />
        {hasSearchButton && (
          <PressableView
            aria-label="Search"
            onPress={() => void search(text)}
            style={styles.searchButton}
          >
            <Icons name="search" width={24} height={24} fill="#fff" />
          </PressableView>
        )}
      </View>
      {isSearching ? (
        <View aria-busy aria-label="Searching" style={styles.list}>
          {PLACEHOLDERS.map((key) => (
            <View key={key}>
              <LoadingPlaceholder height={36} style={styles.placeholder} />
              <HorizontalLine />
            </View>
          ))}
        </View>
      ) : (
        <FlatList
          data={suggestions}
          keyExtractor={({ place_id }) => place_id}
          renderScrollComponent={renderKeyboardAwareScroll}
          ItemSeparatorComponent={HorizontalLine}
          renderItem={({ item: { place_id: placeId, structured_formatting: place } }) => (
            <PressableView
              onPress={() => openMap({ placeId, address: getPlaceText(place) })}
              style={styles.place}
            >
              <Text style={styles.name}>{place.main_text}</Text>
              <Text style={styles.address}>{place.secondary_text}</Text>
            </PressableView>
          )}
          ListFooterComponent={
            text ? (
              <Pressable
                role="button"
                onPress={() => openMap({ permissionGranted: true })}
                style={styles.mapLink}
              >
                <Icons name="crosshair" width={20} height={20} fill={colors.PRIMARY} />
                <Text style={styles.mapLinkText}>Use a map to find your location</Text>
              </Pressable>
            ) : null
          }
          style={styles.list}
        />
      )}
      <View accessible aria-label="Powered by Google" style={styles.attribution}>
        <Text style={styles.attributionText}>Powered by </Text>
        <Icons name="google-logo" width={14} height={14} />
        <Text style={styles.google}>Google</Text>
      </View>
    </View>
  );
}

/**
 * Placeholders and suggestions share `list`, whose flex fills the free height, so the attribution
 * stays at the bottom when one replaces the other. The page's vertical padding depends on the safe
 * area and is therefore added inline.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: 15, paddingHorizontal: 10, backgroundColor: '#fff' },
  row: { flexDirection: 'row', gap: 1 },
  field: { flex: 1 },
  searchButton: {
    width: 45,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: colors.MAIN_ACTION,
  },
  list: { flex: 1 },
  placeholder: { marginVertical: 8 },
  place: { gap: 3, paddingVertical: 10 },
  name: { fontSize: 14, fontFamily: fonts.semiBold, color: colors.PRIMARY },
  address: { fontSize: 12, color: colors.BLOCK_TEXT },
  mapLink: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 15 },
  mapLinkText: {
    fontSize: 14,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textDecorationLine: 'underline',
  },
  attribution: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end' },
  attributionText: { fontSize: 12, color: colors.GREY },
  google: { marginLeft: 3, fontSize: 12, fontFamily: fonts.medium, color: colors.GREY },
});
