"""Particles are flat and hard-edged. The ice is nearly white, so whatever is white itself has a darker rim."""
import numpy as np

from drawing import Shape, grey, mix, polar, sprite, trace
from palette import BLUE, GOLD, GREEN, NAVY, ORANGE, RED, SKY, VIOLET, WHITE

SHADE = mix(SKY, BLUE, 0.3)
YELLOW = mix(GOLD, WHITE, 0.3)


def picture(name, width, height=None, across=None):
    return sprite(width, height, across, name=f'Textures/Effects/{name}')


def jagged(sheet, size, points=11):
    rng = np.random.default_rng(4)
    reaches = [rng.uniform(0.42, 0.52) if i % 2 else rng.uniform(0.72, 1) for i in range(2 * points)]
    return sheet.area(polar(50, 50, size * reach, i * 180 / points) for i, reach in enumerate(reaches))


def cloud(sheet, x, y, rng):
    shape = sheet.oval(x, y, 27)
    for lobe in range(6):
        shape |= sheet.oval(*polar(x, y, rng.uniform(21, 27), lobe * 60 + rng.uniform(-14, 14)), rng.uniform(13, 19))
    return shape


def cells():
    return [(50, 50), (150, 50), (50, 150), (150, 150)]


def snowy(sheet, shape):
    sheet.fill(shape, mix(SHADE, WHITE, 0.3))
    sheet.fill(shape.grown(-2.5) & shape.moved(-2, -6), WHITE)


@picture('snow', 128, across=200)
def snow(sheet):
    rng = np.random.default_rng(1)
    for x, y in cells():
        snowy(sheet, cloud(sheet, x, y, rng))


@picture('spray', 192, across=200)
def spray(sheet):
    """One puff, and three handfuls of flying crumbs."""
    rng = np.random.default_rng(3)
    snowy(sheet, cloud(sheet, *cells()[0], rng))
    for x, y in cells()[1:]:
        for crumb, size in enumerate((17, 12, 10, 8, 7)):
            snowy(sheet, sheet.oval(*polar(x, y, 45 - size - rng.uniform(0, 9), x + y + crumb * 72 + rng.uniform(-14, 14)), size))


@picture('chips', 64, across=200)
def chips(sheet):
    rng = np.random.default_rng(2)
    for x, y in cells():
        chip = sheet.area(polar(x, y, reach, angle + rng.uniform(-18, 18))
                          for angle, reach in ((0, 45), (85, 28), (180, 42), (265, 31)))
        sheet.fill(chip, SHADE)
        sheet.fill(chip.grown(-7), WHITE)


@picture('flame', 128, across=200)
def flame(sheet):
    """A tongue of fire with its tip upwards."""
    for (x, y), lean in zip(cells(), (-14, 12, -5, 18)):
        for size, colour in ((1, RED), (0.8, ORANGE), (0.5, YELLOW)):
            foot = y + 16
            tongue = [(x + across * size, foot + down * size)
                      for across, down in trace(f'-28 -8, -24 -30 {lean} -62, 8 -38 28 -8')]
            sheet.fill(sheet.oval(x, foot, 29 * size) | sheet.area(tongue), colour)


@picture('bang', 256, across=100)
def bang(sheet):
    sheet.fill(jagged(sheet, 46).grown(1.6), mix(RED, NAVY, 0.25))
    for size, colour in ((46, ORANGE), (37, GOLD), (24, WHITE)):
        sheet.fill(jagged(sheet, size), colour)


@picture('smack', 128, across=100)
def smack(sheet):
    for size, colour in ((49, BLUE), (41, SKY), (30, WHITE)):
        sheet.fill(jagged(sheet, size, points=8), colour)


@picture('twinkle', 128, across=100)
def twinkle(sheet):
    for size, colour in ((49, ORANGE), (41, GOLD), (27, WHITE)):
        sheet.fill(sheet.star(50, 50, size, size * 0.3, points=4)
                   | sheet.star(50, 50, size * 0.55, size * 0.2, points=4).turned(45), colour)


@picture('spark', 32, across=100)
def spark(sheet):
    sheet.fill(sheet.area('50 2, 82 30, 50 98, 18 30'), WHITE)


@picture('charge_spark', 32, across=100)
def charge_spark(sheet):
    sheet.fill(sheet.area('50 2, 90 30, 50 98, 10 30'), grey(0.6))
    sheet.fill(sheet.area('50 12, 74 32, 50 80, 26 32'), WHITE)


@picture('ring', 128, across=100)
def ring(sheet):
    sheet.fill(sheet.ring(50, 50, 48, 38), WHITE, alpha=0.35)
    sheet.fill(sheet.ring(50, 50, 48, 44), WHITE)


@picture('charge', 256, across=100)
def charge(sheet):
    """Lies on the ice under a slap shot and takes its colour."""
    rim = sheet.ring(50, 50, 40, 33)
    for tooth in range(12):
        rim |= sheet.area(polar(50, 50, reach, tooth * 30 + aside) for reach, aside in ((39, -8), (48, 0), (39, 8)))
    sheet.fill(sheet.oval(50, 50, 36), WHITE, alpha=0.35)
    sheet.fill(rim.grown(1.3), grey(0.45))
    sheet.fill(rim, WHITE)


@picture('confetti', 128, 64, across=400)
def confetti(sheet):
    for i, colour in enumerate((RED, GOLD, BLUE, GREEN, VIOLET, ORANGE, SKY, GOLD)):
        x, y = 50 + i % 4 * 100, 50 + i // 4 * 100
        piece = sheet.star(x, y + 4, 46, 22) if i == 7 else sheet.area(((x - 20, y - 42), (x + 28, y - 36), (x + 20, y + 42),
                                                                        (x - 28, y + 36)))
        sheet.fill(piece, mix(colour, WHITE, 0.2), colour)


@picture('streak', 128, 32, across=128)
def streak(sheet):
    """Like every trail it runs from its head at the left."""
    sheet.fill(sheet.box(-1, 2, 129, 30), BLUE)
    sheet.fill(sheet.box(-1, 7, 129, 25), SKY)
    sheet.fill(sheet.area('-1 11, 110 16, -1 21'), WHITE)


@picture('fire', 256, 64, across=256)
def fire(sheet):
    for size, length, colour in ((30, 256, RED), (23, 215, ORANGE), (14, 150, YELLOW), (7, 70, WHITE)):
        along = sheet.x / length
        teeth = 1 - 0.3 * (1 - (sheet.x / 38 + (sheet.y > 32) * 0.5) % 1)
        reach = size * np.sqrt(np.clip(sheet.x / 14, 0, 1) * np.clip(1 - along, 0, 1)) * teeth
        sheet.fill(Shape(sheet, np.abs(sheet.y - 32) < reach), colour)


@picture('star', 96, across=100)
def star(sheet):
    sheet.inked(sheet.star(50, 53, 40, 19).grown(2), YELLOW, mix(GOLD, ORANGE, 0.5), outline=4)
