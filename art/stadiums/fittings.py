"""What every stadium has, each in its own paints: stands, benches, sin bins, the tunnel, screens and lights."""
from typing import NamedTuple

import numpy as np

from drawing import Sheet, mix
from paints import CHALK, IRON, LIT_PICTURE, PICTURE, SCARLET, Paint, glowing, paint
from palette import GOLD, NIGHT, RED, WHITE
from plan import BENCH_Z, BOARDS, HALF_WIDTH, pairs
from sheets import everything

SEAT_HEIGHT, SEAT_OFFSET = 0.55, 1.3
ROW_DEPTH, ROW_RISE = 0.95, 0.42
STEP, SEAT_EDGE, FOOTROOM = 0.3, 0.06, 0.5      # of the steps on the ground, the last two from the middle of who sits there
RIBBON_HEIGHTS = 16     # one repeat of the ribbon boards' picture is so many times as long as it is high
WIDE = 16 / 9


class Joinery(NamedTuple):
    """The paints of a stadium's furniture."""
    floor: Paint
    wall: Paint
    cap: Paint
    seat: Paint


def lettering(words, ink, ground, height=64, shape=4, rim=None):
    """A sign that is `shape` times as wide as high."""
    width = 100 * shape
    s = Sheet(int(height * shape), height, across=width, samples=2)
    s.fill(everything(s), rim or ink)
    s.fill(s.box(6, 6, width - 6, 94, 10), mix(ground, WHITE, 0.06), mix(ground, NIGHT, 0.12))
    size = min(74, 20 * (width - 44) * s.fine / np.ptp(np.flatnonzero(s.text(words, width / 2, 60, 20).mask.any(axis=0))))
    s.fill(s.text(words, width / 2, 50 + size * 0.35, size), ink)
    return s


def hazard_stripes():
    s = Sheet(256, 32, across=800, samples=2)
    s.fill(everything(s), GOLD)
    for left in range(-100, 800, 100):
        s.fill(s.area([(left, 100), (left + 50, 100), (left + 120, 0), (left + 70, 0)]), NIGHT)
    return s


