export { AreaList as default } from '../components/AreaList';
