/*
 * Shows the form fields and lists in their states, and lets them be tried out. One form holds the
 * values of the fields: each takes its `control` and a name from the default values. CHECK runs
 * the fields' rules and so brings up their errors; nothing is sent. The two SelectInput examples
 * stand outside the form and get fixed values. The journeys in forms.spec.ts rely on this page's
 * placeholders, list sizes and preselected row.
 */
import { useForm } from 'react-hook-form';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { companyNameValidator } from '@/ui/companyNameValidator';
import { FormInput } from '@/ui/FormInput';
import { Select } from '@/ui/Select';
import { SelectInput } from '@/ui/SelectInput';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { SwitchInput } from '@/ui/SwitchInput';
import { Text } from '@/ui/Text';
import { ValidationPatterns } from '@/ui/ValidationPatterns';
import { Example } from './Example';

const { ADDRESS, EMAIL, MAX_LENGTH, PHONE } = ValidationPatterns;
/**
 * Used where a handler is required but nothing should follow, even for a valid form: CHECK matters
 * for its errors.
 */
const ignore = () => undefined;

/**
 * Has featured and ordinary brands, so that the list can show both kinds. The same array fills a
 * Select of the form and a SelectInput.
 */
const BRANDS = [
  { id: 1, name: 'Bosch', is_featured: true },
  { id: 2, name: 'Valeo', is_featured: true },
  { id: 3, name: 'Mahle' },
  { id: 4, name: 'Purolator' },
];
/**
 * The entries with negative ids are the titles of the two parts. Hyundai and Maruti Suzuki stand
 * in both parts with the same id, so ids aren't unique in this list. Most ids of the alphabetical
 * part come from the position: Hyundai has index 6 and gets 7, as above. Adding a name before it
 * would shift its id to 8 and break the match, and an eleventh name would collide with the id 11
 * below.
 */
const MAKERS = [
  { id: -1, name: 'Popular carmakers' },
  { id: 7, name: 'Hyundai' },
  { id: 12, name: 'Maruti Suzuki' },
  { id: -2, name: 'Carmakers in alphabetical order' },
  ...[
    'Audi',
    'BMW',
    'Chevrolet',
    'Fiat',
    'Ford',
    'Honda',
    'Hyundai',
    'Jeep',
    'Kia',
    'Mahindra',
  ].map((name, index) => ({ id: index + 1, name })),
  { id: 11, name: 'Maserati, with a name that is much too long for one line of the list' },
  { id: 12, name: 'Maruti Suzuki' },
];
const MODEL_LINES = Array.from({ length: 500 }, (_, index) => ({
  id: index + 1,
  name: `Model line ${index + 1}`,
}));

export function FormsPage() {
  // Some fields start filled to show a state that needs a text: the search for its clear button,
  // the login for a text that may be too long for the line. The chosen `modelLine` lies far down
  // its list, so opening the list must scroll to it. `brand` is required but starts as null, so
  // CHECK refuses it until one is chosen.
  const { control, handleSubmit } = useForm({
    defaultValues: {
      email: '',
      company: '',
      phone: '',
      pin: '',
      password: '',
      address: '',
      search: 'brake pads',
      login: 'asha.lakshmi.raghunathan@tarvel.example',
      title: 'Home',
      min: '',
      max: '',
      brand: null,
      maker: null,
      modelLine: MODEL_LINES[419],
      year: null,
      reason: null,
      note: '',
    },
  });
  return (
    <>
      <Example title="FormInput">
        <FormInput
          control={control}
          name="email"
          placeholder="Email"
          rules={{ required: true, pattern: EMAIL }}
        />
        <FormInput
          control={control}
          name="company"
          placeholder="Company name"
          needRemoveSpaces
          rules={{ required: true, validate: { wrongCompanyName: companyNameValidator } }}
        />
        <FormInput
          control={control}
          name="phone"
          placeholder="Mobile number"
          rules={{ required: true, pattern: PHONE, minLength: 10, maxLength: 10 }}
        />
        <FormInput control={control} name="pin" placeholder="PIN" label="Deliver to" loading />
        <FormInput control={control} name="password" placeholder="Password" secureTextEntry />
        <FormInput
          control={control}
          name="address"
          placeholder="Address"
          rules={{ required: true, pattern: ADDRESS, maxLength: MAX_LENGTH.ADDRESS }}
        />
        <FormInput
          control={control}
          name="search"
          hideErrors
          showClear
          icon="search"
          onPressIcon={ignore}
        />
        <FormInput control={control} name="login" hideErrors hasCopy editable={false} />
        <FormInput control={control} name="title" hideErrors editable={false} />
        <FormInput control={control} name="min" hideErrors slim placeholder="Slim" />
        <FormInput
          control={control}
          name="note"
          hideErrors
          multiline
          numberOfLines={3}
          placeholder="Comment"
        />
      </Example>
      <Example title="Select">
        <Select
          control={control}
          name="brand"
          placeholder="Brand"
          data={BRANDS}
          rules={{ required: true }}
          onValueChange={ignore}
        />
        <Select
          control={control}
          name="maker"
          placeholder="Car maker"
          data={MAKERS}
          onValueChange={ignore}
        />
        <Select
          control={control}
          name="modelLine"
          placeholder="Model line"
          data={MODEL_LINES}
          onValueChange={ignore}
        />
        <Select
          control={control}
          name="year"
          placeholder="Year"
          data={[]}
          disabled
          onValueChange={ignore}
        />
        <Select
          control={control}
          name="reason"
          placeholder="Reason"
          data={['Ordered by mistake', 'Found a better price']}
          loading
          divider
          onValueChange={ignore}
        />
      </Example>
      <Example title="SelectInput with a button, and with a full-screen list">
        <SelectInput
          data={BRANDS}
          value={BRANDS[0]}
          onClearClick={ignore}
          buttonComponent={(open) => <ButtonSolid title="SORT" icon="sort" onPress={open} />}
        />
        <SelectInput
          data={MODEL_LINES}
          value={MODEL_LINES[419]}
          startText="Choose"
          endText="Model Line"
          renderItem={({ name }) => (
            <ShadowContainer style={{ margin: 5 }}>
              <Text>{name}</Text>
            </ShadowContainer>
          )}
          buttonComponent={(open) => <ButtonSolid title="MODEL LINES" onPress={open} />}
        />
      </Example>
      <Example title="SwitchInput">
        <SwitchInput
          control={control}
          name="title"
          label="Default address"
          onValueChange={ignore}
        />
        <SwitchInput
          control={control}
          name="title"
          label="Disabled"
          disabled
          onValueChange={ignore}
        />
      </Example>
      <ButtonSolid title="CHECK" onPress={handleSubmit(ignore)} />
    </>
  );
}
