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

test.each<[string, (screen: Navigation) => void, string[], string[]]>([
  ['goBack', (screen) => screen.goBack(), ['Home', 'Orders', 'Product'], ['Home', 'Orders']],
  [
    'replace',
    (screen) => screen.replace('Catalog'),
    ['Home', 'Orders', 'Catalog', 'Product'],
    ['Home', 'Orders', 'Catalog'],
  ],
  ['popTo', (screen) => screen.popTo('Home'), ['Home', 'Orders', 'Product'], ['Home']],
])('%s keeps screens above the calling one', (_name, leave, whenCovered, whenInFront) => {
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
  const inFront = openOrder();
  act(() => inFront && leave(inFront));
  expect(history()).toEqual(whenInFront);

  const covered = openOrder();
  act(() => covered?.push('Product'));
  act(() => covered && leave(covered));
  expect(history()).toEqual(whenCovered);
});
