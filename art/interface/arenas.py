"""A picture for each building of the arena store, named after its item, and the crane that stands by one being built."""
from drawing import mix, polar, sprite
from goods import glint
from palette import BLUE, GOLD, GREEN, ICE, NAVY, NIGHT, ORANGE, RED, SKY, STEEL, VIOLET, WHITE

WOOD = mix(ORANGE, NIGHT, 0.35)
LAMP = mix(GOLD, WHITE, 0.5)
PINK = mix(RED, VIOLET, 0.4)
SLATE = mix(STEEL, NIGHT, 0.5)
FLOOR = 84


def building(name):
    def make(draw):
        def on_snow(s):
            solid(s, s.oval(50, FLOOR + 1, 47, 9), ICE)
            draw(s)
            glint(s, 91, 14, 5)
        return sprite(288, across=100, name=f'Sprites/Arenas/{name}', samples=2, finer=True)(on_snow)
    return make


def solid(s, shape, colour, outline=1.3):
    """Lit from above, with a line round it."""
    s.inked(shape, mix(colour, WHITE, 0.18), mix(colour, NIGHT, 0.2), outline=outline)


def windows(s, xs, top, width, height, colour=LAMP, radius=0.8):
    for x in xs:
        s.fill(s.box(x - width / 2, top, x + width / 2, top + height, radius), colour, mix(colour, ORANGE, 0.4))


def flag(s, x, foot, colour):
    s.fill(s.line(f'{x} {foot}, {x} {foot - 12}', 1.3), NIGHT)
    solid(s, s.area(f'{x} {foot - 12}, {x + 9} {foot - 9}, {x} {foot - 6}'), colour, outline=0.8)


def pine(s, x, height):
    for tier in range(3):
        foot, half = FLOOR - tier * height / 4, height * (0.26 - 0.05 * tier)
        solid(s, s.area([(x - half, foot), (x, foot - height / 2), (x + half, foot)]), mix(GREEN, NIGHT, 0.3), outline=1)


def sign(s, words, y, half_width, colour, size=10):
    solid(s, s.box(50 - half_width, y - size * 0.7, 50 + half_width, y + size * 0.7, 2.5), colour)
    s.inked(s.text(words, 50, y + size * 0.36, size), WHITE, LAMP, outline=0.7)


def awning(s, left, right, top, colour, stripes=6):
    width = (right - left) / stripes
    middles = [left + (stripe + 0.5) * width for stripe in range(stripes)]
    pieces = [s.box(x - width / 2, top, x + width / 2, top + 7) | s.oval(x, top + 7, width / 2, 3.5) for x in middles]
    whole = pieces[0]
    for piece in pieces[1:]:
        whole |= piece
    solid(s, whole, colour)
    for piece in pieces[1::2]:
        s.fill(piece, WHITE, ICE)


def jersey(s, x, y, size, colour):
    outline = (-4, -10), (-13, -5), (-10, 2), (-7, 0), (-7, 10), (7, 10), (7, 0), (10, 2), (13, -5), (4, -10), (0, -7)
    shirt = s.area([(x + dx * size, y + dy * size) for dx, dy in outline])
    solid(s, shirt, colour, outline=0.9)
    s.fill(shirt & s.box(0, y + 4 * size, 100, y + 7 * size), WHITE)


def stall(s, left, right, top, colour, stripes=6):
    """A counter under a striped roof."""
    solid(s, s.box(left + 3, top + 5, right - 3, FLOOR), NAVY)
    solid(s, s.box(left + 1, 67, right - 1, FLOOR + 1, 1), colour)
    solid(s, s.box(left - 1, 64, right + 1, 68, 1.5), ICE)
    awning(s, left - 2, right + 2, top, colour, stripes)


