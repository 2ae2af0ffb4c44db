"""The seasons: each one's scenery, emblem and corner ornaments, and the signs of the pass that all share."""
import random

import numpy as np

from drawing import Shape, Sheet, grey, mix, polar, sprite
from goods import glint, puck
from ladders import aurora, balloon, big_wheel, palm, pennant
from landscape import SHORE, WIDTH, arc, banks, blend, cloud, flakes, forest, hills, mountain, painted, pine, stars
from palette import BLUE, GOLD, GREEN, ICE, NAVY, NIGHT, ORANGE, RED, SKY, STEEL, VIOLET, WHITE, rgb

POSTER = 960, 600
MINT, PINK, CREAM, WOOD = rgb('#5CF5C8'), rgb('#FF5CB0'), rgb('#FFF0D8'), rgb('#7A4430')
PALE_GOLD = mix(GOLD, WHITE, 0.55)
PARTY = GOLD, PINK, SKY, GREEN, ORANGE


def northern_lights(p):
    p.sky('#04102E', '#082A52', '#0F5F8C')
    stars(p, 420, 420)
    aurora(p, 250, '#30F0A8', 2.2)
    aurora(p, 340, '#7A5CFF', 0.4)
    for x, height in (120, 250), (420, 190), (900, 150), (1250, 230), (1560, 170), (1900, 270):
        mountain(p, x, height, '#1C5C8C', '#123C6C', ('#C8F8F0', '#6CB0D0'))
    p.haze('#2CB8B8', 0.45)
    forest(p, hills(p, 470, 10, '#A8E4EC', '#5CA8CC'), 110, 62, '#0C4858', '#C8F4F4')
    p.ice('#38B8C4', '#0C4C84')
    banks(p, '#D8F8F8', '#7CB8DC')
    for x, ground, height in (90, 760, 330), (270, 790, 220), (1960, 750, 340), (1790, 790, 210):
        pine(p, x, ground, height, '#0C5460', '#E0FAFA')
    flakes(p, 260, WHITE)


def galleon(p, x, size):
    p.at(x, SHORE + 2, size)
    for mast, top in (-62, -190), (4, -240), (70, -180):
        p.line(f'{mast} -30, {mast} {top}', 4, '#3A1420')
        p.area(f'{mast} {top}, {mast + 30} {top + 7}, {mast} {top + 15}', NIGHT)
        for share, half in (0.87, 24), (0.57, 33):
            y, drop = top * share, -top * 0.27
            p.area(f'{mast - half} {y}, {mast + half} {y}, {mast + half + 14} {y + drop / 2} {mast + half} {y + drop}, '
                   f'{mast} {y + drop - 10} {mast - half} {y + drop}, {mast - half + 12} {y + drop / 2} {mast - half} {y}',
                   CREAM, '#F0A070')
    p.line('100 -40, 165 -72', 4, '#3A1420')
    p.area('-122 -72, -78 -68, -72 -42, 70 -38, 122 -52, 108 -8 78 0, -90 0, -116 -20 -122 -72', '#6A2C28', '#30101E')
    for port in range(-80, 81, 26):
        p.lamp(port, -24, 3, GOLD)


def high_tide(p):
    p.sky('#3E1048', '#B82C48', '#FF7A3C', '#FFD070')
    stars(p, 90, 170)
    p.at().glow(700, 440, 640, 420, '#FFE8A0', 0.8)
    p.oval(700, 440, 130, 130, '#FFF8D0', '#FFC850')
    for x, y, size in (250, 250, 1.5), (1020, 230, 1.1), (1480, 300, 1.7), (1880, 190, 1.2), (520, 330, 0.8):
        cloud(p, x, y, size, '#FFB078', '#C8405C')
    for x, height in (60, 200), (300, 120), (1720, 130), (1980, 230):
        mountain(p, x, height, '#8C2C48', '#5C1C44', spread=1.6)
    p.haze('#FFB060', 0.4, 120)
    for x, size in (980, 0.95), (1400, 1.25), (470, 0.5):
        galleon(p, x, size)
    p.ice('#F89858', '#701C48')
    banks(p, '#FFD898', '#C87050')
    for x, ground, size in (110, 760, 3.4), (290, 790, 2.2), (1900, 750, 3.5), (1740, 800, 2.1):
        palm(p, x, ground, size)


