"""The cards of characters and rewards: their frames, backs and small signs, and the heaps that can be won."""
import numpy as np

from drawing import Shape, grey, mix, polar, sprite
from goods import banknotes, glint, puck, shard
from palette import BLUE, GOLD, ICE, NAVY, NIGHT, ORANGE, RED, SKY, STEEL, VIOLET, WHITE

# A card is 100 by 130 units. A picture with its shadow has 6 more at the sides, 4 above and 8 below.
LEFT, TOP, RIGHT, BOTTOM = 6, 4, 106, 134
MIDDLE = (LEFT + RIGHT) / 2
RADIUS = 10


def piece(width, height=None, across=100, name=None, finer=False):
    return lambda draw: sprite(width, height, across, f'Sprites/Cards/{name or draw.__name__}', samples=3, finer=finer)(draw)


def outline(s, inset=0.0):
    return s.box(LEFT + inset, TOP + inset, RIGHT - inset, BOTTOM - inset, max(RADIUS - inset, 3))


def beams(s, x, y, count):
    return Shape(s, np.sin(np.arctan2(s.y - y, s.x - x) * count) > 0)


def erase(s, shape):
    s.paint[shape.mask] = 0


@piece(200, 260, finer=True)
def rays(s):
    """In greys, for the game to colour."""
    card = s.box(1, 1, 99, 129, RADIUS)
    s.fill(card, grey(0.95), grey(0.62))
    s.fill(card & beams(s, 50, 58, 11), WHITE, alpha=0.55)


@piece(336, 426, across=112, finer=True)
def frame(s):
    s.fill(outline(s).moved(0, 3), NIGHT, alpha=0.6, blur=2)
    erase(s, outline(s, 1))
    s.fill(s.oval(MIDDLE, 58, 25, 27), WHITE, alpha=0.7, blur=11)
    s.fill(outline(s, 2) - outline(s, 4.5), WHITE, alpha=0.62)
    s.fill(outline(s) - outline(s, 2.2), NIGHT)


@piece(273, 99, across=91, finer=True)
def name_plate(s):
    # A clear margin keeps its edges smooth on a card that leans.
    plate = s.box(0.4, -10, 90.6, 32.6, 5.5) & s.box(0, 0.4, 91, 33)
    s.fill(plate, mix(NAVY, BLUE, 0.15), NIGHT)
    s.fill(plate & s.box(0, 0, 91, 2), NIGHT)


@piece(448, 568, across=112)
def back(s):
    s.fill(outline(s).moved(0, 3), NIGHT, alpha=0.6, blur=2)
    s.fill(outline(s), NIGHT)
    s.fill(outline(s, 2), WHITE, mix(ICE, SKY, 0.5))
    field = outline(s, 5.5)
    s.fill(field, mix(BLUE, SKY, 0.15), mix(BLUE, NAVY, 0.7))
    lattice = (np.abs((s.x - MIDDLE) % 12 - 6) + np.abs((s.y - 69) % 12 - 6)) < 6
    s.fill(field & Shape(s, lattice), NIGHT, alpha=0.13)
    s.fill(s.oval(MIDDLE, 69, 32), SKY, alpha=0.6, blur=9)
    s.fill(outline(s, 9) - outline(s, 10), GOLD, ORANGE)
    stick = s.line('27 30, 74 104, 77 108 82 107, 91 104', 5.2)
    for one in stick, stick.mirrored():
        s.inked(one, WHITE, mix(ICE, STEEL, 0.6), outline=1.4)
    s.inked(s.oval(MIDDLE, 69, 23), mix(GOLD, WHITE, 0.4), ORANGE, outline=1.8, drop=1.5)
    s.fill(s.oval(MIDDLE, 69, 19), NAVY, NIGHT)
    s.fill(s.text('?', MIDDLE, 81, 34), mix(GOLD, WHITE, 0.5), GOLD)
    for y in 22, 116:
        s.inked(s.star(MIDDLE, y, 6, 2.8), mix(GOLD, WHITE, 0.4), GOLD, outline=1)


@piece(256, finer=True)
def token(s):
    tile = s.box(4, 4, 96, 96, 12)
    s.fill(tile, grey(0.95), grey(0.66))
    s.fill(tile & beams(s, 50, 52, 11), WHITE, alpha=0.6)