@building('stadium_01')
def barn(s):
    pine(s, 12, 40)
    pine(s, 89, 32)
    walls = s.area('50 24, 30 33, 21 52, 21 86, 50 86').doubled()
    solid(s, walls, mix(RED, WOOD, 0.35))
    for x in range(26, 78, 6):
        s.fill(walls & s.box(x, 0, x + 0.6, 100), NIGHT, alpha=0.25)
    solid(s, s.line('18 54, 28 32, 50 22, 72 32, 82 54', 5), WHITE)
    solid(s, s.box(37, 60, 63, 86), WOOD)
    s.fill(s.line('38 61, 62 85, 62 61, 38 85, 38 61, 62 61', 1.8), WHITE)
    solid(s, s.oval(50, 44, 6), LAMP)
    flag(s, 50, 20, BLUE)


@building('stadium_02')
def arena(s):
    for x in 12, 88:
        solid(s, s.line(f'{x} 60, {x} 28', 2), STEEL, outline=1)
        solid(s, s.box(x - 7, 20, x + 7, 29, 1.5), SLATE)
        windows(s, (x - 4, x, x + 4), 22, 3, 5)
    solid(s, s.oval(50, 50, 42, 16), ICE)
    solid(s, s.box(8, 50, 92, 86, 4), BLUE)
    windows(s, range(15, 90, 7), 58, 4.5, 9)
    solid(s, s.box(6, 48, 94, 54, 2), WHITE)
    windows(s, (38, 50, 62), 72, 9, 14, SKY)
    sign(s, 'METRO', 45, 19, RED)


@building('stadium_03')
def dome(s):
    cupola = s.oval(50, 64, 41, 38) & s.box(0, 0, 100, 64)
    solid(s, cupola, SKY)
    for width in 12, 28:
        s.fill(cupola & (s.oval(50, 64, width + 0.7, 38.5) - s.oval(50, 64, width - 0.7, 38)), WHITE)
    s.fill(cupola & s.box(0, 46, 100, 47.2), WHITE)
    solid(s, s.box(7, 63, 93, 86, 3), ICE)
    windows(s, range(15, 90, 10), 70, 6, 16, radius=3)
    solid(s, s.box(5, 60, 95, 66, 2), GOLD)
    solid(s, s.area('50 28, 39 28, 35 12, 44 19, 50 8').doubled(), GOLD)


@building('stadium_04')
def castle(s):
    stone = mix(STEEL, VIOLET, 0.15)
    solid(s, s.box(39, 32, 61, 70), stone)
    solid(s, s.area('35 33, 50 12, 65 33'), VIOLET)
    wall = s.box(20, 58, 80, 86)
    for x in range(29, 70, 9):
        wall |= s.box(x, 53, x + 5.5, 60)
    solid(s, wall, stone)
    for x in 18, 82:
        solid(s, s.box(x - 9, 44, x + 9, 86, 1), stone)
        solid(s, s.area(f'{x - 12} 45, {x} 24, {x + 12} 45'), VIOLET)
        flag(s, x, 25, RED)
        windows(s, [x], 52, 5, 10, radius=2.5)
    windows(s, [50], 38, 6, 11, radius=3)
    solid(s, s.box(40, 65, 60, 100, 10) & s.box(0, 0, 100, 86), ORANGE)
    flag(s, 50, 14, GOLD)


@building('stadium_05')
def street(s):
    for left, top, colour in (8, 32, SKY), (68, 24, GOLD), (27, 12, PINK), (48, 20, SKY):
        solid(s, s.box(left, top, left + 23, 84, 1), mix(NAVY, VIOLET, 0.4))
        for y in range(top + 4, 60, 7):
            windows(s, (left + 5, left + 11.5, left + 18), y, 3.4, 4, colour)
    solid(s, s.box(9, 68, 91, 87, 5), NAVY)
    s.fill(s.line('14 73, 86 73', 1.8), SKY)
    s.fill(s.line('14 81, 86 81', 1.8), PINK)
    s.fill(s.box(24, 48, 76, 72), PINK, alpha=0.9, blur=3)
    sign(s, 'NEON', 60, 23, PINK, size=14)


