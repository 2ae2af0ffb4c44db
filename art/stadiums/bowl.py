"""Tiers of seats that run round a ring of stations, for the two great indoor stadiums. Light is painted into the vertices."""
from typing import NamedTuple

import numpy as np

from drawing import mix
from fittings import RIBBON_HEIGHTS
from palette import NAVY, NIGHT, STEEL
from plan import Station, pairs, quarter, sweep

AISLE = 0.06


class Tier(NamedTuple):
    rows: int
    offset: float
    floor: float
    depth: float
    rise: float
    first_light: float
    last_light: float
    spacing: float = 0.72

    def row(self, number):
        """Its front edge's distance from the boards, its floor's height and its light."""
        light = self.last_light + (self.first_light - self.last_light) * (1 - number / self.rows) ** 1.6
        return self.offset + number * self.depth, self.floor + number * self.rise, light


def circle(radius, steps):
    """Stations clockwise round centre ice, and back to the first."""
    ways = (np.array((np.sin(a), np.cos(a))) for a in np.linspace(0, 2 * np.pi, steps + 1) + np.pi / steps)
    return [Station(way * radius, way) for way in ways]


def terrace(site, tier, left, right, block, first=0, near=0):
    """One section of a tier with its spectators, of whom so many rows are near the ice."""
    surface = site.model[f'Stands{round(tier.floor)}{quarter(left, right)}', 'Stands']
    for number in range(first, tier.rows):
        offset, floor, light = tier.row(number)
        back = offset + tier.depth
        surface.join([[surface.corner(station.at(out, height), (u, v), light) for u, station in enumerate((left, right))]
                      for out, height, v in ((back, floor + tier.rise, 0), (back - 0.05, floor, 0.5),
                                             (offset, floor, 1))])
        start, end = (np.array(station.at(offset + tier.depth * 0.55, floor)) for station in (left, right))
        ends = start + (end - start) * AISLE, end - (end - start) * AISLE
        site.layout.seat_row(block, *ends, light, tier.spacing)
        if near and number == first:
            site.layout.front_block(*ends, tier.depth, tier.rise, near)


def ribbon(surface, way, offset, bottom, top):
    """A band along stations, on which the ribbon's picture repeats a whole number of times."""
    lengths = np.cumsum([0] + [np.linalg.norm(b.ground(offset) - a.ground(offset)) for a, b in pairs(way)])
    us = lengths / lengths[-1] * round(lengths[-1] / (top - bottom) / RIBBON_HEIGHTS)
    surface.join([[surface.corner(station.at(offset, y), (u, v)) for station, u in zip(way, us)]
                  for v, y in enumerate((top, bottom))])


def suites(model, way, offset, floor):
    """A storey of lit boxes under a ribbon board and a strip of light; together they are 3.75 m high."""
    for left, right in pairs(way):
        windows = round(np.linalg.norm(right.ground(offset) - left.ground(offset)) / 3.4)
        model['Suites', 'Suites'].wall(left.ground(offset), right.ground(offset), floor, floor + 2.3,
                                       uv=(0, 0, windows / 4, 1))
    ribbon(model['Ribbon', 'Ribbon'], way, offset - 0.1, floor + 2.3, floor + 3.6)
    sweep(model['Neon', 'Neon'], way, [(offset - 0.1, floor + 3.75, 1), (offset - 0.1, floor + 3.6, 1)])


def score_cube(site, roof):
    """It hangs above the highest game camera."""
    half, bottom, top, model = 3.6, 14.6, 18.65, site.model
    for heading in range(0, 360, 90):
        with site.at(heading=heading):
            site.live('Screens', (0, (bottom + top) / 2, -half), 2 * half, top - bottom)
            site.layout.scoreboard(site.world((0, (bottom + top) / 2, -half)), heading, 2 * half)
            x, _, z = site.world((half * 0.7, 0, half * 0.7))
            model['Cube', 'Plain'].box((x - 0.05, top, z - 0.05), (x + 0.05, roof, z + 0.05), mix(NAVY, STEEL, 0.2))
    for radius, y in ((5.4, top), (3.9, bottom - 0.85)):
        ribbon(model['CubeRibbon', 'Ribbon'], circle(radius, 20)[::-1], 0, y, y + 0.85)
        model['Cube', 'Plain'].turned((0, y, 0), [(radius, 0, NAVY), (radius * 0.7, -0.05, NIGHT), (0, -0.05, NAVY)],
                                      sides=20)
    model['Cube', 'Plain'].box((-half, bottom - 0.02, -half), (half, bottom, half), NAVY)
