"""The place behind each game mode's ladder: a skyline along a frozen water, which leaves the middle calm for the map."""
import math

import numpy as np

from drawing import polar
from landscape import (SHORE, WIDTH, arc, banks, blend, cloud, flakes, forest, hills, mountain, painted, pine, stars)
from palette import BLUE, GOLD, GREEN, NIGHT, ORANGE, RED, SKY, WHITE

WINDOW = '#FFE08A'


def pennant(p, x, y, ink):
    p.line([(x, y), (x, y - 26)], 1.6, '#3A2440')
    p.area([(x, y - 26), (x + 22, y - 21), (x, y - 15)], ink)


def cottage(p, x, size, wall):
    p.at(x, SHORE - 2, size)
    p.box(0, -46, 78, 0, blend(wall, NIGHT, 0.35))
    p.box(48, -98, 60, -60, '#6B3A3A')
    for puff in range(5):
        p.oval(56 + puff * puff * 2, -108 - puff * 13, 6 + puff * 2.5, 6 + puff * 2, WHITE, alpha=0.4 - puff * 0.07)
    p.area('-36 0, -36 -46, 0 -80, 36 -46, 36 0', wall, blend(wall, NIGHT, 0.15))
    p.area('0 -86, 52 -86, 88 -42, 42 -42', WHITE, '#C4DCF8')
    p.line('-43 -41, 0 -83, 43 -42', 7, WHITE)
    for left, top in ((-25, -34), (9, -34), (-8, -62), (50, -32)):
        p.glow(left + 8, top + 8, 28, 28, WINDOW, 0.45)
        p.box(left, top, left + 16, top + 16, WINDOW, ORANGE)
        p.line([(left + 8, top), (left + 8, top + 16)], 1.5, wall)


def barn(p, x, size):
    p.at(x, SHORE - 2, size)
    p.box(62, -150, 108, 0, '#A8B8D8', '#7080B0')
    p.area(arc(85, -150, 25, 26, -90, 90), WHITE, '#C4DCF8')
    p.area('-76 0, -76 -78, -48 -128, 0 -152, 48 -128, 76 -78, 76 0', '#E23A40', '#A81E34')
    for plank in range(-64, 65, 16):
        p.line([(plank, 0), (plank, -80)], 1, NIGHT, 0.2)
    p.line('-84 -70, -51 -131, 0 -156, 51 -131, 84 -70', 11, WHITE)
    p.box(-32, -62, 32, 0, WINDOW, ORANGE)
    p.line('-32 0, -32 -62, 32 -62, 32 0, -32 -62, 0 -62, 0 0, 0 -62, 32 -62, -32 0', 4, WHITE)
    p.oval(0, -104, 17, 17, WHITE)
    p.lamp(0, -104, 12, GOLD)
    pennant(p, 0, -160, BLUE)


def net(p, x, y, size):
    p.at(x, y, size)
    p.oval(0, 2, 62, 8, NIGHT, alpha=0.18)
    p.box(-45, -56, 45, -4, WHITE, alpha=0.3)
    for step in range(-40, 45, 8):
        p.line([(step, -56), (step, -4)], 0.8, WHITE)
        p.line([(-45, step * 0.6 - 30), (45, step * 0.6 - 30)], 0.8, WHITE)
    p.line('-46 0, -46 -57, 46 -57, 46 0', 5, RED)


def snowman(p, x, y, size):
    p.at(x, y, size)
    p.line('20 -58, 44 -44', 3, '#6B3A2A')
    p.line('40 -78, 52 -2, 76 0', 5, '#C8863C')
    for middle, radius in ((-22, 32), (-60, 23), (-92, 17)):
        p.oval(0, middle, radius, radius, WHITE, '#B4CCF0')
    p.line('-15 -77, 0 -70 16 -77, 20 -54', 7, RED)
    p.area(arc(0, -99, 18, 17, -90, 90), BLUE)
    p.area('0 -92, 20 -87, 0 -86', ORANGE)
    for eye in (-6, 6):
        p.oval(eye, -94, 2, 2, NIGHT)