@building('stadium_06')
def harbour(s):
    s.fill(s.area('80 24, 40 10, 40 32'), LAMP, alpha=0.45, blur=1)
    tower = s.area('74 30, 86 30, 90 85, 70 85')
    solid(s, tower, WHITE)
    s.fill(tower & (s.box(0, 40, 100, 50) | s.box(0, 62, 100, 72)), RED)
    solid(s, s.box(75, 19, 85, 30), LAMP)
    solid(s, s.area('72 20, 80 10, 88 20'), RED)
    for x, top in (24, 28), (47, 18):
        solid(s, s.line(f'{x} 68, {x} {top - 3}', 1.6), WOOD, outline=1)
        sail = f'{x - 9} {top + 4}, {x + 8} {top + 4}, {x + 15} 48 {x + 10} 61, {x - 11} 61, {x - 5} 48 {x - 9} {top + 4}'
        solid(s, s.area(sail), WHITE)
        flag(s, x, top + 1, BLUE)
    solid(s, s.area('5 62, 20 67, 56 67, 68 62, 66 80 57 87, 18 87, 8 80 5 62'), WOOD)
    windows(s, range(20, 60, 9), 73, 4.5, 4.5, radius=2.2)


def seat_rows(s, rows, across, width, colour):
    """Each row further back stands a step higher."""
    for row in reversed(range(rows)):
        foot = FLOOR - 4 - row * 19
        solid(s, s.box(10 + 2 * row, foot - 2, 90 - 2 * row, FLOOR + 2, 1), SLATE)
        for place in range(across):
            x = 50 + (place - (across - 1) / 2) * (width + 3)
            solid(s, s.box(x - width / 2, foot - 20, x + width / 2, foot - 4, 4), colour, outline=1)
            solid(s, s.box(x - width / 2, foot - 7, x + width / 2, foot - 1, 2), mix(colour, WHITE, 0.25), outline=1)


@building('seats_01')
def bench(s):
    solid(s, s.box(21, 36, 27, 87, 1).doubled(), SLATE)
    for top in 38, 50:
        solid(s, s.box(13, top, 87, top + 9, 2), WOOD)
    solid(s, s.area('14 64, 86 64, 92 73, 8 73'), mix(WOOD, GOLD, 0.3))


@building('seats_02')
def folding_seats(s):
    seat_rows(s, 2, 4, 16, BLUE)


@building('seats_03')
def padded_seats(s):
    seat_rows(s, 3, 5, 12, RED)
    for x in 16, 48, 80:
        flag(s, x, 22, GOLD)


@building('seats_04')
def royal_box(s):
    solid(s, s.box(12, 28, 88, 84), NAVY)
    for x in 37, 63:
        solid(s, s.box(x - 10, 42, x + 10, 76, 9), GOLD)
        s.fill(s.box(x - 7, 45, x + 7, 76, 7), RED, mix(RED, NIGHT, 0.4))
    solid(s, s.area('10 28, 36 28, 30 50 17 56, 21 70, 10 70').doubled(), RED)
    solid(s, s.box(8, 67, 92, 87, 3), VIOLET)
    s.inked(s.text('VIP', 50, 83, 16), LAMP, GOLD, outline=0.9)
    solid(s, s.box(7, 24, 93, 31, 3), GOLD)
    solid(s, s.area('50 24, 40 24, 37 10, 45 16, 50 7').doubled(), GOLD)


def screen(s, left, top, right, bottom, words, size):
    solid(s, s.box(left, top, right, bottom, 3), SLATE)
    s.fill(s.box(left + 3, top + 3, right - 3, bottom - 3, 1.5), SKY, BLUE)
    s.inked(s.text(words, (left + right) / 2, (top + bottom) / 2 + size * 0.36, size), LAMP, GOLD, outline=1)