def ringed_planet(p, x, y, size, lit, shaded):
    def ring(start, end):
        for reach, width in (1.9, 7), (1.65, 12):
            points = [(across, down - across * 0.28) for across, down in arc(0, 0, 100 * reach, 22 * reach, start, end)]
            p.line(points, width, blend(lit, WHITE, 0.5), 0.8)
    p.at(x, y, size).glow(0, 0, 260, 260, lit, 0.5)
    ring(-90, 90)
    p.oval(0, 0, 100, 100, lit, shaded)
    ring(90, 270)


def launch(p, x, y, size):
    p.at(x, y, size).glow(0, 90, 120, 220, ORANGE, 0.7)
    p.area('-14 50, -26 110 0 230, 26 110 14 50', PALE_GOLD, RED)
    p.both_sides('0 0, -26 6, -50 40 -46 72, -20 48, 0 48', RED, blend(RED, NIGHT, 0.3))
    p.both_sides('0 -110, -44 -50 -20 52, 0 52', WHITE, '#A8B8E8')
    p.both_sides('0 -110, -14 -92 -21 -70, 0 -70', RED, blend(RED, NIGHT, 0.3))
    p.oval(0, -30, 15, 15, NAVY)
    p.oval(0, -30, 11, 11, SKY, BLUE)


def star_voyage(p):
    p.sky('#080630', '#1C1468', '#4A30B8')
    for x, y, ink in (500, 260, PINK), (1150, 200, BLUE), (1600, 340, VIOLET), (850, 400, SKY):
        p.at().glow(x, y, 560, 300, ink, 0.55)
    stars(p, 800, 500)
    ringed_planet(p, 1330, 290, 1.05, '#FFB878', '#B83C88')
    p.at().oval(420, 300, 44, 44, '#A8F0FF', '#3858C8')
    p.oval(1800, 170, 26, 26, '#FFC8F0', '#8040B8')
    launch(p, 900, 280, 0.8)
    for x, height in (80, 170), (330, 110), (620, 70), (1130, 60), (1640, 120), (1930, 190):
        mountain(p, x, height, '#7868D8', '#40349C', spread=1.5)
    p.haze('#8CA0FF', 0.45, 110)
    p.ice('#7880F0', '#201878')
    banks(p, '#B8B0F8', '#5848B8')


def big_top(p, x, size, cloth):
    p.at(x, SHORE, size)
    for stripe in range(10):
        left, right = stripe * 26 - 130, stripe * 26 - 104
        ink = CREAM if stripe % 2 else cloth
        p.box(left * 0.92, -84, right * 0.92, 0, blend(ink, NIGHT, 0.35), ink)
        p.area(f'0 -200, {left * 0.35} -125 {left} -88, {left + 13} -66 {right} -88, {right * 0.35} -125 0 -200', ink)
    p.doorway(0, 0, 24, 62, '#FFE08A', ORANGE)
    for bulb in range(11):
        p.lamp(bulb * 26 - 130, -88, 2.6, GOLD)
    pennant(p, 0, -200, GOLD)


def firework(p, x, y, size, ink):
    p.at(x, y, size).glow(0, 0, 150, 150, ink, 0.5)
    for spark in range(22):
        reach = p.any(70, 100)
        p.line([polar(0, 0, reach * 0.4, spark * 360 / 22), polar(0, 0, reach, spark * 360 / 22)], 2, blend(ink, WHITE, 0.4), 0.8)
        p.lamp(*polar(0, 0, reach + 6, spark * 360 / 22), 2.2, ink)


def grand_carnival(p):
    p.sky('#1C0838', '#5C1468', '#C8348C', '#FF9078')
    stars(p, 240, 300)
    for x, y, size, ink in (480, 250, 0.9, GOLD), (960, 210, 0.7, SKY), (1560, 220, 1, PINK), (200, 170, 0.7, GREEN):
        firework(p, x, y, size, ink)
    balloon(p, 790, 290, 0.8, BLUE)
    balloon(p, 1840, 250, 1.1, RED)
    hills(p, 455, 14, '#7C2478', '#581860')
    p.haze('#FF80A0', 0.35, 120)
    big_wheel(p, 1300, 1.35)
    for x, size, cloth in (660, 1.05, RED), (1010, 0.65, BLUE), (1620, 0.85, VIOLET), (280, 0.7, BLUE), (1920, 0.6, RED):
        big_top(p, x, size, cloth)
    p.ice('#E870A8', '#501470')
    banks(p, '#FFE0F0', '#C070B8')
    for ink in PARTY:
        flakes(p, 60, ink)