def pond(p):
    p.sky('#2272E0', '#56B4F8', '#B4E4FF', '#FFF0D0')
    p.glow(520, 190, 520, 400, '#FFF8D8', 0.9)
    p.oval(520, 190, 46, 46, '#FFFCE8')
    for x, y, size in ((240, 190, 1.1), (860, 150, 0.9), (1330, 120, 1.2), (1800, 190, 1), (620, 260, 0.7)):
        cloud(p, x, y, size, WHITE, '#CFE6FF')
    for x, height in ((760, 270), (1420, 300), (60, 280), (1980, 290), (350, 250), (1090, 370), (1700, 340)):
        mountain(p, x, height, '#86A4E4', '#5C78C8', (WHITE, '#C0D4FA'))
    p.haze('#D8ECFF', 0.75, 260)
    forest(p, hills(p, 410, 20, '#E8F4FF', '#B4D0F4'), 230, 36, '#5C9CC0')
    forest(p, hills(p, 462, 14, WHITE, '#C8DEF8'), 90, 66, '#1F8078', WHITE)
    for x, size, wall in ((330, 0.9, '#E8A030'), (560, 1.05, '#3878D8'), (770, 0.8, '#C8503C'), (1290, 0.95, '#2FA070'),
                          (1500, 0.8, '#E8A030'), (1690, 1.05, '#9858C8')):
        cottage(p, x, size, wall)
    barn(p, 1040, 1.1)
    p.at()
    for post in range(100, WIDTH, 230):
        p.line([(post, SHORE), (post, SHORE - 56)], 3, '#5A3A38')
        wire = arc(post + 115, SHORE - 56, 115, 24, 90, 270)
        p.line(wire, 1, '#3A2440')
        for bulb, (x, y) in enumerate(wire[5:-4:3]):
            p.lamp(x, y + 2, 2.6, (RED, GOLD, GREEN, SKY)[bulb % 4])
    p.ice('#A4DCFA', '#2C84DC')
    banks(p, WHITE, '#A8C8F4')
    net(p, 1560, 600, 1)
    for x, y, height in ((60, 790, 400), (215, 800, 270), (1990, 780, 420), (1850, 800, 280)):
        pine(p, x, y, height, '#146C68', WHITE)
    snowman(p, 370, 810, 1.15)
    flakes(p, 260, WHITE)


def towers(p, count, tallest, wall, lit_share):
    for _ in range(count):
        half, height = p.any(18, 40), p.any(0.3, 1) * tallest
        p.at(p.any(0, WIDTH), SHORE)
        p.box(-half, -height, half, 0, wall, blend(wall, NIGHT, 0.15))
        p.box(-half / 2, -height - p.any(0, 22), half / 2, -height, wall)
        p.box(-half, -height, 3 - half, 0, '#FFB088', alpha=0.3)
        for y in np.arange(10 - height, -8, 13):
            for x in np.arange(7 - half, half - 8, 10):
                if p.any(0, 1) < lit_share:
                    p.box(x, y, x + 4, y + 6, WINDOW, alpha=p.any(0.4, 1))


def lattice_tower(p, x, size):
    p.at(x, SHORE, size)
    p.glow(0, -120, 130, 230, GOLD, 0.35)
    p.both_sides('0 -340, -4 -290, -8 -120 -72 0, -42 0, -30 -52 0 -54', '#FFC860', '#D88838')
    for y, half in ((-70, 44), (-140, 25), (-286, 9)):
        p.box(-half, y - 5, half, y + 5, '#7A3A48')
    p.line('-28 -76, 20 -104, -16 -134, -14 -146, 11 -172, -8 -198, 7 -224, -5 -250, 4 -278', 2, '#7A3A48')
    p.line('28 -76, -20 -104, 16 -134, 14 -146, -11 -172, 8 -198, -7 -224, 5 -250, -4 -278', 2, '#7A3A48')
    p.lamp(0, -340, 4, WHITE)


def pagoda(p, x, size):
    p.at(x, SHORE, size)
    p.line('0 -200, 0 -262', 3, GOLD)
    for storey in range(5):
        y, half = -storey * 42, 44 - storey * 6
        p.both_sides([(0, y - 42), (-half, y - 42), (-half, y), (0, y)], '#F04848', '#B82C48')
        p.box(-half / 2, y - 24, half / 2, y - 8, WINDOW, ORANGE)
        p.both_sides(f'0 {y - 56}, {-half * 0.8} {y - 34} {-half - 28} {y - 38}, {-half - 14} {y - 26} 0 {y - 28}',
                     '#2C4868', '#1C2C50')


