/**
 * Common messages, mostly about failures. Most texts of the app stand in its components instead, and the
 * errors of form fields in `src/ui/fieldErrors.ts`.
 */
export const Messages = {
  offline: 'Cannot load data. Please check your network connection and try again',
  requestError: 'Something went wrong. Please try again later.',
  responseLost: 'Your request may have gone through. Please check before you try again.',
  providerWithoutEmail: 'Provider without email',
  timeOut:
    'We are sorry, but our servers are currently being overloaded. \n    We are resolving this problem. Please try again later',
  resetPassword: 'A one-time sign in link was sent to your email. Please click it to sign in',
  changePassword:
    'A one-time link was sent to your email. Please click it to confirm password change',
  invalidPassword: 'Invalid password',
  invalidEmail: 'The email address is not a valid email address',
  emailExistsSignUp: 'User with this email already exists. Please use another email or log in',
  userDisabled: 'This account was deactivated',
  otpQuota: "You've exceeded the maximum number of attempts to enter a correct verification code",
  tooManyRequests: 'We have detected too many requests from your device. Take a break please!',
  sessionExpiredError: {
    title: 'Session expired',
    body: 'Please, log in to your account again',
  },
  order: {
    orderNotExist: 'Order was not found',
    blockedRMA:
      'Self-return option is suspended for your account. Please contact support team to request return manually',
  },
  differentCredential:
    'This account contains an email that is already registered with tarvel. Please log in first and connect this account in My Profile',
  credentialsAlreadyLinked: "Sorry, but it's already connected to another tarvel account",
  phoneUnlinkConfirm:
    "Currently your saved phone number is linked to your account and it can't be linked to any other account. To unlink it please click the Confirm button",
  signIn: 'You have been successfully logged in',
  logOut: 'You have been successfully logged out',
  biometricsError: 'Authentication failed. Please try again',
  invalidPhoneNumber: 'Please enter a valid phone number',
  phoneNumberAlreadyExists: 'The phone number is already in use by an existing user.',
  recoveryEmailExists: 'User with this email does not exist.',
  providerEmailExists:
    'There is already a user with this email, log in and link the provider in your personal account',
  categoryDetected: 'Category successfully detected',
  uploadPhotoLimit: 'Please only upload valid photos no bigger than 10MB',
  imageNotRecognized:
    'We couldn’t recognize the image. Please try using search or upload another image',
  cameraPermissionDenied: 'Camera permission is required to take a photo',
  galleryPermissionDenied: 'Gallery permission is required to upload a photo',
  cartChanged: {
    title:
      "Part quantity or part availability was updated for parts you've selected. Please review your cart",
    generalText:
      'We are continuously working on providing you the most up-to-date information about spare parts. The price or availability of some parts from your cart has changed recently. Please check the updated data',
    // Reserved: nothing shows these texts yet, or any more.
    removedOffers:
      "We are continuously working on providing you the most up-to-date information about spare parts. The offer you've added to cart is no more available.\nPlease, go to our catalogue and add to cart your spare parts using recent proposal.",
    changedOffers:
      'We are continuously working on providing you the most up-to-date information about spare parts. The price of some items from your cart has changed recently. Please check the updated price',
  },
  validation: {
    phone: {
      connected:
        'This number is already connected to another tarvel account. You should log in to that account and unlink it first',
      // Reserved: nothing shows these texts yet, or any more.
      required: 'This field is required! Please enter at least 10 characters.',
    },
    pin: {
      indianPost:
        'This pincode is only serviceable by India Post. Delivery can take 7-8 days more than the usual time & parcel might not be completely trackable. If you want to have faster and smoother delivery experience, please try an alternate pincode.',
      // Reserved: nothing shows these texts yet, or any more.
      unknown: 'Unknown PIN',
      tooShort: 'Please enter at least 6 characters.',
      belongState: 'PIN does not match the state',
    },
    otp: {
      invalid: 'Invalid OTP',
      waiting: 'Did not receive OTP?',
      expired: 'Your OTP code has expired. Please resend OTP',
    },
    // Reserved: nothing shows these texts yet, or any more.
    required: 'This field is required!',
    email: {
      required: 'This field is required! Enter email or login via facebook',
      invalid: 'Enter valid email address',
    },
    password: {
      required: 'This field is required!',
      tooShort: 'Please enter at least 6 characters.',
      doesNotMatch: 'Password does not match the confirm password.',
    },
    firstName: {
      invalid: 'Enter valid first name.',
      minLength: 'Please enter at least 3 characters.',
    },
    lastName: {
      invalid: 'Enter valid last name.',
      minLength: 'Please enter at least 3 characters.',
    },
    address: {
      minLength: 'Address Details Insufficient.',
      allowedCharacters: 'Please, use English characters',
    },
    gst: {
      invalid: 'Not a valid GST number.',
      minLength: 'Please enter at least 15 characters.',
      unique: 'GST number is not unique',
      belongState: 'GST number does not match the state of the billing address',
    },
    companyName: {
      invalid: 'Enter valid company name.',
      minLength: 'Please enter at least 3 characters.',
    },
  },
  // Reserved: nothing shows these texts yet, or any more.
  emailNotFound: 'No such email found, please create a new account',
  registeredSuccessfully: 'You have successfully registered',
  emailExistsLogIn:
    'User with this email already exists. Please use a correct password or sign up with another email',
  warning: 'Warning',
  cartEmpty: {
    title: 'Cart is empty',
    body: 'Your cart expired. Please, add your goods to the cart again.',
  },
  categoryNotDetected: 'We couldn’t detect the category. Try again with another photo',
} as const;
