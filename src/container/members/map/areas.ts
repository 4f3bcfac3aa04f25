import { jsonRecord } from '~/core/jsonRecord';
import { look } from '../look';
import type { MapArea } from './api';

export interface MapItem {
  id: string;
  name: string;
  value: [longitude?: number, latitude?: number];
  level: number;
}
/** A GeoJSON feature. */
export interface Outline extends Record<string, unknown> {
  properties?: object;
}

export const lastOutlines = 4;
const isPoint = ({ level }: MapArea) => level > lastOutlines;

const toItem = ({ id, name, longitude, latitude, level }: MapArea): MapItem => ({
  id,
  name,
  value: [longitude, latitude],
  level,
});

/** Bears the area's own name: by it the map knows what was tapped. */
function outlineOf({ geometry, name }: MapArea): Outline[] {
  const outline: Outline | undefined = jsonRecord(geometry);
  return outline ? [{ ...outline, properties: { ...outline.properties, name } }] : [];
}

/** A frame around places whose outlines are not known. */
function frameOf(points: MapArea[]): Outline[] {
  const [left, right] = [Math.min, Math.max].map((end) => end(...points.map(({ longitude = 0 }) => longitude)));
  const [bottom, top] = [Math.min, Math.max].map((end) => end(...points.map(({ latitude = 0 }) => latitude)));
  const [west, east, south, north] = [left! - 0.05, right! + 0.05, bottom! - 0.05, top! + 0.05];
  const ring = [
    [west, south],
    [east, south],
    [east, north],
    [west, north],
    [west, south],
  ];
  return [{ type: 'Feature', properties: { name: '' }, geometry: { type: 'Polygon', coordinates: [ring] } }];
}

/** One level of the map as it is drawn. */
export interface DrawnLevel {
  /** The area in which all of this lies. */
  areaId: string;
  outlines: Outline[];
  items: MapItem[];
  /** The deepest level: places inside the outline of their area. */
  isMax: boolean;
  /** Its areas are points: because it is the deepest level, or because the server has no outline of any of them. */
  isOfPoints: boolean;
}

/** `around`: the areas of the level above. */
export function levelOf(areas: MapArea[], around: MapArea[]): DrawnLevel {
  const { parentId } = areas[0]!;
  const isMax = isPoint(areas[0]!);
  const own = isMax ? around.filter(({ id }) => id === parentId).flatMap(outlineOf) : areas.flatMap(outlineOf);
  return {
    areaId: parentId,
    outlines: own.length ? own : frameOf(areas),
    items: areas.map(toItem),
    isMax,
    isOfPoints: isMax || !own.length,
  };
}

/** The option of echarts that draws a level, with letters that many times as large; plain data, whatever its names hold. */
export function mapOption({ areaId, items, isOfPoints }: DrawnLevel, factor = 1): object {
  // their ground is as blue as they are
  const name = { show: true, fontWeight: 'bold', textBorderColor: look.areaBorder, textBorderWidth: 3 };
  const areas = {
    map: areaId,
    roam: true,
    scaleLimit: { min: 0.5, max: 3 },
    label: { ...name, color: look.areaName, fontSize: look.areaNameSize * factor },
    itemStyle: { areaColor: look.area, borderColor: look.areaBorder },
    emphasis: {
      label: { ...name, color: look.areaNameChosen, fontSize: look.areaNameChosenSize * factor },
      itemStyle: { areaColor: look.areaChosen },
    },
  };
  if (!isOfPoints) {
    return {
      series: [
        {
          ...areas,
          type: 'map',
          name: '中国',
          selectedMode: 'single',
          select: areas.emphasis,
          labelLayout: { hideOverlap: true },
          data: items,
        },
      ],
    };
  }
  return {
    tooltip: { formatter: '{b}' },
    geo: areas,
    series: [
      {
        type: 'scatter',
        coordinateSystem: 'geo',
        data: items,
        symbolSize: 8,
        itemStyle: { color: look.place, shadowBlur: 10, shadowColor: look.placeShadow },
        zlevel: 1,
      },
    ],
  };
}