def clock_tower(p, x, size):
    p.at(x, SHORE, size)
    p.both_sides('0 -190, -20 -190, -20 -66, -100 -66, -100 0, 0 0', '#F0B878', '#C08060')
    p.both_sides('0 -226, -27 -226, -27 -172, 0 -172', '#FFD090', '#D09068')
    p.both_sides('0 -305, -8 -262, -13 -262, -27 -226, 0 -226', '#4A5888', '#303868')
    for slit in range(-90, 91, 15):
        p.doorway(slit, -14, 3.5, 150 if abs(slit) < 16 else 38, WINDOW, '#A05850')
    p.lamp(0, -199, 19, WINDOW)
    p.line('0 -213, 0 -199, 10 -194', 2.5, NIGHT)


def domed_palace(p, x, size):
    for offset, share in ((-62, 0.55), (62, 0.55), (0, 1)):
        p.at(x + offset * size, SHORE - 70 * size, size * share)
        p.both_sides('0 -128, -2 -104, -62 -76 -36 -24, -36 0, 0 0', '#FFF0E4', '#D8B0C8')
    p.at(x, SHORE, size)
    p.both_sides('0 -86, -36 -86, -36 -72, -92 -72, -92 0, 0 0', '#FFE8DC', '#E0B8C8')
    for door, half, height in ((0, 20, 68), (-62, 12, 46), (62, 12, 46)):
        p.doorway(door, 0, half, height, '#8A4878', ORANGE)
    for side in (-118, 118):
        p.at(x + side * size, SHORE, size).both_sides('0 -172, -12 -152 -5 -144, -8 0, 0 0', '#FFF0E4', '#D8B0C8')


def big_wheel(p, x, size):
    p.at(x, SHORE, size)
    p.line(arc(0, -125, 105, 105, 0, 360), 4, '#FFD8F0')
    for spoke in range(16):
        end = polar(0, -125, 105, spoke * 22.5)
        p.line([(0, -125), end], 1.4, '#FFD8F0')
        p.lamp(*end, 6, (SKY, GOLD, RED, GREEN)[spoke % 4])
    p.line('-44 0, 0 -125, 44 0', 6, WHITE)


def balloon(p, x, y, size, ink):
    p.at(x, y, size)
    p.line('-9 50, -7 66, 7 66, 9 50', 1, NIGHT)
    p.box(-8, 64, 8, 76, '#8A4B22')
    for half, cloth in ((1, ink), (0.66, '#FFF0D8'), (0.28, ink)):
        p.area([(-10 * half, 52), *arc(0, 0, 40 * half, 42, -125, 125), (10 * half, 52)], cloth, blend(cloth, '#6A2470', 0.35))


def skyline(p):
    p.sky('#1C2478', '#6A3AA8', '#F0608C', '#FFC070')
    stars(p, 150, 200)
    p.glow(1180, 400, 800, 380, '#FFE090', 0.9)
    p.at().oval(1190, 290, 100, 100, '#FFF4C0', '#FFB060')
    for x, y, size in ((300, 210, 1.3), (820, 170, 0.8), (1480, 220, 1.2), (1900, 150, 0.9)):
        cloud(p, x, y, size, '#9850B0', '#FF9C98')
    towers(p, 60, 230, '#A85098', 0.1)
    p.haze('#FFA888', 0.55)
    towers(p, 44, 140, '#482C80', 0.4)
    big_wheel(p, 240, 1)
    clock_tower(p, 530, 1.05)
    pagoda(p, 770, 1)
    lattice_tower(p, 1010, 1.12)
    domed_palace(p, 1400, 1.05)
    p.at()
    for pylon in (1700, 1960):
        p.line(arc(pylon - 130, 310, 130, 130, 90, 180 if pylon == 1700 else 270), 3, '#FF7050')
        for rope in range(-120, 121, 15):
            p.line([(pylon + rope, 455), (pylon + rope, 310 + math.sqrt(130 ** 2 - (130 - abs(rope)) ** 2))], 1, '#FF7050')
        p.box(pylon - 8, 300, pylon + 8, SHORE, '#FF6848', '#B82C48')
        p.lamp(pylon, 298, 3, RED)
    p.line(arc(2090, 310, 130, 130, 180, 270), 3, '#FF7050')
    p.box(1560, 452, WIDTH, 463, '#E04848')
    for x, y, size, ink in ((660, 170, 0.8, RED), (1340, 160, 1.05, BLUE), (1620, 190, 0.6, GREEN), (400, 130, 0.45, ORANGE)):
        balloon(p, x, y, size, ink)
    p.ice('#E880A0', '#2C2880')
    banks(p, '#E8C0E8', '#6858B0')
    for x, y in ((250, 790), (1810, 790)):
        p.at(x, y).line('0 0, 0 -200', 8, '#1C1848')
        p.line('-38 -196, -34 -160 0 -164, 34 -160 38 -196', 5, '#1C1848')
        for side, height in ((-38, -204), (0, -222), (38, -204)):
            p.lamp(side, height, 13, WINDOW)


