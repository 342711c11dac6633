import {
  NavigationContainer,
  useNavigation,
  useRoute,
  type ParamListBase,
} from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { scopeNavigation } from './scopeNavigation';

type Navigation = NativeStackNavigationProp<ParamListBase>;

const Stack = createNativeStackNavigator<ParamListBase>();
const opened = new Map<string, Navigation>();

function Screen() {
  const { key, name } = useRoute();
  opened.set(name, scopeNavigation(useNavigation<Navigation>(), key));
  return null;
}

const history = () =>
  opened
    .get('Home')
    ?.getState()
    .routes.map(({ name }) => name);

test.each<[string, (own: Navigation) => void, string[], string[]]>([
  ['goBack', (own) => own.goBack(), ['Home', 'Orders', 'Product'], ['Home', 'Orders']],
  [
    'replace',
    (own) => own.replace('Catalog'),
    ['Home', 'Orders', 'Catalog', 'Product'],
    ['Home', 'Orders', 'Catalog'],
  ],
  ['popTo', (own) => own.popTo('Home'), ['Home', 'Orders', 'Product'], ['Home']],
])('%s keeps a screen that was opened above its own', (_name, leave, whenLeft, whenShown) => {
  const openOrder = () => {
    render(
      <NavigationContainer>
        <Stack.Navigator>
          {['Home', 'Orders', 'OrderInfo', 'Catalog', 'Product'].map((name) => (
            <Stack.Screen key={name} name={name} component={Screen} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>,
    );
    act(() => opened.get('Home')?.push('Orders'));
    act(() => opened.get('Orders')?.push('OrderInfo'));
    return opened.get('OrderInfo');
  };
  const shown = openOrder();
  act(() => shown && leave(shown));
  expect(history()).toEqual(whenShown);

  const left = openOrder();
  act(() => left?.push('Product'));
  act(() => left && leave(left));
  expect(history()).toEqual(whenLeft);
});
