"""The mascots of the teams that one meets only on the arcade's ladders; crests.py paints them."""
from badges import LINE, badge, eye, hexagon, roundel, shield
from drawing import mix, polar
from palette import BLUE, GOLD, GREEN, ICE, NIGHT, ORANGE, RED, SKY, STEEL, VIOLET, WHITE, rgb

CREAM, BROWN, SKIN, COAL = rgb('#FFF0C8'), rgb('#8A4B22'), rgb('#F2B486'), rgb('#2C3350')


def dark(colour, by=0.5):
    return mix(colour, NIGHT, by)


def light(colour, by=0.35):
    return mix(colour, WHITE, by)


def glare(s, x, y, radius, brow=NIGHT):
    """Two eyes under brows that mean business; x is the left one's."""
    eye(s, x, y, radius)
    eye(s, 100 - x, y, radius, -0.25)
    s.fill(s.line([(x - 1.3 * radius, y - 1.3 * radius), (x + 1.25 * radius, y - 0.45 * radius)], 0.55 * radius).doubled(), brow)


def slits(s, x, y, colour):
    """Two narrow, glowing eyes."""
    s.inked(s.area(f'{x - 7} {y - 4}, {x + 7} {y + 2}, {x - 2} {y + 9} {x - 7} {y - 4}').doubled(), light(colour), colour, 1.3)
    s.fill(s.oval(x, y + 1.5, 1.3, 2.4).doubled(), NIGHT)


def muzzle(s, y, colour):
    """A cat's snarl below the nose at y."""
    s.inked(s.oval(50, y + 13, 9, 8), dark(RED), RED, outline=1.4)
    s.inked(s.area(f'42 {y + 9}, 47 {y + 9}, 44 {y + 18}').doubled(), WHITE, outline=0.8)
    s.inked(s.oval(42.5, y + 5, 8.5, 6).doubled(), colour, outline=1.3)
    s.fill(s.area(f'45 {y - 2}, 55 {y - 2}, 50 {y + 3}').grown(1.8) | s.line(f'50 {y}, 50 {y + 8}', 1.3), NIGHT)


def tiger(s, base, second):
    badge(s, roundel(s), mix(second, STEEL, 0.2), base)
    s.inked(s.oval(25, 24, 10).doubled(), base, outline=LINE)
    s.fill(s.oval(26, 25, 5).doubled(), CREAM)
    head = s.area('50 20, 24 20 19 44, 9 58, 18 60, 15 70, 27 70, 34 86 50 86').doubled()
    s.inked(head, mix(base, GOLD, 0.45), base, outline=LINE)
    s.fill(head & s.area('5 56, 28 54 40 62, 50 62, 50 90, 5 90').doubled(), WHITE, CREAM)
    stripes = (s.area('50 24, 36 25, 50 30') | s.area('50 32, 40 33, 50 37') | s.area('17 42, 29 48, 15 50')
               | s.area('12 54, 30 56, 16 61') | s.area('22 30, 33 34, 19 37'))
    s.fill(head & stripes.doubled(), NIGHT)
    glare(s, 38, 47, 5.2)
    muzzle(s, 59, WHITE)


def panda(s, base, second):
    badge(s, hexagon(s), base, second)
    s.inked(s.oval(25, 26, 12).doubled(), COAL, dark(COAL), outline=LINE)
    s.inked(s.oval(50, 50, 30, 28) | s.oval(50, 60, 34, 23), WHITE, ICE, outline=LINE)
    s.fill(s.line('39 46, 32 55', 16).doubled(), COAL)
    glare(s, 37.5, 48.5, 4.6, COAL)
    s.inked(s.line('8 78, 92 68', 5.5), light(GREEN, 0.4), GREEN, outline=1.4)
    s.inked(s.area('82 68, 82 52 96 49, 95 63 82 68'), light(GREEN), GREEN, outline=1.3)
    s.fill(s.line('19 74, 19.6 79.5', 1.3) | s.line('78 67, 78.6 72.5', 1.3), NIGHT)
    s.inked(s.oval(44, 67, 8, 6).doubled(), WHITE, outline=1.2)
    s.fill(s.area('45 60, 55 60, 50 64').grown(2.2) | s.line('50 63, 50 70', 1.3), NIGHT)


