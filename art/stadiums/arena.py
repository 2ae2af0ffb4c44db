"""The stands with their seats and tunnel, and what hangs above them. Light is painted into the vertices."""
import numpy as np

from drawing import mix
from layout import Layout
from palette import GOLD, ICE, NAVY, NIGHT, SKY, STEEL, WHITE
from plan import *
from surfaces import ModelFile, shaded

TUNNEL, TUNNEL_ROWS, TUNNEL_HEIGHT, TUNNEL_END = 3.4, 8, 2.9, 52
AISLE = 0.06
ROOF = 23
SECTIONS = stations(1, 3, along_side(TUNNEL, 3))


class Tier(NamedTuple):
    rows: int
    offset: float
    floor: float
    depth: float
    rise: float
    first_light: float
    last_light: float

    def row(self, number):
        """Its front edge's distance from the boards, its floor's height and its light."""
        light = self.last_light + (self.first_light - self.last_light) * (1 - number / self.rows) ** 1.6
        return self.offset + number * self.depth, self.floor + number * self.rise, light


LOWER = Tier(15, 1.3, 0.45, 0.95, 0.36, 0.88, 0.5)
UPPER = Tier(10, 16.2, 9.3, 1.05, 0.66, 0.6, 0.26)


def first_row(tier, left, right):
    """Benches and the tunnel take the place of the front rows."""
    x, z = (left.point + right.point) / 2
    if tier is UPPER or abs(x) < HALF_WIDTH or abs(z) > 9:
        return 0
    return TUNNEL_ROWS if is_gate(left, right) else 2


def stands(model, layout):
    for section, (left, right) in enumerate(pairs(SECTIONS)):
        for level, tier in enumerate((LOWER, UPPER)):
            surface = model[f'Stands{level}{quarter(left, right)}', 'Stands']
            first = first_row(tier, left, right)
            for number in range(first, tier.rows):
                offset, floor, light = tier.row(number)
                back = offset + tier.depth
                surface.join([[surface.corner(station.at(out, height), (u, v), light) for u, station in enumerate((left, right))]
                              for out, height, v in ((back, floor + tier.rise, 0), (back - 0.05, floor, 0.5),
                                                     (offset, floor, 1))])
                start, end = (np.array(station.at(offset + tier.depth * 0.55, floor)) for station in (left, right))
                ends = start + (end - start) * AISLE, end - (end - start) * AISLE
                layout.seat_row(section * 2 + level, *ends, light)
                if tier is LOWER and number == 0 and np.allclose(left.outwards, right.outwards):
                    layout.front_block(*ends, tier.depth, tier.rise, 3)
            if tier is LOWER:
                parapet(model, left, right, first)


def parapet(model, left, right, first):
    """The wall before a section's first row with its strip of light, and cheeks where the section is set back."""
    if is_gate(left, right):
        return tunnel(model, left, right)
    offset, floor, _ = LOWER.row(first)
    walls, top = model['Walls', 'Walls'], floor + 0.42
    sweep(walls, (left, right), [(offset, floor, 0.3), (offset - 0.02, top, 0.5), (offset - 0.14, top, 0.9),
                                 (offset - 0.14, -0.05, 0.5), (0.15, -0.05, 0.4)])
    sweep(model['Neon', 'Neon'], (left, right), [(offset - 0.15, top - 0.2, 0.7), (offset - 0.16, top - 0.32, 0.6)])
    if first:
        for station in (left, right):
            if abs(station.point[1]) > TUNNEL:
                walls.wall(station.ground(LOWER.offset - 0.14), station.ground(offset), 0, top, 0.7, 0.4)


def tunnel(model, left, right):
    walls, lit = model['Walls', 'Walls'], model['Tunnel', 'Plain']
    (mouth, floor, _), (front, low, _) = LOWER.row(TUNNEL_ROWS), LOWER.row(2)
    end, top = TUNNEL_END - HALF_WIDTH, floor + 0.6
    for station, order in ((left, 1), (right, -1)):
        walls.quad(station.at(front - 0.14, low + 0.5), station.at(mouth, top), station.at(mouth, 0), station.at(front - 0.14, 0),
                   0.9, 0.45)
        for offset in np.arange(mouth, end, 3):
            rib = (station.ground(offset), station.ground(offset + 3))
            lit.join([[lit.corner((x, y, z), colour=shaded(mix(SKY, NAVY, tone), light))
                       for (x, z), tone in zip(rib, (0, 1))][::order]
                      for y, light in ((TUNNEL_HEIGHT, 1), (0, 0.6))])
    sweep(lit, (left, right), [(mouth, TUNNEL_HEIGHT, NAVY), (end, TUNNEL_HEIGHT, SKY), (end, 0, WHITE),
                               (mouth, 0, mix(NAVY, SKY, 0.4)), (0, 0, NAVY)])
    model['TunnelSign', 'Advert'].wall(left.ground(mouth), right.ground(mouth), TUNNEL_HEIGHT, top, uv=(0, 0.002, 0.5, 0.123))


def ribbon(surface, way, offset, bottom, top):
    """A band all the way round, on which the ribbon's picture repeats a whole number of times."""
    lengths = np.cumsum([0] + [np.linalg.norm(b.ground(offset) - a.ground(offset)) for a, b in pairs(way)])
    us = lengths / lengths[-1] * round(lengths[-1] / (top - bottom) / 32)
    surface.join([[surface.corner(station.at(offset, y), (u, v)) for station, u in zip(way, us)]
                  for v, y in enumerate((top, bottom))])