def pyramid(p, x, size):
    p.at(x, SHORE - 20, size)
    p.area('-190 0, 0 -210, 190 0', '#FFD888', '#F0A858')
    p.area('0 -210, 60 0, 190 0', '#C87848', '#B06048')
    for y in range(-190, 0, 17):
        half = (210 + y) * 190 / 210
        p.line([(-half, y), (half, y)], 1, '#8A4030', 0.3)
    p.area('-27 -180, 0 -210, 27 -180', '#FFF8C8', GOLD)


def temple(p, x, size):
    p.at(x, SHORE, size)
    p.box(-92, -110, 92, -16, '#7A4050', '#B06050')
    for column in range(-90, 91, 30):
        p.box(column - 8, -108, column + 8, -16, '#FFF4DC')
        p.box(column + 3, -108, column + 8, -16, '#D8B098')
    for step in range(3):
        p.box(-106 - 8 * step, -18 + 6 * step, 106 + 8 * step, -12 + 6 * step, '#FFF4DC', '#D8B098')
    p.area('-106 -104, -106 -120, -114 -122, 0 -164, 114 -122, 106 -120, 106 -104', '#FFF8E8', '#E8C8A8')
    p.area('-76 -126, 0 -154, 76 -126', '#C84040')
    p.oval(0, -137, 8, 8, GOLD)


def turret(p, x, ground, size, height, stone, roof):
    p.at(x, ground, size)
    p.both_sides([(0, -height), (-24, -height), (-24, 16 - height), (-19, 22 - height), (-19, 0), (0, 0)],
                 stone, blend(stone, '#402860', 0.35))
    p.both_sides(f'0 {-height - 74}, -10 {-height - 24} -31 {-height}, 0 {-height}', roof, blend(roof, NIGHT, 0.35))
    p.glow(0, 38 - height, 22, 26, WINDOW, 0.6)
    p.doorway(0, 48 - height, 5, 20, WINDOW, ORANGE)
    pennant(p, 0, -height - 72, GOLD)


def castle(p, x, ground, size, stone, roof):
    for offset, height in ((-42, 140), (46, 124), (0, 178)):
        turret(p, x + offset * size, ground, size, height, stone, roof)
    p.at(x, ground, size).box(-96, -62, 96, 0, stone, blend(stone, '#402860', 0.3))
    for tooth in range(-90, 90, 20):
        p.box(tooth, -72, tooth + 11, -61, stone)
    p.doorway(0, 0, 17, 46, ORANGE, WINDOW)
    for offset in (-100, 100):
        turret(p, x + offset * size, ground, size, 96, stone, roof)


def palm(p, x, ground, size):
    p.at(x, ground, size).line('0 0, -4 -60 16 -104', 7, '#7A4430')
    for reach, drop in ((-58, 22), (-46, -16), (-8, -36), (40, -26), (60, 8), (40, 36), (-30, 42)):
        tip = f'{16 + reach} {drop - 104}'
        p.area(f'16 -104, {16 + reach * 0.6} {drop / 2 - 134} {tip}, {16 + reach * 0.5} {drop / 2 - 112} 16 -102',
               '#48A048', '#1C6848')


def longship(p, x, y, size):
    p.at(x, y, size)
    p.oval(0, 2, 130, 9, WHITE, alpha=0.7)
    p.line('0 -20, 0 -176', 5, '#5A3020')
    for stripe in range(7):
        left = -63 + 18 * stripe
        p.area(f'{left} -160, {left + 18} -160, {left + 34} -110 {left + 20} -56, {left + 2} -56, {left + 16} -110 {left} -160',
               *(('#FFF4DC', '#E8C8A8') if stripe % 2 else ('#E83838', '#A82030')))
    p.area('-122 -84, -116 -34 -70 -34, 70 -34, 112 -36 110 -92, 122 -108 146 -90, 126 -84, 136 -4 76 2, -76 2, -134 -6 -122 -84',
           '#9A5830', '#582C20')
    for shield in range(7):
        p.oval(shield * 23 - 69, -28, 10, 10, (GOLD, BLUE, WHITE)[shield % 3])
        p.oval(shield * 23 - 69, -28, 3, 3, '#582C20')