@building('jumbotron_01')
def flip_board(s):
    solid(s, s.box(27, 50, 32, 86).doubled(), WOOD)
    solid(s, s.box(17, 28, 83, 67, 3), mix(GREEN, NIGHT, 0.4))
    for x, score in (35, '3'), (65, '2'):
        solid(s, s.box(x - 11, 34, x + 11, 61, 2), WHITE, outline=1)
        s.fill(s.text(score, x, 56, 24), NIGHT)


@building('jumbotron_02')
def video_wall(s):
    solid(s, s.box(43, 60, 57, 84) | s.box(32, 81, 68, 87, 2), STEEL)
    screen(s, 9, 20, 91, 68, 'GOAL!', 23)


@building('jumbotron_03')
def centre_cube(s):
    s.fill(s.line('32 4, 32 26', 1.4).doubled(), NIGHT)
    solid(s, s.area('8 30, 26 24, 26 66, 8 60').doubled(), SLATE)
    s.fill(s.area('11 32, 23 28, 23 62, 11 58').doubled(), PINK, VIOLET)
    screen(s, 25, 22, 75, 67, '3:2', 24)
    solid(s, s.box(16, 16, 84, 23, 3) | s.box(24, 66, 76, 74, 3), RED)
    windows(s, range(30, 72, 8), 68.5, 3, 3, radius=1.5)


@building('jumbotron_04')
def halo(s):
    s.fill(s.line('20 26, 38 3', 1.4).doubled(), NIGHT)
    s.fill(s.area('22 60, 78 60, 90 86, 10 86'), LAMP, alpha=0.4, blur=1.5)
    band = s.oval(50, 30, 45, 13) | s.box(5, 30, 95, 58) | s.oval(50, 58, 45, 13)
    s.inked(band, PINK, VIOLET, outline=1.3)
    solid(s, s.oval(50, 30, 45, 13), GOLD)
    s.fill(s.oval(50, 30, 39, 9.5), NAVY, BLUE)
    s.inked(s.text('GOAL!', 50, 64, 21), WHITE, LAMP, outline=1)
    s.inked(s.star(14, 51, 6, 3).doubled(), LAMP, GOLD, outline=0.8)


@building('shop_01')
def scarf_stall(s):
    solid(s, s.line('22 85, 22 30, 78 30, 78 85', 3), WOOD)
    for x, colour in (33, RED), (50, BLUE), (67, ORANGE):
        scarf = s.box(x - 5.5, 27, x + 5.5, 62, 2)
        solid(s, scarf, colour, outline=1)
        s.fill(scarf & (s.box(0, 36, 100, 41) | s.box(0, 50, 100, 55)), WHITE)
    solid(s, s.box(16, 68, 84, 86, 2), WOOD)


@building('shop_02')
def kiosk(s):
    stall(s, 18, 82, 26, BLUE)
    jersey(s, 36, 51, 0.95, RED)
    jersey(s, 64, 51, 0.95, GOLD)


@building('shop_03')
def club_shop(s):
    solid(s, s.box(10, 28, 90, 86, 2), mix(RED, WOOD, 0.5))
    for x, colour in (26, BLUE), (74, RED):
        solid(s, s.box(x - 12, 52, x + 12, 79, 1), LAMP)
        jersey(s, x, 67, 0.8, colour)
    solid(s, s.box(43, 54, 57, 86, 1), SKY)
    awning(s, 7, 93, 41, GREEN, stripes=9)
    sign(s, 'CLUB', 28, 23, BLUE, size=14)


@building('shop_04')
def megastore(s):
    jersey(s, 50, 20, 1.5, RED)
    solid(s, s.box(7, 34, 93, 86, 3), ICE)
    for top in 48, 67:
        solid(s, s.box(11, top, 89, top + 16, 1), SKY, outline=1)
        for x, colour in zip((21, 40, 60, 79), (GOLD, BLUE, RED, GREEN, GOLD)[top % 2:]):
            jersey(s, x, top + 8, 0.58, colour)
    sign(s, 'MEGASTORE', 37, 35, VIOLET, size=11)


