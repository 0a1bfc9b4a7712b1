/*
 * Combines the label, border and error of `FieldFrame` with an input for phone numbers that is
 * loaded on first use.
 */
import { lazy, Suspense } from 'react';
import type { CountryCodeInputProps } from './CountryCodeInput';
import { FieldFrame, type FieldProps } from './FieldFrame';

/** Loaded lazily, because the numbering plans of all countries make this component large. */
const CountryCodeInput = lazy(async () => ({
  default: (await import('./CountryCodeInput')).CountryCodeInput,
}));

type PhoneFieldProps = FieldProps & Omit<CountryCodeInputProps, 'inputProps'>;

/**
 * `Suspense` has no fallback: until the input has loaded, the frame and label are already visible
 * but the frame is empty.
 */
export const PhoneField = ({ defaultCode, onChangeNumber, ...props }: PhoneFieldProps) => (
  <FieldFrame keyboardType="phone-pad" autoComplete="tel" {...props}>
    {(input) => (
      <Suspense>
        <CountryCodeInput
          inputProps={input}
          defaultCode={defaultCode}
          onChangeNumber={onChangeNumber}
        />
      </Suspense>
    )}
  </FieldFrame>
);