def snowflake(s, x, y, size):
    flake = s.oval(x, y, size * 0.2)
    for degrees in range(0, 360, 60):
        flake |= s.line([(x, y), polar(x, y, size, degrees)], size * 0.17)
        fork = polar(x, y, size * 0.58, degrees)
        flake |= s.line([polar(*fork, size * 0.32, degrees - 52), fork, polar(*fork, size * 0.32, degrees + 52)], size * 0.14)
    s.inked(flake, WHITE, mix(MINT, SKY, 0.5), outline=min(size * 0.09, 2))


def anchor(s, x, y, size):
    def at(*points):
        return [(x + across * size, y + down * size) for across, down in points]
    bow = [polar(x, y + size * 0.15, size * 0.72, degrees) for degrees in range(100, 261, 10)]
    iron = s.line(at((0, -0.6), (0, 0.85)), size * 0.2) | s.line(at((-0.4, -0.35), (0.4, -0.35)), size * 0.18)
    iron |= s.ring(x, y - size * 0.76, size * 0.25, size * 0.11) | s.line(bow, size * 0.2)
    for side in -1, 1:
        iron |= s.area(at((side * 0.8, -0.05), (side * 0.98, 0.45), (side * 0.46, 0.33)))
    s.inked(iron, PALE_GOLD, ORANGE, outline=min(size * 0.09, 2))


def planet(s, x, y, size):
    across, down = (s.x - x) / size, (s.y - y + (s.x - x) * 0.35) / size
    away = across ** 2 + (down / 0.34) ** 2
    ring, ball = Shape(s, (away < 1.15) & (away > 0.6)), s.oval(x, y, size * 0.64)
    line = min(size * 0.08, 2)
    s.inked(ring, WHITE, SKY, outline=line)
    s.inked(ball, rgb('#FFC080'), rgb('#D8449C'), outline=line)
    front = Shape(s, down > 0)
    s.fill(ring.grown(line) & front & ball.grown(line * 1.2), NIGHT)
    s.fill(ring & front, mix(WHITE, SKY, 0.4), SKY)


def tent(s, x, y, size):
    def path(*points):
        return [(x + across * size, y + down * size) for across, down in points]
    walls = s.area(path((-0.72, 0.1), (0.72, 0.1), (0.82, 0.8), (-0.82, 0.8)))
    roof = s.area(path((0, -0.7), (0.35, -0.25), (0.95, 0.15), (-0.95, 0.15), (-0.35, -0.25)))
    s.inked(s.area(path((-0.03, -1.08), (0.42, -0.92), (0.04, -0.78), (0.04, -0.6), (-0.03, -0.6))), GOLD, outline=1.4)
    for cloth, stripes in (walls, np.cos((s.x - x) / size * 14)), (roof, np.cos(np.arctan2(s.x - x, s.y - y + size * 0.7) * 13)):
        s.inked(cloth, WHITE, CREAM, outline=1.8)
        s.fill(cloth & Shape(s, stripes > 0), mix(RED, WHITE, 0.15), RED)
    s.fill(s.area(path((0, 0.25), (0.26, 0.8), (-0.26, 0.8))), NIGHT)


def party_balloon(s, x, y, size):
    ink = PARTY[int(x + y) % len(PARTY)]
    s.fill(s.line([(x, y), (x + size * 0.1, y + size * 1.3), (x - size * 0.1, y + size * 1.7)], 0.9), CREAM)
    s.inked(s.oval(x, y, size * 0.72, size * 0.86) | s.oval(x, y + size * 0.9, size * 0.13), mix(ink, WHITE, 0.35), ink, 1.4)
    s.fill(s.oval(x - size * 0.26, y - size * 0.36, size * 0.14, size * 0.22), WHITE, alpha=0.8)


def doubloon(s, x, y, size):
    puck(s, x, y, size / 42)


def twinkle(s, x, y, size):
    s.inked(s.star(x, y, size, size * 0.46), PALE_GOLD, GOLD, outline=1.4)


