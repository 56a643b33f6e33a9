import { screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { mockDrCards, mockExternalServiceCards, mockIotCards } from '@/examples/cardStates';
import { mockCards } from '@/examples/screens/homeCards';
import { createAppStore } from '@/store/createAppStore';
import { mount } from '@/view/testing/mount';

import { cardRenderers } from './cardRenderers';

const { store } = createAppStore();

// Four minutes after the last events in the examples.
beforeEach(() => jest.useFakeTimers({ now: new Date('2020-02-06T16:45+09:00') }));
afterEach(() => jest.useRealTimers());

test.each([...mockIotCards, ...mockExternalServiceCards, ...mockCards])(
  'renders the card of $type $id $name',
  ({ content, timestamp, ...item }) => {
    const Card = cardRenderers[String(item.type)]!.Card as ComponentType<{ item: object }>;
    mount(<Card item={{ ...item, content, timestamp }} />, { store });
    for (const text of [content ?? [], timestamp ?? []].flat()) {
      // Texts are compared without their line breaks.
      expect(screen.getAllByText(String(text).replace(/\s+/g, ' '))).not.toHaveLength(0);
    }
    expect(screen.toJSON()).toBeTruthy();
  },
);

test('has no renderer for challenges, which have a tab of their own', () => {
  expect(mockDrCards.filter(({ type }) => cardRenderers[String(type)])).toEqual([]);
});