def penguin(s, base, second):
    badge(s, roundel(s), base, second)
    head = s.oval(50, 50, 29, 32)
    s.inked(head, light(COAL, 0.12), dark(COAL), outline=LINE)
    s.fill(head & (s.oval(39, 50, 12, 15).doubled() | s.oval(50, 68, 22, 15)), WHITE, ICE)
    s.inked(s.line('26 76, 50 90 74 76', 9) | s.line('66 82, 72 93', 8), light(RED, 0.15), RED, outline=1.6)
    glare(s, 39, 50, 5)
    s.inked(s.area('46 45, 30 32 8 24, 17 34, 6 38, 18 41, 11 49, 28 41 46 45').doubled(), light(second), second, outline=1.4)
    s.inked(s.area('50 54, 42 55 38 61, 46 66 50 75').doubled(), GOLD, ORANGE, outline=1.5)
    s.fill(s.line('39 61, 50 65 61 61', 1.1), NIGHT)


def lion(s, base, second):
    badge(s, shield(s), dark(base, 0.3), second)
    s.inked(s.star(50, 50, 45, 34, 13).grown(1), mix(ORANGE, BROWN, 0.35), dark(BROWN, 0.1), outline=LINE)
    s.fill(s.star(50, 50, 36, 27, 13), dark(BROWN, 0.25))
    s.inked(s.oval(31, 30, 6.5).doubled(), second, outline=1.5)
    s.inked(s.area('50 27, 28 26 28 48, 28 64 38 70, 40 82 50 82').doubled(), light(second), mix(second, ORANGE, 0.5), LINE)
    s.fill(s.line('45 48, 44 57', 1.2).doubled(), NIGHT)
    glare(s, 39, 46, 4.8)
    muzzle(s, 58, CREAM)


def shark(s, base, second):
    badge(s, roundel(s), base, second)
    hide = mix(STEEL, SKY, 0.35)
    fins = s.area('42 28, 44 10 58 3, 55 16 60 28') | s.area('26 56, 10 62 3 78, 18 74 30 74').doubled()
    s.inked(fins, hide, dark(hide, 0.3), outline=LINE)
    body = s.area('50 20, 24 24 20 56, 20 86 50 87').doubled()
    s.inked(body, light(hide, 0.2), dark(hide, 0.2), outline=LINE)
    s.fill(body & s.area('10 66, 50 32 90 66, 90 95, 10 95'), WHITE, ICE)
    mouth = s.area('27 65, 50 46 73 65, 68 81 50 81, 32 81 27 65')
    s.inked(mouth, dark(RED, 0.6), second, outline=1.5)
    for x, upper, lower in ((34, 59, 77), (42, 56, 81), (50, 55, 82), (58, 56, 81), (66, 59, 77)):
        teeth = s.area(f'{x - 4} {upper - 1}, {x + 4} {upper - 1}, {x} {upper + 9}')
        s.fill(mouth & (teeth | s.area(f'{x - 4} {lower}, {x + 4} {lower}, {x} {lower - 8}')), WHITE)
    glare(s, 35, 42, 4.6)


def toucan(s, base, second):
    badge(s, hexagon(s), second, base)
    body = s.area('40 20, 16 20 15 46, 14 72 30 84, 46 90 56 78, 60 60 54 40, 54 22 40 20')
    s.inked(body, light(COAL, 0.1), dark(COAL), outline=LINE)
    s.fill(body & s.area('50 24, 28 22 28 42, 30 62 42 72, 58 76 62 60'), WHITE, base)
    beak = s.area('48 23, 88 14 97 54, 84 46 76 50, 62 53 50 49, 45 36 48 23')
    s.inked(beak, base, ORANGE, outline=LINE)
    s.fill(beak & s.oval(96, 44, 15, 22), RED)
    s.fill(beak & s.box(40, 0, 54, 60), SKY)
    s.fill(s.line('49 40, 78 36 94 51', 1.4), NIGHT)
    eye(s, 38, 37, 5.6)
    s.fill(s.line('30 29, 45 34', 2.8), NIGHT)


