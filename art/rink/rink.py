"""The ice with its markings, the boards with their gate and the glass."""
import numpy as np

from drawing import mix
from palette import BLUE, RED, SKY, WHITE
from plan import *

ADVERT_COLUMNS, ADVERT_ROWS = 2, 8
KICK_PLATE, RAIL, THICKNESS, SUNK = 0.17, 0.07, 0.2, 0.05
PAINT_HEIGHT = 0.004
STRIP_MARGIN = 0.16
LINE_RED, LINE_BLUE = mix(RED, WHITE, 0.1), mix(BLUE, WHITE, 0.08)


def ice(surface):
    """The vertex colour is the dusk along the boards; each stadium lays its own light over that."""
    def light(x, z):
        return mix(WHITE, (0.8, 0.86, 0.96), 0.7 * np.exp(-to_boards(x, z) / 0.7) + 0.3 * np.exp(-to_boards(x, z) / 4))

    ends = STRAIGHT_Z + CORNER * np.sin(np.radians(np.linspace(90, 0, 13)))
    rows = [*ends, *np.linspace(STRAIGHT_Z, -STRAIGHT_Z, 13)[1:-1], *-ends[::-1]]
    shares = (-1, -0.95, -0.82, -0.58, -0.3, 0, 0.3, 0.58, 0.82, 0.95, 1)
    surface.join([[surface.corner((x * 1.004, 0, z * 1.002), (x / 13, z / 13), light(x, z))
                   for x in np.multiply(shares, half_width_at(z))]
                  for z in rows])


def straight(surface, start, end, width, colour):
    """A painted line. Its strip is wider than the paint, whose edge the shader finds by what arc() says of each corner. Here the
    circle's middle lies a metre beside each point of the line."""
    start, end = np.array(start, float), np.array(end, float)
    aside = (end - start)[::-1] * (-1, 1) / np.linalg.norm(end - start)
    reach = width / 2 + STRIP_MARGIN
    surface.join([[surface.corner((x, PAINT_HEIGHT, z), (1 + across, 0), colour, (1, width / 2, 0))
                   for x, z in (start + aside * across, end + aside * across)]
                  for across in (reach, -reach)])


def arc(surface, x, z, radius, width, colour, start=0, end=360):
    """A part of a circle. However few corners its strip has, the shader paints it round: uv is a corner's way from the circle's
    middle, and the normal holds the radius and half the width of the line."""
    surface.join([[surface.corner((x + across, PAINT_HEIGHT, z + along), (across, along), colour, (radius, width / 2, 0))
                   for across, along in arc_corners(reach, start, end)]
                  for reach in (radius + width / 2 + STRIP_MARGIN, max(radius - width / 2 - STRIP_MARGIN, 0))])


def arc_corners(radius, start, end, degrees=11.25):
    """The corners of a part of a circle, seen from its middle."""
    angles = np.radians(np.linspace(start, end, round((end - start) / degrees) + 1))
    return np.stack((np.sin(angles), np.cos(angles)), axis=1) * radius


def spot(surface, x, z, radius, colour):
    arc(surface, x, z, 0, 2 * radius, colour)


def markings(surface, creases):
    arc(surface, 0, 0, CIRCLE, 0.12, LINE_BLUE)
    for side in (-1, 1):
        straight(surface, (side * (CIRCLE + 0.06), 0), (side * HALF_WIDTH, 0), 0.32, LINE_RED)
        straight(surface, (-HALF_WIDTH, side * BLUE_LINE), (HALF_WIDTH, side * BLUE_LINE), 0.37, LINE_BLUE)
        goal_z, width = side * GOAL_LINE, half_width_at(GOAL_LINE)
        straight(surface, (-width, goal_z), (width, goal_z), 0.08, LINE_RED)
        crease = (90, 270) if side > 0 else (-90, 90)
        arc(surface, 0, goal_z, CREASE, 0.08, LINE_RED, *crease)
        crease_paint(creases, side, crease)
        for x in (-CIRCLE_X, CIRCLE_X):
            straight(surface, (np.sign(x) * 3.4, goal_z), (np.sign(x) * 4.3, side * HALF_LENGTH), 0.07, LINE_RED)
            spot(surface, x, side * 6.1, 0.3, LINE_RED)
            faceoff_circle(surface, x, side * CIRCLE_Z)
    arc(surface, HALF_WIDTH, 0, 3, 0.07, LINE_RED, 180, 360)


