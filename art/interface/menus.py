"""The stadium behind all menus, and the small signs of menus and popups."""
import numpy as np

from drawing import Shape, mix, polar, sprite
from palette import BLUE, GOLD, GREEN, ICE, NAVY, NIGHT, ORANGE, RED, SKY, STEEL, VIOLET, WHITE

HORIZON = 455


def stands(s, chance):
    """Tiers that curve round the far end, full of people who are out of focus."""
    bend = ((s.x - 640) / 640) ** 2 * 70
    height = HORIZON - 40 - s.y - bend * (HORIZON - s.y) / 300
    for low, high, light in (5, 105, 0.5), (128, 215, 0.32), (236, 300, 0.18):
        tier = Shape(s, (height > low) & (height < high))
        s.fill(tier, NIGHT, alpha=0.35, blur=4)
        for colour in SKY, BLUE, VIOLET, ICE, ORANGE:
            people = Shape(s, chance.random(s.x.shape) < 0.0008).grown(5)
            s.fill(people & tier, colour, alpha=light * 0.55, blur=3)
        ribbon = Shape(s, (height > high + 7) & (height < high + 14))
        s.fill(ribbon, SKY, alpha=light * 1.3, blur=2.5)
        s.fill(ribbon, BLUE, alpha=light * 1.6, blur=14)


def rink(s):
    ice = s.oval(640, 900, 1500, 900 - HORIZON)
    boards = ice.moved(0, -34) - ice
    s.fill(boards, mix(NAVY, ICE, 0.3), alpha=0.9, blur=2)
    s.fill(ice.moved(0, -37) - ice.moved(0, -32), SKY, alpha=0.8, blur=2)
    s.fill(ice.moved(0, -5) - ice, GOLD, alpha=0.55, blur=2)
    s.fill(ice, mix(BLUE, SKY, 0.35), mix(NAVY, BLUE, 0.3), blur=2)
    s.fill(s.oval(640, 560, 480, 80), ICE, alpha=0.5, blur=50)
    s.fill(s.oval(640, 590, 400, 72) - s.oval(640, 588, 386, 67), WHITE, alpha=0.35, blur=1.5)
    line = s.area(f'290 {HORIZON}, 312 {HORIZON}, -60 720, -150 720')
    s.fill(line.doubled() & ice, mix(BLUE, NIGHT, 0.25), alpha=0.6, blur=2)


def floodlights(s):
    for x, aim in (130, 520), (400, 600), (880, 680), (1150, 760):
        s.fill(s.area(f'{x - 14} 60, {x + 14} 60, {aim + 170} 600, {aim - 170} 600'), SKY, alpha=0.085, blur=14)
        s.fill(s.oval(x, 60, 70, 44), SKY, alpha=0.5, blur=30)
        s.fill(s.oval(x, 60, 22, 11), WHITE, alpha=0.9, blur=5)


@sprite(1280, 720, samples=1)
def menu_backdrop(s):
    everything = s.box(0, 0, 1280, 720)
    s.fill(everything, NIGHT, mix(NAVY, BLUE, 0.55))
    s.fill(s.oval(640, 380, 520, 200), BLUE, alpha=0.55, blur=90)
    stands(s, np.random.default_rng(3))
    rink(s)
    floodlights(s)
    edge = np.clip(np.hypot((s.x - 640) / 820, (s.y - 390) / 560) - 0.45, 0, 1)[..., None] ** 1.4
    s.paint += (np.array((*NIGHT, 1), np.float32) - s.paint) * edge


def sign(draw):
    return sprite(128, across=100, name=f'Sprites/Menu/{draw.__name__}', finer=True)(draw)


@sign
def cross(s):
    s.sticker(s.line('22 20, 78 76', 22) | s.line('78 20, 22 76', 22))


@sign
def plus(s):
    s.sticker(s.line('50 18, 50 78', 22) | s.line('20 48, 80 48', 22))


@sign
def tick(s):
    s.sticker(s.line('18 52, 40 74, 82 24', 19), mix(GREEN, WHITE, 0.3), GREEN)


@sign
def cog(s):
    wheel = s.oval(50, 48, 30)
    for degrees in range(0, 360, 45):
        wheel |= s.area([polar(50, 48, reach, degrees + turn) for reach, turn in ((26, -17), (42, -10), (42, 10), (26, 17))])
    s.sticker(wheel - s.oval(50, 48, 13))


@sign
def cup(s):
    bowl = s.area('50 12, 26 12, 25 52 44 58, 44 70, 32 74, 30 86, 50 86')
    s.sticker((bowl | s.line('26 21, 8 20 14 36, 19 46 31 46', 6)).doubled(), mix(GOLD, WHITE, 0.45), GOLD)


def cloud(draw):
    def make(s):
        shape = s.box(6, 42, 94, 76, 17) | s.oval(38, 40, 22) | s.oval(64, 42, 17)
        s.inked(shape, WHITE, mix(ICE, STEEL, 0.4), outline=2.5, drop=2)
        draw(s)
    return sprite(240, across=100, name=f'Sprites/Menu/{draw.__name__}', samples=3)(make)


def arrow(s):
    return s.area('43 46, 57 46, 57 68, 69 68, 50 90, 31 68, 43 68').grown(1)


@cloud
def cloud_save(s):
    s.inked(arrow(s), mix(GREEN, WHITE, 0.3), GREEN, outline=2.5)


@cloud
def cloud_update(s):
    s.inked(arrow(s).turned(180).moved(0, 36), mix(GOLD, WHITE, 0.3), ORANGE, outline=2.5)


@cloud
def cloud_clash(s):
    s.inked(s.area('50 44, 73 86, 27 86').grown(3), mix(RED, WHITE, 0.2), RED, outline=2.5)
    s.fill(s.line('50 57, 50 70', 6) | s.oval(50, 80, 3.5), WHITE)
