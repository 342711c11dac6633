/*
 * Edits the company's name in a form of one field and sends it as a change to the profile.
 */
import { useForm } from 'react-hook-form';
import { Keyboard, View } from 'react-native';
import { useUpdateProfileMutation } from '@/features/account/userApi';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { CompanyNameField } from '../CompanyNameField';

/** Changes the name of the customer's company. */
export function BusinessCompanyForm({ companyName }: { companyName: string }) {
  const [updateProfile, { isLoading }] = useUpdateProfileMutation();
  // `values`, unlike default values, follows the prop: when companyName changes, the field is
  // reset to it.
  const { control, getValues, setValue, handleSubmit } = useForm({
    mode: 'all',
    values: { company_name: companyName },
  });

  const save = async () => {
    // Trimmed before handleSubmit, so that the rules and the request see the same name.
    setValue('company_name', getValues('company_name').trim());
    Keyboard.dismiss();
    await handleSubmit((changed) => updateProfile(changed))();
  };
  return (
    <View>
      <CompanyNameField control={control} name="company_name" />
      <ButtonSolid fullWidth title="SAVE" loading={isLoading} onPress={() => void save()} />
    </View>
  );
}