def mammoth(s, base, second):
    badge(s, shield(s), dark(base, 0.2), second)
    s.inked(s.area('34 30, 10 20 9 42, 10 60 32 60').doubled(), BROWN, dark(BROWN, 0.3), outline=LINE)
    head = s.area('50 10, 45 15, 40 11, 38 18, 26 26 27 48, 28 62 40 68, 50 68').doubled()
    s.inked(head | s.line('50 56, 50 78, 51 90 61 85', 13), mix(BROWN, ORANGE, 0.4), BROWN, outline=LINE)
    for y in (62, 68, 74):
        s.fill(s.line(f'46 {y}, 50 {y + 2} 54 {y}', 1.1), NIGHT)
    s.inked(s.area('33 58, 28 76 18 72, 11 68 10 56, 2 74 14 83, 34 90 42 63').doubled(), WHITE, second, outline=1.7)
    glare(s, 39, 43, 4.8)


def centurion(s, base, second):
    badge(s, roundel(s), dark(base, 0.6), second)
    plume = s.oval(50, 40, 37, 35) & s.area('50 52, 0 32, 0 0, 100 0, 100 32')
    s.inked(plume, light(base, 0.2), base, outline=LINE)
    for degrees in range(-60, 61, 15):
        s.fill(plume & s.line([polar(50, 44, 20, degrees), polar(50, 44, 40, degrees)], 1.1), dark(base))
    helmet = s.area('50 22, 27 22 27 48, 27 60, 23 72, 42 90, 44 70, 50 70').doubled()
    s.inked(helmet, light(second, 0.45), mix(second, ORANGE, 0.6), outline=LINE)
    s.fill((s.area('31 48, 47 53, 47 64, 50 67, 50 84, 43 88, 42 61, 33 58')).doubled(), NIGHT)
    s.fill(s.area('35 52, 44 55, 37 57').grown(0.6).doubled(), WHITE)
    s.fill(s.line('28 42, 50 47', 1.4).doubled(), NIGHT)
    s.inked(s.star(50, 35, 6.5, 3), base, outline=1)


def longbeard(s, base, second):
    badge(s, shield(s), base, second)
    s.inked(s.area('30 44, 4 38 14 6, 17 27 35 29').doubled(), WHITE, CREAM, outline=LINE)
    s.inked(s.area('50 44, 28 44, 20 62, 27 64, 26 77, 35 76, 39 88, 44 86, 50 96').doubled(), second, dark(second, 0.2), LINE)
    s.inked(s.box(33, 42, 67, 62, 6), SKIN, outline=1.3)
    s.inked(s.oval(50, 69, 7, 5), dark(RED), outline=1.2)
    s.inked(s.area('50 58, 38 55 29 69, 42 69 50 63').doubled(), light(second), second, outline=1.3)
    glare(s, 41, 50, 4)
    s.inked(s.oval(50, 42, 24, 25) & s.box(0, 0, 100, 40), ICE, STEEL, outline=LINE)
    s.inked(s.box(24, 36, 76, 43, 2) | s.box(47, 16, 53, 56, 2.5), GOLD, mix(GOLD, ORANGE, 0.5), outline=1.4)


def corsair(s, base, second):
    badge(s, roundel(s), mix(base, STEEL, 0.2), second)
    s.inked(s.line('14 14, 76 84, 92 82', 5.5).doubled(), mix(BROWN, GOLD, 0.6), mix(BROWN, ORANGE, 0.4), outline=1.7)
    skull = s.oval(50, 45, 25, 24) | s.box(37, 58, 63, 80, 5)
    s.inked(skull, WHITE, mix(CREAM, STEEL, 0.25), outline=LINE)
    s.inked(s.area('73 36, 88 34 92 46, 82 46 76 40, 84 48 81 57, 74 50 73 36'), second, outline=1.4)
    s.inked(s.oval(50, 45, 26, 25) & s.area('0 0, 100 0, 100 42, 50 33 0 42'), light(second, 0.15), second, outline=1.6)
    s.fill(s.oval(38, 29, 2) | s.oval(52, 26, 2) | s.oval(64, 32, 2), WHITE)
    s.fill(s.area('32 45, 46 50, 44 59 36 57, 30 54 32 45').doubled() | s.area('50 57, 46 65, 54 65'), NIGHT)
    s.fill(s.oval(39.5, 52, 2).doubled(), GOLD)
    s.fill(s.line('38 71, 62 71', 1.3) | (s.line('43.5 68, 43.5 77', 1.2) | s.line('50 68, 50 78', 1.2)).doubled(), NIGHT)