def crease_paint(surface, side, turn):
    """It ends where the red lines round it begin, since it would darken them."""
    half_line = 0.04
    radius = CREASE - half_line

    def corner(x, z, tone):
        place = x, PAINT_HEIGHT, side * (GOAL_LINE - max(-side * z, half_line))
        return surface.corner(place, (x, z), mix(mix(SKY, WHITE, 0.42), tone, 0.16), (0, radius, 0))
    surface.join([[corner(x, z, tone) for x, z in arc_corners(reach, *turn, 7.5)]
                  for reach, tone in ((radius + STRIP_MARGIN, BLUE), (0, WHITE))])


def faceoff_circle(surface, x, z):
    spot(surface, x, z, 0.32, LINE_RED)
    arc(surface, x, z, CIRCLE, 0.09, LINE_RED)
    for across in (-1, 1):
        for along in (-1, 1):
            straight(surface, (x + across * 4.45, z + along * 0.85), (x + across * 5.1, z + along * 0.85), 0.08, LINE_RED)
            straight(surface, (x + across * 0.25, z + along * 0.62), (x + across * 0.25, z + along * 1.8), 0.06, LINE_RED)
            straight(surface, (x + across * 0.22, z + along * 0.6), (x + across * 1.15, z + along * 0.6), 0.06, LINE_RED)


def advert(number, start=0, end=1):
    """The piece of the adverts' sheet between two shares of an advert's width."""
    column, row = number % ADVERT_COLUMNS, number // ADVERT_COLUMNS % ADVERT_ROWS
    return np.divide((column + start, row + 0.02, column + end, row + 0.98), (ADVERT_COLUMNS, ADVERT_ROWS) * 2)


def board(model, name, left, right, picture):
    """One piece with its rail and its back. The shader paints the kick plate and the rail's edge over the picture.
    It goes down into the ice, so that its mirror image, whose pixels are larger, begins without a gap."""
    u0, top, u1, bottom = picture
    metre = (bottom - top) / (BOARDS - RAIL - KICK_PLATE)
    face = (u0, top - RAIL * metre, u1, bottom + (KICK_PLATE + SUNK) * metre)
    model[name, 'Boards'].wall(left.ground(), right.ground(), -SUNK, BOARDS, 1, (0.82, 0.86, 0.95), face)
    sweep(model[name + 'Rail', 'Rail'], (left, right), [(THICKNESS, BOARDS - RAIL, 0.4), (THICKNESS * 0.8, BOARDS, 0.55),
                                                        (0, BOARDS, 0.8)])
    sweep(model[name + 'Back', 'Walls'], (left, right), [(THICKNESS, -0.05, 0.4), (THICKNESS, BOARDS - RAIL, 1)])


def pane(model, name, left, right):
    """The gate's glass, which never breaks; glass.py makes all other."""
    model[name, 'Glass'].wall(left.ground(THICKNESS / 2), right.ground(THICKNESS / 2), BOARDS, GLASS)


def boards(model):
    steps = 8
    covered = 0
    pieces = pairs(stations(2, 3 * steps, along_side(GATE, 5)))
    # The adverts begin and end at the gate, where it is least seen that some come twice.
    first = [is_gate(*piece) for piece in pieces].index(True)
    for left, right in pieces[first:] + pieces[:first]:
        if is_gate(left, right):
            gate(model, left, right)
            continue
        share = 1 if np.allclose(left.outwards, right.outwards) else 1 / steps
        start = covered % 1
        board(model, 'Boards', left, right, advert(int(covered + 1) * 7, start, start + share))
        covered += share


def gate(model, left, right):
    middle = Station((left.point + right.point) / 2, left.outwards)
    for one, other, half in ((left, middle, 0), (middle, right, 0.5)):
        board(model, 'GateClosed', one, other, advert(0, half, half + 0.5))
        pane(model, 'GateClosedGlass', one, other)
    for hinge, inwards, half in ((left, 1, 0), (right, -1, 0.5)):
        leaf = [Station(hinge.ground(offset), np.array((0., inwards))) for offset in (0, GATE / 2)][::inwards]
        board(model, 'GateOpen', *leaf, advert(0, half, half + 0.5))
        pane(model, 'GateOpenGlass', *leaf)


def painted(surface, x, z, width, length, uv=(0, 0, 1, 1)):
    left, right, far, near = x - width / 2, x + width / 2, z + length / 2, z - length / 2
    surface.quad((left, PAINT_HEIGHT, far), (right, PAINT_HEIGHT, far), (right, PAINT_HEIGHT, near),
                 (left, PAINT_HEIGHT, near), uv=uv)


def build(model):
    ice(model['Ice', 'Ice'])
    markings(model['Markings', 'Markings'], model['Creases', 'Markings'])
    painted(model['CentreLogo', 'CentreLogo'], 0, 0, 2 * CIRCLE, 2 * CIRCLE)
    boards(model)