def broken_column(p, x, y, size):
    p.at(x, y, size)
    p.area('-26 0, -24 -170, -8 -158, 4 -176, 24 -150, 26 0', '#FFE8C8', '#C89880')
    for flute in (-14, 0, 14):
        p.line([(flute, -146), (flute, 0)], 4, '#8A5060', 0.3)
    p.box(-38, -14, 38, 8, '#F0D0B0', '#B08070')


def ages(p):
    p.sky('#1C7C9C', '#68B8B0', '#FFD890', '#FF9C50')
    p.glow(760, 250, 700, 420, '#FFF4C0', 0.9)
    for ray in range(0, 360, 24):
        p.area([(760, 250), polar(760, 250, 1500, ray), polar(760, 250, 1500, ray + 10)], WHITE, alpha=0.06)
    p.oval(760, 250, 62, 62, '#FFFCE0')
    for x, y, size in ((260, 170, 1.1), (1080, 140, 0.9), (1560, 130, 0.8)):
        cloud(p, x, y, size, '#FFF8E0', '#FFC898')
    for x, height in ((120, 200), (1050, 220), (1500, 240), (2000, 230)):
        mountain(p, x, height, '#D08878', '#A06880', spread=1.6)
    p.at(1760, SHORE)
    for puff in range(8):
        p.oval(puff * puff * 3, -300 - puff * 24, 26 + puff * 8, 20 + puff * 5, '#98707C', '#C88878', 0.85 - puff * 0.09)
    p.glow(0, -290, 120, 100, ORANGE, 0.9)
    p.both_sides('0 -280, -36 -290, -90 -110 -300 0, 0 0', '#985868', '#6C4060')
    p.area('-36 -290, 0 -282, 36 -290, 50 -236, 28 -256, 20 -170, 4 -248, -18 -214, -24 -258, -46 -246', GOLD, RED)
    p.haze('#FFC080', 0.6)
    hills(p, 462, 14, '#F8C070', '#D88850')
    for x, size in ((600, 0.8), (390, 1.25)):
        pyramid(p, x, size)
    p.at().box(1090, 400, 1480, SHORE, '#F0C090', '#C88868')
    for pier in range(1110, 1480, 22):
        p.doorway(pier, 428, 6, 20, '#A06068')
    for pier in range(1122, 1480, 44):
        p.doorway(pier, SHORE, 15, 62, '#905060', '#E09860')
    p.area('1260 500, 1330 420 1450 416, 1580 420 1660 500', '#88A850', '#487848')
    castle(p, 1450, 428, 0.98, '#E0D0C8', '#D83840')
    temple(p, 960, 1.2)
    for x, size in ((160, 1), (215, 0.7), (700, 0.85), (765, 0.65), (1780, 0.8), (1900, 1)):
        palm(p, x, SHORE, size)
    p.ice('#F8C898', '#287C98')
    banks(p, '#FFF0D8', '#C89890')
    longship(p, 1730, 610, 0.85)
    for x, y, size in ((110, 780, 1.7), (260, 800, 0.9), (1960, 790, 1.5)):
        broken_column(p, x, y, size)


def island(p, x, y, size):
    p.at(x, y, size)
    p.area('-130 0, -104 44, -78 52, -52 104, -28 92, 4 156, 34 88, 62 96, 92 42, 130 0', '#7858B0', '#382470')
    p.area('20 0, 4 156, 34 88, 62 96, 92 42, 130 0', '#281860', alpha=0.45)
    p.oval(0, 0, 136, 15, '#70F0C0', '#209890')
    for fall in range(12):
        p.box(-76, 6 + fall * 16, -56, 22 + fall * 16, '#B0F4FF', alpha=0.85 - fall * 0.07)


