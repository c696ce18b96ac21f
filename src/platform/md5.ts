export { md5 } from 'js-md5'