@piece(256, finer=True)
def token_rim(s):
    window = s.box(8, 8, 92, 92, 8)
    s.fill(s.box(1, 1, 99, 99, 15) - window, NIGHT)
    s.fill(s.box(3.5, 3.5, 96.5, 96.5, 12.5) - window.grown(1), WHITE, grey(0.8))


def level_star(s, colour, lower):
    s.inked(s.star(50, 53, 38, 19).grown(3), colour, lower, outline=7)


@piece(64, finer=True)
def star(s):
    level_star(s, mix(GOLD, WHITE, 0.5), mix(GOLD, ORANGE, 0.6))


@piece(64)
def star_bright(s):
    level_star(s, mix(RED, WHITE, 0.75), mix(RED, VIOLET, 0.35))


@piece(64, finer=True)
def star_socket(s):
    s.inked(s.star(50, 53, 30, 15).grown(3), mix(NAVY, STEEL, 0.3), mix(NAVY, STEEL, 0.15), outline=7)


@piece(112, finer=True)
def level_badge(s):
    shield = s.area([polar(50, 50, 38, degrees) for degrees in range(0, 360, 60)]).grown(5)
    s.inked(shield, mix(GOLD, WHITE, 0.55), mix(GOLD, ORANGE, 0.45), outline=6)


@piece(96)
def callout(s):
    s.inked(s.oval(50, 50, 43), WHITE, ICE, outline=5)
    s.fill(s.oval(50, 50, 36), mix(RED, WHITE, 0.15), mix(RED, NIGHT, 0.12))


@piece(96, finer=True)
def padlock(s):
    s.inked(s.box(28, 10, 72, 70, 22) - s.box(39, 21, 61, 70, 11), ICE, STEEL, outline=5)
    s.inked(s.box(18, 44, 82, 90, 10), WHITE, STEEL, outline=5)
    s.fill(s.oval(50, 62, 7) | s.line('50 62, 50 77', 7), NIGHT)


def heap(s, thing, places):
    for x, y, size in places:
        thing(s, 50 + (x - 50) * 0.94, y * 0.94 - 2, size * 0.94)
    for x, y, size in (16, 26, 7), (84, 18, 9), (92, 44, 5):
        glint(s, x, y, size)


@piece(320, name='HeapCash')
def heap_of_cash(s):
    heap(s, banknotes, [(66, 60, 0.62), (33, 67, 0.62), (66, 49, 0.62), (33, 56, 0.62), (56, 78, 0.62), (49, 35, 0.66)])


@piece(320, name='HeapPucks')
def heap_of_pucks(s):
    heap(s, puck, [(38, 58, 0.55), (37, 45, 0.55), (39, 32, 0.55),
                   (72, 62, 0.55), (71, 49, 0.55), (27, 73, 0.52), (58, 79, 0.56)])


@piece(320, name='HeapAbilityShards')
def heap_of_shards(s):
    heap(s, shard, [(27, 60, 0.6), (74, 58, 0.64), (50, 48, 0.95)])


@sprite(1280, 720, name='Sprites/Cards/table', samples=1)
def table(s):
    """A burst of light in the dark, with confetti that is out of focus."""
    chance = np.random.default_rng(5)
    everything = s.box(0, 0, 1280, 720)
    s.fill(everything, mix(NAVY, VIOLET, 0.3), mix(NAVY, BLUE, 0.3))
    s.fill(beams(s, 640, 380, 14), BLUE, alpha=0.3, blur=2)
    s.fill(s.oval(640, 380, 470, 170), mix(BLUE, SKY, 0.55), alpha=0.75, blur=90)
    for colour in GOLD, SKY, RED, WHITE, ORANGE:
        for blur, size, count in (1, 5, 16), (4, 11, 5):
            confetti = Shape(s, np.zeros_like(everything.mask))
            for x, y, degrees in chance.uniform((0, 60, 0), (1280, 700, 360), (count, 3)):
                confetti |= s.area([polar(x, y, size * 1.5, degrees + corner) for corner in (-28, 28, 152, 208)])
            s.fill(confetti, colour, alpha=0.6, blur=blur)
    edge = np.clip(np.hypot((s.x - 640) / 800, (s.y - 380) / 520) - 0.45, 0, 1)[..., None] ** 1.2
    s.paint += (np.array((*NIGHT, 1), np.float32) - s.paint) * edge
