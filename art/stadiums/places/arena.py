"""Metro Arena: a city's two-tiered bowl that hugs the rink, in blue light."""
import numpy as np

import fittings
from baking import Daylight, Sun
from bowl import Tier, score_cube, suites, terrace
from building import Site
from drawing import mix
from fittings import Joinery, lettering
from noise import blend
from paints import BRASS, IRON, LIT_PICTURE, paint
from palette import NAVY, SKY, WHITE, rgb
from plan import *
from rink import painted
from surfaces import shaded

TUNNEL, TUNNEL_ROWS, TUNNEL_HEIGHT, TUNNEL_END = 3.4, 8, 2.9, 52
ROOF = 23
SECTIONS = stations(1, 3, along_side(TUNNEL, 3))
JOINERY = Joinery(floor=paint('#232B48', 'Asphalt'), wall=paint('#27408F'), cap=paint('#C9D6EE'), seat=paint('#2E6BE6'))
DAYLIGHT = Daylight(above=rgb('#C8D0EC'), below=rgb('#98A4D0'), suns=[Sun(222, 65, rgb('#FFF3E0'), 0.45, 20)])


LOWER = Tier(15, 1.3, 0.45, 0.95, 0.36, 0.88, 0.5)
UPPER = Tier(10, 16.2, 9.3, 1.05, 0.66, 0.6, 0.26)


def first_row(left, right):
    """Benches and the tunnel take the place of the front rows."""
    x, z = (left.point + right.point) / 2
    if abs(x) < HALF_WIDTH or abs(z) > 9:
        return 0
    return TUNNEL_ROWS if is_gate(left, right) else 2


def bend(before, corner, after):
    """A corner between two sections, rounded off on the ice's side from about the middle of one to that of the other."""
    if np.allclose(before.outwards, after.outwards):
        return [corner]

    def between(one, other, share):
        return Station(*(a + (b - a) * share for a, b in zip(one, other)))
    start, end = between(before, corner, 0.5), between(corner, after, 0.5)
    return [between(between(start, corner, share), between(corner, end, share), share) for share in (1 / 8, 3 / 8, 5 / 8, 7 / 8)]


def stands(site):
    bends = [bend(*corners) for corners in zip(SECTIONS[-2:] + SECTIONS[1:], SECTIONS, SECTIONS[1:] + SECTIONS[1:2])]
    for section, (left, right) in enumerate(pairs(SECTIONS)):
        first = first_row(left, right)
        near = 3 if np.allclose(left.outwards, right.outwards) else 2
        terrace(site, LOWER, left, right, section * 2, first, 0 if first else near)
        terrace(site, UPPER, left, right, section * 2 + 1)
        parapet(site.model, left, right, first, bends[section] + bends[section + 1][:1])


def parapet(model, left, right, first, way):
    """The wall before a section's first row with its strip of light, and cheeks where the section is set back."""
    if is_gate(left, right):
        return tunnel(model, left, right)
    offset, floor, _ = LOWER.row(first)
    part = quarter(left, right)
    walls, top = model['Walls' + part, 'Walls'], floor + 0.42
    # Its back leans under the first row, whose corners lie further from the ice.
    sweep(walls, way, [(offset + 0.4, floor - 0.03, 0.3), (offset - 0.02, top, 0.5), (offset - 0.14, top, 0.9),
                       (offset - 0.14, -0.05, 0.5), (0.15, -0.05, 0.4)])
    sweep(model['Neon' + part, 'Neon'], way, [(offset - 0.15, top - 0.2, 0.7), (offset - 0.16, top - 0.32, 0.6)])
    if first:
        for station in (left, right):
            if abs(station.point[1]) > TUNNEL:
                walls.wall(station.ground(LOWER.offset - 0.14), station.ground(offset), 0, top, 0.7, 0.4)


def tunnel(model, left, right):
    walls, lit = model['Walls', 'Walls'], model['Tunnel', 'Plain']
    (mouth, floor, _), (front, low, _) = LOWER.row(TUNNEL_ROWS), LOWER.row(2)
    end, top = TUNNEL_END - HALF_WIDTH, floor + 0.6
    for station, order in ((left, 1), (right, -1)):
        walls.quad(station.at(front - 0.14, low + 0.5), station.at(mouth, top), station.at(mouth, 0),
                   station.at(front - 0.14, 0),
                   0.9, 0.45)
        for offset in np.arange(mouth, end, 3):
            rib = (station.ground(offset), station.ground(offset + 3))
            lit.join([[lit.corner((x, y, z), colour=shaded(mix(SKY, NAVY, tone), light))
                       for (x, z), tone in zip(rib, (0, 1))][::order]
                      for y, light in ((TUNNEL_HEIGHT, 1), (0, 0.6))])
    sweep(lit, (left, right), [(mouth, TUNNEL_HEIGHT, NAVY), (end, TUNNEL_HEIGHT, SKY), (end, 0, WHITE),
                               (mouth, 0, mix(NAVY, SKY, 0.4)), (0, 0, NAVY)])