def pharaoh(s, base, second):
    badge(s, hexagon(s), dark(second, 0.45), base)
    cloth = s.area('50 13, 30 13 24 28, 9 62, 28 72, 29 88, 41 88, 50 70').doubled()
    s.inked(cloth, light(base, 0.3), base, outline=LINE)
    for y in range(22, 90, 10):
        s.fill(cloth & s.line(f'5 {y + 6}, 50 {y - 4}', 4.4).doubled(), second)
    s.inked(s.box(46, 70, 54, 90, 3), second, dark(second), outline=1.4)
    s.inked(s.area('50 33, 33 35, 32 58, 37 74 50 76').doubled(), light(base, 0.45), mix(base, ORANGE, 0.5), outline=1.7)
    s.inked(s.line('32 35, 50 30 68 35', 4) | s.oval(50, 25, 4, 7), light(RED, 0.2), RED, outline=1.2)
    glare(s, 41, 49, 4.2)
    s.fill(s.line('37 50, 33 51', 1.6).doubled() | s.line('47.5 60, 50 61.5 52.5 60', 1.3) | s.line('44 67, 56 66', 1.8), NIGHT)


def fox(s, base, second):
    badge(s, roundel(s), base, second)
    s.fill(s.oval(50, 44, 30), CREAM, alpha=0.25)
    head = s.area('50 30, 40 30, 30 12 16 6, 12 28 21 44, 7 60, 30 68 42 84, 50 89').doubled()
    s.inked(head, mix(second, GOLD, 0.3), second, outline=LINE)
    s.fill(s.area('21 16, 30 22 33 33, 25 38, 20 28 21 16').doubled(), dark(base))
    s.fill(head & s.area('4 60, 24 52 36 60, 44 66 46 80, 50 92, 4 92').doubled(), WHITE, CREAM)
    slits(s, 36, 51, GOLD)
    s.fill(s.oval(50, 81, 5.2, 4) | s.line('27 45, 44 52.5', 2.4).doubled(), NIGHT)
    s.fill(s.area('50 34, 53 41, 50 48, 47 41'), WHITE)


def dragon(s, base, second):
    badge(s, shield(s), dark(base, 0.65), second)
    s.inked(s.area('32 34, 16 28 17 4, 25 20 42 24').doubled(), CREAM, GOLD, outline=LINE)
    s.inked(s.area('30 38, 5 36, 15 47, 6 56, 18 58, 15 69, 34 62').doubled(), second, RED, outline=LINE)
    s.inked(s.area('50 12, 44 24, 28 26 25 46, 27 58 34 62, 30 84 50 86').doubled(), light(base, 0.3), base, outline=LINE)
    s.inked(s.area('36 73, 44 76, 39 88').doubled(), WHITE, outline=1.1)
    s.inked(s.oval(50, 67, 18, 10), light(base, 0.45), light(base, 0.1), outline=1.5)
    s.fill(s.line('41 64, 44 67', 3).doubled() | s.line('29 39, 46 48', 3).doubled(), NIGHT)
    slits(s, 37, 47, GOLD)
    for y in (27, 35):
        s.fill(s.area(f'50 {y - 3}, 54 {y + 3}, 46 {y + 3}'), second)


def kraken(s, base, second):
    badge(s, roundel(s), base, second)
    arms = (s.line('36 58, 16 70 10 54, 7 42 16 42', 8) | s.line('40 62, 32 82 20 80, 13 78 16 74', 8)
            | s.line('46 62, 48 90 36 90', 8)).doubled()
    s.inked(arms | s.oval(50, 34, 25, 26) | s.oval(50, 54, 21, 14), light(second, 0.3), dark(second, 0.15), outline=LINE)
    for x, y in ((11, 55), (16, 62), (24, 63), (29, 76), (22, 80), (44, 80), (40, 88)):
        s.fill(s.oval(x, y, 1.7).doubled(), CREAM)
    s.fill(s.oval(39, 21, 4) | s.oval(49, 16, 2.4) | s.oval(33, 30, 2.2), light(second, 0.7))
    glare(s, 39, 49, 6)
    s.fill(s.line('45 62, 50 59 55 62', 1.7), NIGHT)