def shell(model):
    (back, floor, _), (last, top, _) = LOWER.row(LOWER.rows), UPPER.row(UPPER.rows)
    for left, right in pairs(SECTIONS):
        windows = round(np.linalg.norm(right.ground(back) - left.ground(back)) / 3.4)
        model['Suites', 'Suites'].wall(left.ground(back), right.ground(back), floor, floor + 2.3, uv=(0, 0, windows / 4, 1))
    ribbon(model['Ribbon', 'Ribbon'], SECTIONS, back - 0.1, floor + 2.3, floor + 3.6)
    sweep(model['Neon', 'Neon'], SECTIONS, [(back - 0.1, floor + 3.75, 1), (back - 0.1, floor + 3.6, 1)])
    sweep(model['Neon', 'Neon'], SECTIONS, [(last - 0.1, top + 1.9, 0.7), (last - 0.1, top + 1.65, 0.7)])
    sweep(model['Roof', 'Walls'], SECTIONS, [(-CORNER, ROOF + 4, 0.3), (last - 12, ROOF, 0.5), (last, top + 4.5, 0.4),
                                             (last, top + 1.8, 1), (last, top, 0.25)])
    model['Roof', 'Walls'].quad(*((x * STRAIGHT_X, ROOF + 4, z * STRAIGHT_Z) for x, z in ((-1, -1), (1, -1), (1, 1), (-1, 1))),
                                0.3)
    sweep(model['Roof', 'Walls'], SECTIONS, [(UPPER.offset, UPPER.floor, 0.3), (back - 0.1, floor + 3.75, 0.3)])


def rigging(model, layout):
    """A ring of trusses with floodlights, and the banners that hang beyond it."""
    steel, glows = model['Truss', 'Walls'], model['Floodlights', 'Glow']
    offset, height = 3, 16
    way = stations(3, 5, np.linspace(STRAIGHT_Z, -STRAIGHT_Z, 12)[1:-1])
    for y in (height + 0.3, height + 1.3):
        sweep(steel, way, [(offset, y + 0.16, 0.8), (offset, y, 0.6)])
    for left, right in pairs(way):
        middle = Station((left.point + right.point) / 2, (left.outwards + right.outwards) / 2)
        for foot in (left, right):
            steel.quad(middle.at(offset, height + 1.4), middle.at(offset, height + 1.25), foot.at(offset, height + 0.3),
                       foot.at(offset, height + 0.45), 0.6)
        glows.glow(left.at(offset - 0.3, height), 1.7, mix(ICE, GOLD, 0.12))
    layout.floodlights = [station.at(offset - 0.3, height) for station in way[:-1:2]]
    layout.beams = [station.at(offset - 0.3, height - 0.3) for station in way[1:-1:4]]
    layout.crowd_beams = [station.at(offset + 0.3, height) for station in way[3:-1:6]]
    layout.perimeter = [station.at(*UPPER.row(UPPER.rows)[:2]) + np.array((0, 2.6, 0)) for station in SECTIONS[:-1]]
    for number, (left, right) in enumerate(pairs(stations(2, 4, np.linspace(STRAIGHT_Z, -STRAIGHT_Z, 8)[1:-1]))):
        middle, along = (left.ground(12) + right.ground(12)) / 2, right.point - left.point
        along *= 1.15 / np.linalg.norm(along)
        model['Banners', 'Banners'].wall(middle - along, middle + along, 14.6, 19.2, 0.55, 0.9,
                                         (number % 4 / 4, 0, number % 4 / 4 + 0.25, 1))


def score_cube(model, layout):
    """It hangs above the highest game camera. The game adds the digits of score and clock."""
    half, bottom, top = 3.6, 14.6, 18.65
    corners = [np.array(corner) * half for corner in ((-1, -1), (1, -1), (1, 1), (-1, 1), (-1, -1))]
    for left, right in pairs(corners):
        model['CubeScreens', 'Screens'].wall(left, right, bottom, top)
        (x, z), along = (left + right) / 2, right - left
        layout.scoreboard((x, (bottom + top) / 2, z), np.degrees(np.arctan2(-along[1], along[0])), 2 * half)
    for radius, y in ((5.4, top), (3.9, bottom - 0.85)):
        ring = [Station(np.zeros(2), np.array((np.sin(a), np.cos(a)))) for a in np.linspace(2 * np.pi, 0, 21)]
        ribbon(model['CubeRibbon', 'Ribbon'], ring, radius, y, y + 0.85)
        model['Cube', 'Plain'].turned((0, y, 0), [(radius, 0, NAVY), (radius * 0.7, -0.05, NIGHT), (0, -0.05, NAVY)], sides=20)
    model['Cube', 'Plain'].box((-half, bottom - 0.02, -half), (half, bottom, half), NAVY)
    for x, z in corners[:4]:
        model['Cube', 'Plain'].box((x * 0.7 - 0.05, top, z * 0.7 - 0.05), (x * 0.7 + 0.05, ROOF + 4, z * 0.7 + 0.05),
                                   mix(NAVY, STEEL, 0.2))


def build():
    model, layout = ModelFile(), Layout()
    stands(model, layout)
    shell(model)
    rigging(model, layout)
    score_cube(model, layout)
    model.save('Stadiums/arena/scenery')
    layout.save('Stadiums/arena')


build()
