"""The particles and trails of the great shots and the boosts, and the rings of those who are ready."""
import numpy as np

from drawing import Shape, grey, mix, polar, sprite
from palette import BLUE, GOLD, GREEN, NAVY, ORANGE, RED, SKY, STEEL, VIOLET, WHITE

RAINBOW = RED, ORANGE, GOLD, GREEN, SKY, VIOLET


def picture(name, width, height=None, across=100):
    return sprite(width, height, across, name=f'Textures/Effects/{name}')


@picture('rainbow', 16, 512, across=3.125)
def rainbow(sheet):
    for stripe, colour in enumerate(RAINBOW):
        sheet.fill(sheet.box(-1, 2 + stripe * 16, 5, 98), colour)


@picture('bow', 768)
def bow(sheet):
    """Its feet stand in clouds, at the height of the picture's middle."""
    for stripe, colour in enumerate(RAINBOW):
        sheet.fill(sheet.ring(50, 50, 45 - stripe * 2.6, 29.4) & sheet.box(0, 0, 100, 50), colour)
    for x in 13, 87:
        cloud = sheet.oval(x, 49, 7) | sheet.oval(x - 7, 52, 5) | sheet.oval(x + 7, 52, 5) | sheet.oval(x, 53, 8, 5)
        sheet.fill(cloud, mix(SKY, WHITE, 0.4))
        sheet.fill(cloud.grown(-0.8) & cloud.moved(0, -2), WHITE)


@picture('paint', 768, 512, across=300)
def paint(sheet):
    rng = np.random.default_rng(6)
    for cell, colour in enumerate(RAINBOW):
        x, y = 50 + cell % 3 * 100, 50 + cell // 3 * 100
        splash = sheet.oval(x, y, 24)
        for drop in range(6):
            end = polar(x, y, rng.uniform(27, 37), drop * 60 + rng.uniform(-18, 18))
            splash |= sheet.line([(x, y), end], 10) | sheet.oval(*end, rng.uniform(7, 11))
        sheet.fill(splash, mix(colour, WHITE, 0.15), colour)


@picture('comet', 1024, 256, across=256)
def comet(sheet):
    for size, length, colour in ((30, 256, VIOLET), (24, 230, BLUE), (16, 180, SKY), (8, 120, WHITE)):
        reach = size * np.sqrt(np.clip(sheet.x / 14, 0, 1) * np.clip(1 - sheet.x / length, 0, 1))
        sheet.fill(Shape(sheet, np.abs(sheet.y - 32) < reach), colour)


@picture('bolt', 512)
def bolt(sheet):
    shape = sheet.area('64 5, 28 54, 46 56, 36 95, 74 42, 54 40')
    sheet.fill(shape.grown(4), BLUE)
    sheet.fill(shape, WHITE, mix(SKY, WHITE, 0.4))


@picture('armour', 384)
def armour(sheet):
    shield = sheet.area('50 6, 68 14, 86 14, 86 50, 76 74, 50 94, 24 74, 14 50, 14 14, 32 14')
    sheet.inked(shield, WHITE, STEEL, outline=3.5)
    field = shield.grown(-7)
    sheet.fill(field, SKY, BLUE)
    sheet.fill(sheet.star(50, 47, 22, 10), WHITE)


def ready_ring(group, mark):
    """Lies round the ring of the steered skater, and takes its colour in the game."""
    @picture(f'ready_{group}', 512)
    def ring(sheet):
        shape = sheet.ring(50, 50, 39.5, 37.5)
        for angle in range(0, 360, 60):
            shape |= mark(sheet, lambda reach, aside, angle=angle: polar(50, 50, reach, angle + aside))
        sheet.fill(shape.grown(0.9), mix(grey(0.5), NAVY, 0.3))
        sheet.fill(shape, WHITE)


ready_ring('shooter', lambda sheet, at: sheet.area([at(38, -9), at(48, 0), at(38, 9)]))
ready_ring('defender', lambda sheet, at: sheet.area([at(38, -12), at(46, -10), at(46, 10), at(38, 12)]))
ready_ring('mover', lambda sheet, at: sheet.line([at(46, -6), at(39, 7), at(32, -6)], 3.4))