def seat_row(site, left, right, light, spacing=0.72):
    """Spectators between two points of the present frame."""
    left, right = site.world((left, right))
    x, _, z = (left + right) / 2
    site.layout.seat_row(int(np.degrees(np.arctan2(x * 2, z)) % 360 // 30), left, right, light, spacing)


def stand(site, width, rows, joinery, light, floor=0.3, near=True):
    """Straight steps full of people, from z = 0 backwards."""
    half, back = width / 2, rows * ROW_DEPTH
    top = floor + (rows - 1) * ROW_RISE
    for row in range(rows):
        y, z = floor + row * ROW_RISE, row * ROW_DEPTH
        site.wall((-half, z), (half, z), y - ROW_RISE if row else 0, y, joinery.seat)
        site.floor((0, y, z + ROW_DEPTH / 2), width, ROW_DEPTH, joinery.floor)
        seat_row(site, (0.3 - half, y, z + 0.5), (half - 0.3, y, z + 0.5), light * (1 - 0.025 * row))
    for x in (-half, half):
        site.sheet([[(x, floor + 0.55, -0.05), (x, top + 0.95, back)], [(x, 0, -0.05), (x, 0, back)]], joinery.wall)
        site.tube([(x, floor + 0.55, -0.05), (x, top + 0.95, back)], 0.1, joinery.cap)
    site.box((0, 0, back), (width, top + 0.95, 0.14), joinery.wall, joinery.cap)
    site.box((0, 0, -0.08), (width, floor + 0.45, 0.14), joinery.wall, joinery.cap)
    if near:
        ends = site.world([(x, floor, 0.5) for x in (0.3 - half, half - 0.3)])
        site.layout.front_block(*ends, ROW_DEPTH, ROW_RISE, min(rows, 3))


def side_stands(site, joinery, light, rows, build=stand):
    """Along both sides: beyond the benches, raised behind them, and across from the tunnel. `build` makes the long ones."""
    for heading in (90, -90):
        with site.at(heading=heading):
            for side in (-1, 1):
                with site.at(side * 15.8, 0, 15.5):
                    build(site, 11, rows, joinery, light)
                with site.at(side * 6.2, 0, 16.7):
                    stand(site, 7, min(rows, 5), joinery, light, 0.9, near=False)
            site.layout.crowd_beams += [site.world((x, 14, 10)) for x in (-16, 16)]
    with site.at(-15, 0, 0, -90):
        stand(site, 4.8, min(rows, 5), joinery, light, near=False)


def onlookers(site, way, offsets, light, joinery):
    """Rows of people on low steps along stations, high enough to see over the boards."""
    ledge(site, way, offsets[0] - FOOTROOM, offsets[0] - SEAT_EDGE, STEP, joinery)
    for number, (offset, behind) in enumerate(pairs([*offsets, offsets[-1] + FOOTROOM])):
        floor = STEP * (number + 1)
        ledge(site, way, offset - SEAT_EDGE, behind - SEAT_EDGE, floor + STEP, joinery)
        for left, right in pairs(way):
            # The flat ones can't bend their knees, and stand before the seat.
            seat_row(site, left.at(offset - 0.2, floor), right.at(offset - 0.2, floor), light, 0.9 + 0.23 * number)
    depth = offsets[-1] - offsets[0] or 1
    for left, right in pairs(way):
        ends = site.world([station.at(offsets[0], STEP) for station in (left, right)])
        site.layout.front_block(*ends, depth, STEP, len(offsets))


def ledge(site, way, inner, outer, top, joinery):
    """A long block on the ground, along stations."""
    def edge(offset, height, seen=way):
        return [station.at(offset, height) for station in seen]

    site.patch([edge(outer, top), edge(inner, top)], joinery.floor)
    for offset, seen in ((inner, way), (outer, way[::-1])):
        site.patch([edge(offset, top, seen), edge(offset, 0, seen)], joinery.seat)
    for end, offsets in ((way[0], (outer, inner)), (way[-1], (inner, outer))):
        site.patch([[end.at(offset, height) for offset in offsets] for height in (top, 0)], joinery.seat)


def stall(site, width, joinery):
    """Three low walls round a seat, open towards the boards at z = 0."""
    site.floor((0, 0.1, 1.3), width, 2.2, joinery.floor)
    site.box((0, 0, 2.4), (width + 0.3, 1.75, 0.18), joinery.wall, joinery.cap)
    site.lamp((0, 2.6, 0.2), WHITE, 7, 1.4)
    for side in (-1, 1):
        site.box((side * width / 2, 0, 1.26), (0.18, 1.02, 2.1), joinery.wall, joinery.cap)
        site.box((side * (width / 2 - 0.6), 0.1, SEAT_OFFSET), (0.14, 0.35, 0.45), IRON)
    site.box((0, SEAT_HEIGHT - 0.12, SEAT_OFFSET), (width - 0.5, 0.12, 0.6), joinery.seat)
    site.box((0, 0.72, SEAT_OFFSET + 0.42), (width - 0.5, 0.3, 0.08), joinery.seat)


def team_bench(site, joinery, sign):
    stall(site, 6, joinery)
    site.panel((0, 1.4, 2.3), 2.2, 0.55, PICTURE, sign)
    for number in range(5):
        x, tape = 1.5 + number * 0.26, site.pick((CHALK, IRON, SCARLET))
        site.tube([(x, 0.1, 1.95), (x + 0.04, 1.85, 2.24)], 0.03, paint('#E0B070'), 3)
        site.tube([(x + 0.04, 1.85, 2.24), (x + 0.2, 2.1, 2.26)], 0.055, tape, 3)
    for x, towel in ((-2.4, CHALK), (-1.75, paint('#FFC72C'))):
        site.box((x, 1.2, 2.38), (0.42, 0.57, 0.26), towel)
    site.turned((-2.55, 0.1, 0.65), [(0, 0.72, CHALK), (0.24, 0.7, CHALK), (0.25, 0.58), (0.23, 0)], paint('#FF8A1E'))
    for number in range(4):
        bottle = paint(('#FF9A38', '#5CCFFF')[number % 2])
        site.turned((number * 1.1 + number ** 2 * 0.07 - 2, BOARDS, 0.14),
                    [(0, 0.27, CHALK), (0.022, 0.268, CHALK), (0.024, 0.215, CHALK), (0.052, 0.19), (0.054, 0)], bottle, 5)


def sin_bin(site, joinery, sign, stripes):
    """A cage with warning stripes and a red lamp."""
    stall(site, 3.1, joinery._replace(seat=SCARLET))
    site.box((0, 1.75, 2.4), (3.4, 0.75, 0.18), IRON)
    site.panel((0, 2.12, 2.3), 2.6, 0.65, LIT_PICTURE, sign)
    site.panel((0, 1.55, 2.3), 3, 0.34, PICTURE, stripes)
    for side in (-1, 1):
        with site.at(side * 1.55, 0, 1.26, -90 * side):
            site.panel((0, 0.82, -0.1), 2.1, 0.3, PICTURE, stripes)
        site.tube([(side * 1.55, 2, 0.3), (side * 1.55, 2, 2.4)], 0.06, IRON)
        for z in np.linspace(0.3, 2, 5):
            site.tube([(side * 1.55, 2, z), (side * 1.55, 1, z)], 0.035, IRON, 3)
    site.turned((0, 2.5, 2.4), [(0, 0.3), (0.13, 0.24), (0.17, 0)], glowing('#FF4040'), 6)
    site.lamp((0, 2.2, 1.6), RED, 3, 0.7)
    site.bulb((0, 2.66, 2.3), RED, 0.8)


def benches(site, joinery, ink, ground):
    """The teams sit behind the west boards, the punished behind the east ones."""
    sign, stripes = site.picture(lettering('SIN BIN', WHITE, RED)), site.picture(hazard_stripes())
    teams = site.picture(lettering('PLAYERS', ink, ground))
    for z in (-BENCH_Z, BENCH_Z):
        with site.at(-HALF_WIDTH, 0, z, -90):
            team_bench(site, joinery, teams)
        with site.at(HALF_WIDTH, 0, z, 90):
            sin_bin(site, joinery, sign, stripes)


def runner(site, end, carpet, hem):
    """The carpet on which the teams come from their rooms."""
    middle, length = (HALF_WIDTH + end) / 2, end - HALF_WIDTH
    site.floor((middle, 0.02, 0), length, 2.6, carpet)
    for z in (-1.4, 1.4):
        site.floor((middle, 0.02, z), length, 0.2, hem)


def doorway(site, frame, sign, light='#FFD9A0'):
    """The lit mouth of the players' tunnel, in a wall at z = 0."""
    for x in (-1.95, 1.95):
        site.box((x, 0, -0.3), (0.6, 3.3, 0.8), frame)
    site.box((0, 3.3, -0.3), (4.9, 1.3, 0.9), frame, under=True)
    site.panel((0, 3.95, -0.77), 4.2, 1.05, LIT_PICTURE, sign)
    glow = glowing(light)
    site.patch([[(x, y, -0.05) for x in (-1.7, 1.7)] for y in (3.3, 0)], glow,
               row_colours=[glow.shade(0.25).colour, glow.colour])
    site.lamp((0, 1.6, -1.2), glow.colour, 7, 1.2)


def screen(site, material, middle, width, frame, legs=None):
    """A framed screen; the legs reach down to that height."""
    (x, y, z), height = middle, width / WIDE
    site.box((x, y - height / 2 - 0.3, z + 0.3), (width + 0.6, height + 0.6, 0.5), frame, under=True)
    site.live(material, middle, width, height)
    for side in (-1, 1) if legs is not None else ():
        site.box((x + side * width * 0.36, legs, z + 0.35), (0.4, y - height / 2 - legs, 0.4), frame)


def scoreboard(site, middle, width, frame, legs=None):
    screen(site, 'Screens', middle, width, frame, legs)
    site.layout.scoreboard(site.world(middle), site.heading, width)


def ribbon(site, middle, width, height):
    site.live('Ribbon', middle, width, height, (0, 0, width / height / RIBBON_HEIGHTS, 1))


def banner(site, middle, width, number, light=0.9):
    site.live('Banners', middle, width, width * 2, (number % 4 / 4, 0, number % 4 / 4 + 0.25, 1), light)


def floodlight(site, height, pole):
    """A mast with a bank of lamps, which also carries a beam of the light show."""
    site.tube([(0, height, 0.3), (0, 0, 0.3)], (0.14, 0.24), pole, 5)
    site.box((0, height - 0.5, 0.1), (2.3, 1, 0.4), IRON, under=True)
    for x in (-0.72, 0, 0.72):
        site.panel((x, height, -0.12), 0.56, 0.66, glowing('#FFFBEA'))
    mount(site, (0, height, -0.5))


def mount(site, place):
    """A floodlight and a moving spotlight hang here."""
    site.layout.floodlights.append(site.world(place))
    site.layout.beams.append(site.world(place) - (0, 0.7, 0))


def sagging(start, end, sag, count):
    shares = np.linspace(0, 1, count)[:, None]
    return np.array(start) + np.subtract(end, start) * shares - (0, 4 * sag, 0) * shares * (1 - shares)


def fairy_lights(site, start, end, sag, colours, spacing=1.3):
    site.tube(sagging(start, end, sag, 7), 0.025, IRON, 3)
    for number, place in enumerate(sagging(start, end, sag, int(np.linalg.norm(np.subtract(end, start)) / spacing))):
        site.bulb(place - (0, 0.1, 0), colours[number % len(colours)], 0.55)


def bunting(site, start, end, sag, size=0.8):
    """Pennants in the home team's two colours."""
    points = site.world(sagging(start, end, sag, int(np.linalg.norm(np.subtract(end, start)) / size)))
    for number, (left, right) in enumerate(pairs(list(points))):
        material = ('Rail', 'Trim')[number % 2]
        cloth = site.model['Bunting' + material, material]
        corners = (left, 0.95), (right, 0.95), ((left + right) / 2 - (0, size * 1.15, 0), 0.75)
        cloth.triangles.append(tuple(cloth.corner(place, colour=light) for place, light in corners))
