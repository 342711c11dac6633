import { ActivityIndicator, ScrollView, Text } from 'react-native';
import { useGetCarMakersQuery } from '@/api/catalogApi';

export function App() {
  const { data, isError } = useGetCarMakersQuery();
  if (isError) return <Text>Something went wrong. Please try again later.</Text>;
  if (!data) return <ActivityIndicator accessibilityLabel="Loading" />;
  return (
    <ScrollView>
      {data.map((maker) => (
        <Text key={maker.id}>{maker.name}</Text>
      ))}
    </ScrollView>
  );
}