def unicorn(s, base, second):
    badge(s, shield(s), mix(VIOLET, NIGHT, 0.35), base)
    for path, colour in (('44 24, 16 22 8 50, 20 44 30 48', base), ('34 36, 12 46 12 72, 22 62 32 62', GOLD),
                         ('32 52, 18 64 23 86, 30 78 40 76', second)):
        s.inked(s.area(path), light(colour), colour, outline=1.6)
    s.inked(s.area('53 27, 82 2, 64 35'), light(GOLD), ORANGE, outline=1.7)
    s.fill(s.line('61 21, 68 27', 1.1) | s.line('69 14, 73 18', 1.1), NIGHT)
    head = s.area('40 28, 38 11, 50 24, 62 26 68 40, 85 58, 88 72 74 72, 64 66 56 62, 54 74 62 84, 46 92 33 80, 24 50 40 28')
    s.inked(head, WHITE, mix(ICE, base, 0.2), outline=LINE)
    s.inked(s.area('44 22, 58 20 62 34, 50 36 44 22'), light(base), base, outline=1.3)
    eye(s, 57, 44, 4.8)
    s.fill(s.line('50 37.5, 63 42', 2.4) | s.oval(78, 60, 1.8) | s.line('68 63, 73 68 80 68', 1.3), NIGHT)


def phantom(s, base, second):
    badge(s, hexagon(s), base, second)
    sheet = s.area('50 11, 26 11 25 42, 16 42 8 32, 6 54 24 60, 24 76 17 86, 28 86 34 79, 38 92 44 88, 47 82 50 82').doubled()
    s.inked(sheet, WHITE, second, outline=LINE)
    s.fill(s.area('31 31, 46 39, 44 49 36 46, 29 42 31 31').doubled(), NIGHT)
    s.fill(s.oval(39, 41, 2.2).doubled(), second)
    s.fill(s.area('50 60, 45 55, 41 59, 32 52, 35 72 45 70, 47 67, 50 72').doubled(), NIGHT)


def owl(s, base, second):
    badge(s, roundel(s), light(base, 0.1), second)
    body = s.oval(50, 61, 31, 27)
    s.inked(body, mix(BROWN, ORANGE, 0.4), BROWN, outline=LINE)
    s.fill(s.oval(37, 58, 15).doubled() | body & s.oval(50, 88, 18, 14), CREAM)
    s.inked(s.oval(37, 58, 9).doubled(), GOLD, ORANGE, outline=1.3)
    s.fill(s.oval(38.5, 59, 4.6).doubled() | s.line('25 47, 48 55', 3.6).doubled(), NIGHT)
    s.fill(s.oval(40, 58, 1.5) | s.oval(63, 58, 1.5), WHITE)
    s.inked(s.area('50 60, 55 66, 50 77, 45 66'), GOLD, ORANGE, outline=1.3)
    hat = s.area('30 38, 38 22 46 6, 62 0 76 14, 64 11 60 17, 70 38')
    s.inked(hat | s.oval(50, 39, 38, 7), light(VIOLET, 0.15), dark(VIOLET, 0.25), outline=LINE)
    s.fill(hat & s.line('28 31, 50 38 72 31', 4.5), second)
    s.fill(s.star(49, 21, 5.5, 2.4), second)


def toadstool(s, base, second):
    badge(s, shield(s), dark(GREEN, 0.55), base)
    s.inked(s.area('50 44, 34 44, 26 66 30 80, 38 87 50 87').doubled(), CREAM, mix(CREAM, BROWN, 0.25), outline=LINE)
    glare(s, 41, 64, 4.8)
    s.fill(s.line('43 76, 51 81 58 74', 1.8), NIGHT)
    cap = s.area('50 8, 14 10 5 44, 8 54 24 52, 38 50 50 50').doubled()
    s.inked(cap, light(base, 0.15), dark(base, 0.15), outline=LINE)
    for x, y, radius in ((33, 24, 7), (60, 18, 5), (55, 37, 6.5), (78, 33, 7), (15, 41, 5.5), (33, 43, 3.2)):
        s.fill(cap & s.oval(x, y, radius, 0.85 * radius), second)