def shell(model):
    (back, floor, _), (last, top, _) = LOWER.row(LOWER.rows), UPPER.row(UPPER.rows)
    suites(model, SECTIONS, back, floor)
    rounder = stations(1, 9, ())
    sweep(model['Neon', 'Neon'], rounder, [(last - 0.1, top + 1.9, 0.7), (last - 0.1, top + 1.65, 0.7)])
    sweep(model['Roof', 'Walls'], rounder, [(-CORNER, ROOF + 4, 0.3), (last - 12, ROOF, 0.5), (last, top + 4.5, 0.4),
                                            (last, top + 1.8, 1), (last, top, 0.25)])
    model['Roof', 'Walls'].quad(*((x * STRAIGHT_X, ROOF + 4, z * STRAIGHT_Z)
                                  for x, z in ((-1, -1), (1, -1), (1, 1), (-1, 1))),
                                0.3)
    sweep(model['Roof', 'Walls'], SECTIONS, [(UPPER.offset, UPPER.floor, 0.3), (back - 0.1, floor + 3.75, 0.3)])


def girders(model):
    """Ribs under the roof, each with a line of light."""
    last, top, _ = UPPER.row(UPPER.rows)
    profile = ((-CORNER + 1, ROOF + 3.6), (last - 12, ROOF - 0.3), (last - 0.2, top + 4.2), (last - 0.2, top + 1.9))
    for station in SECTIONS[:-1]:
        for (inner, high), (outer, low) in pairs(profile):
            model['Truss', 'Walls'].quad(station.at(inner, high), station.at(outer, low),
                                         station.at(outer - 0.5, low - 1.1),
                                         station.at(inner - 0.5, high - 1.1), 0.7, 1)
            model['Neon', 'Neon'].tube([station.at(inner - 0.5, high - 1.1), station.at(outer - 0.5, low - 1.1)], 0.1,
                                       0.5, 3)


def rigging(model, layout):
    """A ring of trusses with floodlights, and the banners that hang beyond it."""
    steel = model['Truss', 'Walls']
    offset, height = 3, 16
    way = stations(3, 5, np.linspace(STRAIGHT_Z, -STRAIGHT_Z, 12)[1:-1])
    for y in (height + 0.3, height + 1.3):
        sweep(steel, way, [(offset, y + 0.16, 0.8), (offset, y, 0.6)])
    for left, right in pairs(way):
        middle = Station((left.point + right.point) / 2, (left.outwards + right.outwards) / 2)
        for foot in (left, right):
            steel.quad(middle.at(offset, height + 1.4), middle.at(offset, height + 1.25), foot.at(offset, height + 0.3),
                       foot.at(offset, height + 0.45), 0.6)
    layout.floodlights = [station.at(offset - 0.3, height) for station in way[:-1]]
    layout.beams = [station.at(offset - 0.3, height - 0.3) for station in way[1:-1:4]]
    layout.crowd_beams = [station.at(offset + 0.3, height) for station in way[3:-1:6]]
    layout.perimeter = [station.at(*UPPER.row(UPPER.rows)[:2]) + np.array((0, 2.6, 0)) for station in SECTIONS[:-1]]
    for number, (left, right) in enumerate(pairs(stations(2, 4, np.linspace(STRAIGHT_Z, -STRAIGHT_Z, 8)[1:-1]))):
        middle, along = (left.ground(12) + right.ground(12)) / 2, right.point - left.point
        if abs(middle[0]) < 9:
            continue    # the screens hang at the ends
        along *= 1.15 / np.linalg.norm(along)
        model['Banners', 'Banners'].wall(middle - along, middle + along, 14.6, 19.2, 0.55, 0.9,
                                         (number % 4 / 4, 0, number % 4 / 4 + 0.25, 1))


def screens(site):
    """They hang before the upper tier at both ends."""
    for heading in (0, 180):
        with site.at(heading=heading):
            fittings.screen(site, 'BigScreen', (0, 14.4, HALF_LENGTH + 15), 13, IRON, legs=9)
            for side in (-1, 1):
                with site.at(side * 16.5, 0, HALF_LENGTH + 12, side * 30):
                    fittings.screen(site, 'AdvertScreen', (0, 11.6, 0), 6, IRON)


def ice_adverts(model):
    for side in (-1, 1):
        for row, (x, z, width) in enumerate(((0, 11.6, 8), (-8.7, 3.2, 5), (8.7, 3.2, 5))):
            painted(model['IceAdverts', 'IceAdverts'], x * side, z * side, width, width / 3.4,
                    (0, row / 3, 1, (row + 1) / 3))


def grade_ice(light, x, z):
    """Even television light, with pools over the faceoff circles."""
    pools = sum(np.exp(-((x - px) ** 2 + (z - pz) ** 2) / 52)
                for px, pz in ((0, 0), (-5, 19), (5, 19), (-5, -19), (5, -19)))
    return blend(np.array((0.66, 0.77, 0.93)), WHITE, (0.72 + 0.3 * pools).clip(0, 1))


def build():
    site = Site('arena')
    stands(site)
    shell(site.model)
    girders(site.model)
    rigging(site.model, site.layout)
    score_cube(site, ROOF + 4)
    screens(site)
    ice_adverts(site.model)
    fittings.benches(site, JOINERY, WHITE, NAVY)
    fittings.runner(site, HALF_WIDTH + 8, JOINERY.floor, BRASS)
    with site.at(HALF_WIDTH + LOWER.row(TUNNEL_ROWS)[0], 0, 0, 90):
        site.panel((0, 3.4, 0), TUNNEL, 1.05, LIT_PICTURE, site.picture(lettering('METRO', WHITE, NAVY, rim=SKY)))
    site.save(DAYLIGHT, grade_ice)