@building('food_01')
def cocoa(s):
    solid(s, s.box(22, 66, 78, 86, 2), WOOD)
    solid(s, s.box(18, 62, 82, 68, 2), mix(WOOD, GOLD, 0.3))
    solid(s, s.ring(65, 47, 9, 5), RED)
    solid(s, s.oval(48, 34, 14, 7), WHITE)
    solid(s, s.box(33, 35, 63, 61, 5), RED)
    s.fill(s.star(48, 48, 8, 4), WHITE)
    for x in 41, 54:
        s.fill(s.line(f'{x} 23, {x - 5} 19 {x} 15, {x + 5} 11 {x} 7', 2), WHITE, alpha=0.7)


@building('food_02')
def hot_dog_cart(s):
    s.fill(s.line('24 30, 24 62', 2).doubled(), NIGHT)
    awning(s, 14, 86, 20, RED, stripes=7)
    solid(s, s.box(16, 58, 84, 79, 3), GOLD)
    for x in 30, 70:
        solid(s, s.oval(x, 80, 8), SLATE)
        s.fill(s.oval(x, 80, 3), ICE)
    solid(s, s.box(28, 41, 72, 51, 5), mix(RED, WOOD, 0.4))
    solid(s, s.box(32, 47, 68, 57, 5), mix(GOLD, WOOD, 0.4))
    s.fill(s.line([(x, 44.5 + x // 4 % 2 * -2) for x in range(34, 68, 4)], 1.5), GOLD)


@building('food_03')
def burger_bar(s):
    stall(s, 12, 88, 42, RED, stripes=7)
    windows(s, (28, 50, 72), 55, 16, 8)
    bun = mix(GOLD, ORANGE, 0.6)
    solid(s, s.box(31, 34, 69, 41, 3.5), bun)
    solid(s, s.box(29, 29, 71, 35, 3), mix(WOOD, NIGHT, 0.4))
    solid(s, s.box(28, 26, 72, 29, 1.5), GREEN, outline=1)
    solid(s, s.oval(50, 25, 20, 15) & s.box(0, 0, 100, 25), bun)
    for x, y in (42, 18), (50, 15), (58, 19), (50, 21):
        s.fill(s.oval(x, y, 1.5, 0.9), WHITE)


@building('food_04')
def pizza_palace(s):
    solid(s, s.oval(50, 30, 24), mix(GOLD, WOOD, 0.5))
    s.fill(s.oval(50, 30, 20), LAMP, GOLD)
    for degrees in range(0, 360, 60):
        s.fill(s.oval(*polar(50, 30, 13, degrees), 3.6), RED)
    solid(s, s.box(8, 44, 92, 86, 2), mix(ICE, GOLD, 0.3))
    windows(s, (18, 34, 50, 66, 82), 66, 10, 20, ORANGE, radius=4)
    awning(s, 5, 95, 52, GREEN, stripes=11)
    sign(s, 'PIZZA', 43, 23, RED, size=13)


@sprite(192, across=100, name='Sprites/Arenas/crane', samples=2)
def crane(s):
    s.fill(s.line('18 26, 68 7, 92 26', 1.8) | s.line('22 30, 22 54', 1.8), NIGHT)
    solid(s, s.box(62, 8, 74, 92) | s.box(8, 24, 94, 33, 1) | s.box(52, 87, 84, 95, 2), GOLD, outline=2.4)
    s.fill(s.line([(64 + step % 2 * 8, 38 + step * 8) for step in range(7)], 1.6), NIGHT)
    solid(s, s.box(80, 30, 93, 43, 1), STEEL, outline=2.4)
    solid(s, s.box(6, 54, 40, 63, 1), RED, outline=2.4)