def mushroom(p, x, ground, size, cap):
    p.at(x, ground, size)
    p.glow(0, -80, 130, 110, cap, 0.5)
    p.area('-15 0, -4 -40 -10 -80, 10 -80, 10 -40 17 0', '#F0E0FF', '#8870C0')
    p.oval(0, -78, 56, 10, blend(cap, WHITE, 0.6))
    p.area('-60 -80, -50 -130 0 -130, 50 -130 60 -80, 0 -92 -60 -80', blend(cap, WHITE, 0.2), blend(cap, NIGHT, 0.25))
    for spot, height, radius in ((-30, -104, 8), (2, -116, 6), (30, -102, 9), (-4, -97, 4)):
        p.oval(spot, height, radius, radius * 0.7, WHITE, alpha=0.85)


def crystals(p, x, ground, size, ink):
    p.at(x, ground, size).glow(0, -50, 130, 120, ink, 0.55)
    for offset, share in ((-30, 0.6), (32, 0.72), (0, 1)):
        p.at(x + offset * size, ground, size * share)
        p.both_sides('0 -130, -22 -96, -14 0, 0 0', blend(ink, WHITE, 0.55), blend(ink, NIGHT, 0.15))


def flying_dragon(p, x, y, size):
    p.at(x, y, size)
    p.area('-4 0, -20 -50 -62 -70, -50 -44 -64 -34, -42 -30 -44 -12, -28 -12 -24 6', '#382070')
    p.area('-120 10, -80 44 -34 4, 0 -12 30 -4, 44 -8 50 -28, 44 -42, 58 -34, 84 -24, 80 -17, 62 -16, 56 16 20 18, '
           '24 32, 8 20, -22 22, -30 36, -36 22, -84 52 -120 10', '#28145C')
    p.area('16 -2, 24 -50 2 -96, -6 -66 -32 -62, -20 -42 -34 -28, -14 -20 -14 2', '#28145C')


def realm(p):
    p.sky('#140C48', '#38208C', '#8840C0', '#F888D0')
    stars(p, 420, 400)
    p.at().glow(700, 230, 460, 420, '#D0B0FF', 0.85)
    p.oval(700, 230, 128, 128, '#FFF8F0', '#E0C0F8')
    for x, y, radius in ((650, 180, 24), (750, 270, 30), (760, 170, 13), (660, 290, 14)):
        p.oval(x, y, radius, radius, '#B898E8', alpha=0.3)
    flying_dragon(p, 700, 240, 1.05)
    for x, height in ((80, 260), (330, 210), (900, 170), (1400, 220), (1700, 250), (1960, 300)):
        mountain(p, x, height, '#7848C0', '#5030A0', ('#E0B8F8', '#A080E0'), spread=0.7)
    for x, y, size in ((480, 330, 1.2), (1480, 300, 1.1), (940, 370, 0.9)):
        cloud(p, x, y, size, '#C088E8', '#9850C8')
    p.haze('#F090D8', 0.6)
    for x, y, size in ((340, 240, 0.6), (1620, 250, 0.75), (1130, 335, 1.15)):
        island(p, x, y, size)
    castle(p, 1130, 332, 0.95, '#E8D8FF', '#30B8D8')
    turret(p, 1640, 248, 0.75, 96, '#E8D8FF', '#F050A8')
    crystals(p, 345, 240, 0.5, '#60F0FF')
    forest(p, hills(p, 474, 10, '#483098', '#302078'), 110, 58, '#2C2C88')
    for x in range(90, WIDTH, 170):
        mushroom(p, x + p.any(-50, 50), SHORE, p.any(0.3, 0.7), p.dice.choice(('#FF58B0', '#40E0F0', '#FFA040')))
    p.ice('#A868D8', '#1C1868')
    banks(p, '#B8A0F0', '#4838A0')
    mushroom(p, 110, 790, 2.3, '#FF58B0')
    mushroom(p, 290, 810, 1.1, '#40E0F0')
    crystals(p, 1950, 790, 2.1, '#50D8FF')
    crystals(p, 1770, 815, 1, '#F070F0')
    p.at()
    for _ in range(60):
        p.lamp(p.any(0, WIDTH), p.any(330, 840), p.any(1, 2.4), '#E8FF90')


def aurora(p, height, ink, phase):
    down, across = np.ogrid[:SHORE * p.fine, :WIDTH * p.fine]
    x = np.float32(across / p.fine)
    above = height + 55 * np.sin(x / 260 + phase) + 22 * np.sin(x / 93 + 2 * phase) - np.float32(down / p.fine)
    rays = 0.75 + 0.14 * np.sin(x / 9 + 3 * np.sin(x / 47)) + 0.11 * np.sin(x / 31)
    light = np.clip(above / 14, 0, 1) * np.exp(-np.abs(above) / (85 * rays)) * rays
    p.paint[:SHORE * p.fine] += light[..., None] * np.float32(blend(ink, NIGHT, 0.25))


