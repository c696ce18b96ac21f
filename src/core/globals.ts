/** Whether the app has just come back from the background, and how deep the page stack last was. */
export const $global = { appFromBackground: false, lastPageLength: 0 }
