/*
 * Builds a small app around the shared components, with the store, safe area and navigation that
 * they may need. The address decides what is shown: the page named in its `page` parameter, or a
 * list of links to the pages. The toast modal sits outside the scroll view, so it isn't part of
 * the content that scrolls.
 */
import { NavigationContainer } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { createStore } from '@/store/store';
import { AlertMessageModal } from '@/ui/AlertMessageModal';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Pressable } from '@/ui/Pressable';
import { ScrollView } from '@/ui/ScrollView';
import { Text } from '@/ui/Text';
import { ButtonsPage } from './ButtonsPage';
import { CarsPage } from './CarsPage';
import { FormsPage } from './FormsPage';
import { IconsPage } from './IconsPage';
import { MessagesPage } from './MessagesPage';
import { OutsidePage } from './OutsidePage';
import { PicturesPage } from './PicturesPage';
import { SheetsPage } from './SheetsPage';
import { StripsPage } from './StripsPage';
import { TextsPage } from './TextsPage';

/** A page for each group of components. Its name is part of its URL, such as /?page=buttons. */
const PAGES: Record<string, ReactNode> = {
  buttons: <ButtonsPage />,
  cars: <CarsPage />,
  forms: <FormsPage />,
  icons: <IconsPage />,
  messages: <MessagesPage />,
  outside: <OutsidePage />,
  pictures: <PicturesPage />,
  sheets: <SheetsPage />,
  strips: <StripsPage />,
  texts: <TextsPage />,
};

/**
 * Created once for the module, so a new render of Gallery keeps the store and its contents.
 */
const store = createStore();

/**
 * Links load the whole document anew, so a page starts without the component state of the one
 * before.
 */
function Contents() {
  return Object.keys(PAGES).map((name) => (
    <Pressable key={name} role="link" onPress={() => location.assign(`/?page=${name}`)}>
      <Text style={styles.link}>{name}</Text>
    </Pressable>
  ));
}

/** Shows the shared components in their states, to look at them and to test them in a browser. */
export function Gallery() {
  // No parameter gives null and an unknown name finds no page; both end at the list of links.
  const name = new URLSearchParams(location.search).get('page');
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <NavigationContainer>
          <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
            {(name && PAGES[name]) || <Contents />}
          </ScrollView>
          <AlertMessageModal />
        </NavigationContainer>
      </SafeAreaProvider>
    </Provider>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#fff' },
  content: { padding: 20, gap: 24 },
  link: { fontSize: 17, fontFamily: fonts.bold, color: colors.PRIMARY },
});