def great_cup(p, x, ground, size):
    p.at(x, ground, size)
    p.glow(0, -110, 300, 260, GOLD, 0.8)
    for side in (-1, 1):
        p.line(f'{side * 52} -158, {side * 104} -168 {side * 86} -122, {side * 72} -96 {side * 36} -92', 9, '#F0A828')
    p.both_sides('0 -178, -64 -178, -62 -84 -12 -68, -6 -40 -36 -26, 0 -26', '#FFE070', '#F0A828')
    p.oval(0, -178, 64, 9, '#B86818', '#FFF0A8')
    p.line('-46 -160, -44 -116 -24 -94', 6, WHITE, 0.7)
    p.area([polar(0, -128, 11 if point % 2 else 25, point * 36) for point in range(10)], WHITE)
    p.both_sides('0 -28, -46 -28, -46 -12, -60 -12, -60 4, 0 4', '#5060A8', '#303878')


def brazier(p, x, ground, size):
    p.at(x, ground, size)
    p.glow(0, -150, 120, 130, ORANGE, 0.7)
    p.area('-26 -124, -34 -156 -12 -176, -10 -160 -2 -160, -6 -190 10 -208, 10 -180 24 -164, 34 -146 26 -124', ORANGE, '#FFF0A0')
    p.both_sides('0 -112, -16 -112, -20 -14, -32 -14, -32 0, 0 0', '#7888C8', '#404890')
    p.both_sides('0 -128, -42 -128, -34 -104 0 -102', '#FFE070', '#D88820')


def summit(p):
    p.sky('#060A2C', '#0C1C58', '#14488C', '#38A0C0')
    stars(p, 520, 430)
    aurora(p, 290, '#30F0A0', 0.6)
    aurora(p, 190, '#8848E8', 3.1)
    p.at(1560, 170).oval(0, 0, 54, 54, '#FFC890', '#B85878')
    p.line([(x, y - x * 0.25) for x, y in arc(0, 0, 104, 18, 32, 328)], 6, '#FFE8C8', 0.85)
    for x, height in ((480, 240), (1560, 230), (200, 310), (1830, 320), (740, 190), (1310, 200)):
        mountain(p, x, height, '#3860A8', '#203878', ('#C8F4F0', '#7098D8'), spread=0.95)
    p.haze('#58B0D8', 0.55)
    p.at()
    for lean in (-620, -300, 300, 620):
        p.area([(1024, 420), (1024 + lean - 60, 0), (1024 + lean + 60, 0)], '#FFF0B0', alpha=0.11)
    p.at(1024, SHORE).both_sides('0 -170, -84 -170, -120 -110, -160 -96, -210 -40, -300 0, 0 0', '#5880C8', '#2C4890')
    p.area('-84 -172, 84 -172, 116 -116, 78 -134, 56 -112, -50 -116, -80 -136, -120 -110', WHITE, '#A8C8F0')
    for step in range(14):
        half = 26 + step * 3.4
        p.box(-half, step * 12 - 168, half, step * 12 - 156, '#FFE8A0', '#C88838')
    great_cup(p, 1024, SHORE - 172, 1.08)
    for x in (*range(40, 800, 150), *range(1290, WIDTH, 150)):
        cloud(p, x, SHORE - p.any(0, 26), p.any(0.9, 1.3), '#C0E8F8', '#5890D0')
    for away, size in ((190, 0.42), (400, 0.5), (640, 0.58)):
        for side in (-1, 1):
            brazier(p, 1024 + side * away, SHORE, size)
    p.ice('#3890C0', '#0C1C60')
    banks(p, '#B0D8F8', '#3858A8')
    for x in (200, 1850):
        brazier(p, x, 790, 1.35)
    flakes(p, 120, '#FFE8A0')


if __name__ == '__main__':
    for seed, (place, landmark) in enumerate(((pond, 1060), (skyline, 1080), (ages, 1250), (realm, 960), (summit, 1024))):
        name = f'Sprites/Ladders/{place.__name__}'
        for painting in painted(place, seed):
            painting.save(name)
            if not painting.is_finer:
                painting.save_poster(f'{name}_poster', landmark)
