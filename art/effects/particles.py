"""Particles are flat and hard-edged, but for powdered ice. On the pale ice, what is white itself has a darker side or rim."""
import numpy as np

from drawing import Shape, grey, mix, polar, sprite, trace
from layers import layered
from palette import BLUE, GOLD, GREEN, ORANGE, RED, SKY, VIOLET, WHITE

ICY = mix(mix(SKY, BLUE, 0.3), WHITE, 0.6)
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


def crumb(sheet, x, y, size, rng):
    """A splinter of ice: its lit side is white, the other one tells it from white ice. A rim would make it a bubble."""
    turn = rng.uniform(0, 360)
    corners = [polar(x, y, size * rng.uniform(0.65, 1.1), turn + corner * 72 + rng.uniform(-20, 20)) for corner in range(5)]
    sheet.fill(sheet.area(corners), ICY)
    crest = x + size * rng.uniform(-0.2, 0.2), y + size * rng.uniform(0, 0.3)
    upper = min(range(5), key=lambda corner: corners[corner][1])
    sheet.fill(sheet.area([crest, *(corners[(upper + aside) % 5] for aside in (-1, 0, 1))]), WHITE)


@picture('snow', 512, across=200)
def snow(sheet):
    """Clouds of powder with crumbs at their edges."""
    rng = np.random.default_rng(1)
    for x, y in cells():
        puff = cloud(sheet, x, y, rng).grown(-3)
        sheet.fill(puff, ICY, alpha=0.75, blur=5)
        sheet.fill(puff.grown(-5).moved(-1, -4), WHITE, blur=5)
        for side in range(5):
            crumb(sheet, *polar(x, y, rng.uniform(30, 39), side * 72 + rng.uniform(-20, 20)), rng.uniform(6, 11), rng)


@picture('spray', 512, across=200)
def spray(sheet):
    """They fly with the top ahead: a fan of powder, too soft for an outline of its own, strewn with crumbs."""
    rng = np.random.default_rng(5)
    for x, y in cells():
        foot = x, y + 44
        for angle in (-25, -9, 7, 24):
            streak = sheet.area([foot, *(polar(*foot, rng.uniform(56, 84), angle + aside) for aside in (-11, 0, 11))])
            sheet.fill(streak, WHITE, alpha=0.9, blur=5)
        for reach, size in ((30, 9), (42, 17), (55, 7), (62, 13), (74, 9), (82, 6)):
            crumb(sheet, *polar(*foot, reach, rng.uniform(-30, 30)), size, rng)


@picture('chips', 256, across=200)
def chips(sheet):
    rng = np.random.default_rng(2)
    for x, y in cells():
        crumb(sheet, x, y, 40, rng)


@picture('flame', 512, across=200)
def flame(sheet):
    """A tongue of fire with its tip upwards."""
    for (x, y), lean in zip(cells(), (-14, 12, -5, 18)):
        for size, colour in ((1, RED), (0.8, ORANGE), (0.5, YELLOW)):
            foot = y + 16
            tongue = [(x + across * size, foot + down * size)
                      for across, down in trace(f'-28 -8, -24 -30 {lean} -62, 8 -38 28 -8')]
            sheet.fill(sheet.oval(x, foot, 29 * size) | sheet.area(tongue), colour)


@layered
def bang(sheet):
    """A dark rim, and three flames in one another."""
    return [jagged(sheet, 46).grown(1.6), *(jagged(sheet, size) for size in (46, 37, 24))]


@layered
def smack(sheet):
    return [jagged(sheet, size, points=8) for size in (49, 41, 30)]


@picture('twinkle', 512, across=100)
def twinkle(sheet):
    for size, colour in ((49, ORANGE), (41, GOLD), (27, WHITE)):
        sheet.fill(sheet.star(50, 50, size, size * 0.3, points=4)
                   | sheet.star(50, 50, size * 0.55, size * 0.2, points=4).turned(45), colour)


@picture('spark', 256, across=100)
def spark(sheet):
    sheet.fill(sheet.area('50 2, 82 30, 50 98, 18 30'), WHITE)


@picture('charge_spark', 96, across=100)
def charge_spark(sheet):
    sheet.fill(sheet.area('50 2, 90 30, 50 98, 10 30'), grey(0.6))
    sheet.fill(sheet.area('50 12, 74 32, 50 80, 26 32'), WHITE)


@picture('charge', 512, across=100)
def charge(sheet):
    """Lies on the ice under a slap shot and takes its colour."""
    rim = sheet.ring(50, 50, 40, 33)
    for tooth in range(12):
        rim |= sheet.area(polar(50, 50, reach, tooth * 30 + aside) for reach, aside in ((39, -8), (48, 0), (39, 8)))
    sheet.fill(sheet.oval(50, 50, 36), WHITE, alpha=0.35)
    sheet.fill(rim.grown(1.3), grey(0.45))
    sheet.fill(rim, WHITE)


@picture('confetti', 512, 256, across=400)
def confetti(sheet):
    for i, colour in enumerate((RED, GOLD, BLUE, GREEN, VIOLET, ORANGE, SKY, GOLD)):
        x, y = 50 + i % 4 * 100, 50 + i // 4 * 100
        piece = sheet.star(x, y + 4, 46, 22) if i == 7 else sheet.area(((x - 20, y - 42), (x + 28, y - 36), (x + 20, y + 42),
                                                                        (x - 28, y + 36)))
        sheet.fill(piece, mix(colour, WHITE, 0.2), colour)


@picture('streak', 512, 128, across=128)
def streak(sheet):
    """Like every trail it runs from its head at the left."""
    sheet.fill(sheet.box(-1, 2, 129, 30), BLUE)
    sheet.fill(sheet.box(-1, 7, 129, 25), SKY)
    sheet.fill(sheet.area('-1 11, 110 16, -1 21'), WHITE)


@picture('fire', 1024, 256, across=256)
def fire(sheet):
    """A round head, and flames that lick backwards, to either side in turn."""
    aside = np.abs(sheet.y - 32)
    head = np.sqrt(1 - np.clip(1 - sheet.x / 28, 0, 1) ** 2)
    lick = np.clip((sheet.x - 16) / 24, 0, 1) * (((sheet.x - 1.3 * aside) / 38 + (sheet.y > 32) * 0.5) % 1 - 1)
    for size, length, colour in ((30, 256, RED), (23, 215, ORANGE), (14, 150, YELLOW), (7, 70, WHITE)):
        reach = size * head * np.sqrt(np.clip(1 - sheet.x / length, 0, 1)) * (1 + 0.3 * lick)
        sheet.fill(Shape(sheet, aside < reach), colour)


@picture('star', 384, across=100)
def star(sheet):
    sheet.inked(sheet.star(50, 53, 40, 19).grown(2), YELLOW, mix(GOLD, ORANGE, 0.5), outline=4)