def emblem(name, sign, upper, lower):
    """A medal over crossed sticks."""
    s = Sheet(400, 320, across=125, samples=3)
    x, y = 62.5, 50
    shaft = s.line('108 7, 30 86, 25 91 18 90, 7 87', 6.5)
    for stick in shaft, shaft.mirrored():
        s.inked(stick, WHITE, mix(ICE, STEEL, 0.6), outline=1.8)
    s.fill((shaft & s.box(11, 0, 21, 100)).doubled(), NAVY)
    s.inked(s.star(x, y, 46, 42, points=20), PALE_GOLD, ORANGE, outline=2, drop=1.5)
    field = s.oval(x, y, 35)
    s.inked(field, upper, lower, outline=1.8)
    s.fill(field & Shape(s, np.sin(np.arctan2(s.y - y, s.x - x) * 12) > 0), WHITE, alpha=0.14)
    sign(s, x, y + (3 if sign is tent else 0), 29)
    glint(s, 33, 19, 8)
    glint(s, 95, 76, 5)
    s.save(f'Sprites/Seasons/{name}/logo')


def corners(name, large, small):
    """A few of the season's things, scattered out of each corner."""
    dice = random.Random(name)
    things = (small, 68, 17, 11), (small, 18, 66, 12), (large, 29, 29, 23), (glint, 60, 48, 6), (glint, 88, 26, 4)
    for corner in 'top_left', 'top_right', 'bottom_left', 'bottom_right':
        places = [(x + dice.uniform(-2, 2), y + dice.uniform(-2, 2)) for _, x, y, _ in things]

        @sprite(256, across=100, name=f'Sprites/Seasons/{name}/{corner}', samples=2, finer=True)
        def scattered(s):
            for (thing, _, _, size), (x, y) in zip(things, places):
                thing(s, 100 - x if 'right' in corner else x, 88 - y if 'bottom' in corner else y, size)


def ticket(s, upper, lower):
    card = s.box(8, 24, 92, 76, 6) - s.oval(6, 50, 9) - s.oval(94, 50, 9)
    s.inked(card.turned(-12), upper, lower, outline=3, drop=2)
    s.fill((s.box(19, 29, 81, 71, 4) - s.box(20.5, 30.5, 79.5, 69.5, 3)).turned(-12), WHITE, alpha=0.7)


@sprite(256, across=100, name='Sprites/Seasons/elite_pass', samples=3, finer=True)
def elite_pass(s):
    ticket(s, PALE_GOLD, ORANGE)
    s.inked(s.area('33 63, 29 40, 41 49, 50 35, 59 49, 71 40, 67 63').turned(-12), mix(VIOLET, WHITE, 0.3), VIOLET, outline=2)
    glint(s, 84, 16, 10)


@sprite(192, across=100, name='Sprites/Seasons/free_pass', samples=3)
def free_pass(s):
    ticket(s, mix(SKY, WHITE, 0.4), BLUE)
    s.inked(s.star(50, 51, 15, 7).turned(-12), WHITE, ICE, outline=2)


@sprite(160, across=100, name='Sprites/Seasons/level')
def level(s):
    """In greys, for the game to colour."""
    s.inked(s.star(50, 53, 39, 26).grown(4), WHITE, grey(0.78), outline=4, drop=2)


@sprite(256, across=100, name='Sprites/Seasons/star')
def star(s):
    s.inked(s.star(50, 52, 40, 20).grown(4), PALE_GOLD, mix(GOLD, ORANGE, 0.7), outline=3.5, drop=2)
    for point in range(0, 360, 72):
        s.fill(s.area([(50, 52), polar(50, 52, 42, point), polar(50, 52, 22, point + 36)]), ORANGE, alpha=0.35)
    glint(s, 36, 38, 9)


@sprite(64, across=100, name='Sprites/Seasons/clock')
def clock(s):
    s.inked(s.oval(50, 50, 40), WHITE, mix(ICE, STEEL, 0.4), outline=7)
    s.fill(s.line('50 24, 50 52, 68 62', 10), NIGHT)


THEMES = {
    'NorthernLights': (northern_lights, snowflake, snowflake, '#1FB8B0', '#0A3468'),
    'HighTide': (high_tide, anchor, doubloon, '#E04838', '#581430'),
    'StarVoyage': (star_voyage, planet, twinkle, '#5A48D8', '#140E48'),
    'GrandCarnival': (grand_carnival, tent, party_balloon, '#D0349A', '#4A1060'),
}

for seed, (theme, (scenery, sign, trinket, light, dark)) in enumerate(THEMES.items()):
    for painting in painted(scenery, seed):
        painting.save(f'Sprites/Seasons/{theme}/scenery')
        painting.save_poster(f'Sprites/Seasons/{theme}/poster', WIDTH / 2, POSTER)
    emblem(theme, sign, rgb(light), rgb(dark))
    corners(theme, party_balloon if sign is tent else sign, trinket)
