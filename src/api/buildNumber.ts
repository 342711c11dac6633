export const BUILD_NUMBER = '260824.0722';