def comet(s, base, second):
    badge(s, roundel(s), base, second)
    for x, y in ((26, 26), (78, 66), (42, 18)):
        s.fill(s.star(x, y, 4, 1.2, 4), WHITE)
    s.inked(s.area('24 44, 44 28 62 8, 60 22, 95 4, 80 36, 94 33, 76 56 58 78'), second, BLUE, outline=LINE)
    s.fill(s.area('30 46, 56 29, 55 35, 80 18, 68 44, 75 43, 54 70'), WHITE, light(second))
    s.inked(s.oval(40, 61, 23), light(GOLD, 0.55), ORANGE, outline=LINE)
    eye(s, 31, 59, 5, -0.25)
    eye(s, 46, 61, 5, -0.25)
    s.fill(s.line('24 51, 36 56', 2.6) | s.line('41 57, 54 55', 2.6), NIGHT)
    s.inked(s.area('29 70, 38 74 50 71, 40 84 29 70'), WHITE, outline=1.2)


def automaton(s, base, second):
    teeth = s.area(polar(50, 50, 44 if step % 4 < 2 else 37, 9 * step - 4.5) for step in range(40))
    badge(s, teeth, dark(base, 0.55), second)
    s.inked(s.line('50 28, 50 14', 2.6) | s.box(18, 44, 82, 62, 3), STEEL, dark(STEEL, 0.3), outline=1.6)
    s.inked(s.oval(50, 13, 4.5), light(RED), RED, outline=1.5)
    s.inked(s.box(26, 26, 74, 66, 11) | s.box(31, 56, 69, 80, 5), WHITE, STEEL, outline=LINE)
    s.fill(s.area('30 38, 50 43, 50 55, 32 55').grown(1).doubled(), NIGHT)
    s.fill(s.area('34 43, 46 47, 44 52, 36 52').doubled(), light(SKY), SKY)
    s.inked(s.box(37, 63, 63, 73, 2), second, ORANGE, outline=1.3)
    s.fill((s.line('43.5 63, 43.5 73', 1.2) | s.line('50 63, 50 73', 1.2) | s.oval(34, 32, 1.3)).doubled(), NIGHT)


def firebird(s, base, second):
    badge(s, shield(s), dark(VIOLET, 0.55), base)
    wing = s.area('46 48, 22 40 8 10, 2 30 13 40, 4 41, 10 53 21 54, 15 59, 28 68 46 64')
    s.inked(wing.doubled() | s.area('50 60, 42 64, 40 76 30 84, 40 85 44 80, 45 90 50 97').doubled(), second, base, outline=LINE)
    s.fill(s.area('44 54, 26 48 17 34, 18 54 42 60').doubled(), RED)
    body = s.area('50 76, 36 60 43 42, 38 32 42 24, 38 16 32 13, 42 12 46 17, 46 8 52 4, 52 14 58 19, 66 26 58 42, 64 60 50 76')
    s.inked(body, light(second), base, outline=LINE)
    s.inked(s.area('58 25, 72 24 72 39, 66 33 57 35'), WHITE, GOLD, outline=1.3)
    eye(s, 51.5, 29, 3.6)
    s.fill(s.line('46 24, 56 27.5', 2), NIGHT)


def monarch(s, base, second):
    badge(s, hexagon(s), base, second)
    s.inked(s.oval(25, 36, 8.5).doubled(), WHITE, outline=LINE)
    s.fill(s.oval(25.5, 36.5, 4).doubled(), STEEL)
    s.inked(s.area('50 28, 26 28 22 52, 16 66, 24 68, 30 88 50 88').doubled(), WHITE, mix(ICE, SKY, 0.3), outline=LINE)
    glare(s, 38, 51, 4.6)
    muzzle(s, 62, WHITE)
    s.inked(s.area('50 35, 33 36, 27 13, 40 22, 50 6').doubled(), light(GOLD, 0.4), ORANGE, outline=1.8)
    s.inked(s.oval(50, 26, 3.2, 4), light(RED), RED, outline=1)
    s.fill(s.oval(38.5, 29, 2).doubled(), BLUE)


BY_TEAM = {'SAF': tiger, 'BAM': panda, 'FLO': penguin, 'ACA': lion, 'COR': shark, 'RIO': toucan,
           'OLD': mammoth, 'SEV': centurion, 'SKA': longbeard, 'PLU': corsair, 'DUN': pharaoh, 'MOO': fox,
           'WYR': dragon, 'INK': kraken, 'PRI': unicorn, 'HOL': phantom, 'SPE': owl, 'FAI': toadstool,
           'FAR': comet, 'GEA': automaton, 'SUN': firebird, 'GLA': monarch}
