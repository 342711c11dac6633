/** The build number in requests, support tickets and the side menu. Independent of `APP_BUILD`. */
export const BUILD_NUMBER = '260824.0722';
