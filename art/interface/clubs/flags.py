"""A flag for each country, named after it: simplified to read at the size of a thumbnail, and all of one shape."""
from drawing import Sheet, polar
from palette import NIGHT, WHITE

RED, BLUE, NAVY, GREEN = (0.85, 0.1, 0.17), (0.05, 0.33, 0.72), (0.06, 0.16, 0.45), (0.05, 0.56, 0.3)
YELLOW, BLACK, ORANGE, SKY, MAROON = (1, 0.8, 0.1), (0.08, 0.08, 0.1), (1, 0.58, 0.18), (0.1, 0.7, 0.82), (0.6, 0.16, 0.2)
WIDTH, HEIGHT = 90, 60


def rows(*colours):
    def draw(s):
        for i, colour in enumerate(colours):
            s.fill(s.box(0, HEIGHT * i / len(colours), WIDTH, HEIGHT), colour)
    return draw


def columns(*colours):
    def draw(s):
        for i, colour in enumerate(colours):
            s.fill(s.box(WIDTH * i / len(colours), 0, WIDTH, HEIGHT), colour)
    return draw


def cross(colour, width):
    half = width / 2
    return lambda s: s.fill(s.box(32 - half, 0, 32 + half, HEIGHT) | s.box(0, 30 - half, WIDTH, 30 + half), colour)


def area(path, colour):
    return lambda s: s.fill(s.area(path), colour)


def disc(x, y, radius, colour):
    return lambda s: s.fill(s.oval(x, y, radius), colour)


def stars(colour, radius, *places):
    def draw(s):
        for x, y in places:
            s.fill(s.star(x, y, radius, radius * 0.42), colour)
    return draw


def union(scale):
    def draw(s):
        w, h = WIDTH * scale, HEIGHT * scale
        field = s.box(0, 0, w, h)
        for colour, diagonal, upright in ((WHITE, 11, 0), (RED, 4, 0), (WHITE, 0, 19), (RED, 0, 11)):
            paths = (f'0 0, {w} {h}', f'0 {h}, {w} 0') if diagonal else (f'{w / 2} 0, {w / 2} {h}', f'0 {h / 2}, {w} {h / 2}')
            for path in paths:
                s.fill(s.line(path, (diagonal or upright) * scale) & field, colour)
    return draw


def shield(x, y, colour):
    def draw(s):
        shape = s.area(f'{x - 8} {y - 10}, {x + 8} {y - 10}, {x + 10} {y + 7} {x} {y + 12}, {x - 10} {y + 7} {x - 8} {y - 10}')
        s.fill(shape.grown(1.3), WHITE)
        s.fill(shape, colour)
    return draw


def chequers(s):
    for row in range(4):
        for column in range(row % 2, 4, 2):
            s.fill(s.box(37 + 4 * column, 19 + 4.4 * row, 41 + 4 * column, 23.4 + 4.4 * row), WHITE)


def maple_leaf(s):
    half = s.area('45 10, 41 18, 37 16, 39 29, 34 24, 33 27, 28 26, 30 33, 28 34, 37 41, 36 44, 44 43, 44 51, 45 51')
    s.fill(half.doubled(), RED)


def double_cross(s):
    s.fill(s.box(29, 22, 31, 38) | s.box(26, 25, 34, 27) | s.box(24.5, 29, 35.5, 31), WHITE)
    s.fill(s.oval(30, 38.5, 5, 3), BLUE)


def wheel(s):
    s.fill(s.ring(45, 30, 8.5, 7) | s.star(45, 30, 7.5, 1.6, points=12), NAVY)


def sun_and_eagle(s):
    s.fill(s.star(47, 25, 14, 9.5, points=20) | s.line('30 36, 47 52 64 36', 3.4) | s.box(7, 4, 11, 56), YELLOW)


def swirl_and_bars(s):
    s.fill(s.oval(45, 30, 14), RED)
    s.fill((s.oval(45, 30, 14) & s.box(0, 30, WIDTH, HEIGHT) | s.oval(52, 30, 7)) - s.oval(38, 30, 7), BLUE)
    for degrees in (56, 124, 236, 304):
        for radius in (21, 25, 29):
            middle = polar(45, 30, radius, degrees)
            s.fill(s.line([polar(*middle, 5.5, degrees + 90), polar(*middle, 5.5, degrees - 90)], 2.4), BLACK)


FLAGS = {
    'Austria': [rows(RED, WHITE, RED)],
    'Australia': [rows(NAVY), union(0.5), stars(WHITE, 8, (22, 45)), stars(WHITE, 4, (68, 11), (57, 27), (79, 23), (68, 50))],
    'Belarus': [rows(RED, RED, GREEN), area('0 0, 12 0, 12 60, 0 60', WHITE), stars(RED, 4, *((7, y) for y in range(8, 60, 11)))],
    'Canada': [columns(RED, WHITE, WHITE, RED), maple_leaf],
    'ChinaPR': [rows(RED), stars(YELLOW, 10, (17, 17)), stars(YELLOW, 3.3, (32, 7), (38, 14), (38, 23), (32, 30))],
    'Croatia': [rows(RED, WHITE, NAVY), shield(45, 29, RED), chequers],
    'CzechRepublic': [rows(WHITE, RED), area('0 0, 45 30, 0 60', NAVY)],
    'Denmark': [rows(RED), cross(WHITE, 9)],
    'Finland': [rows(WHITE), cross(NAVY, 16)],
    'France': [columns(NAVY, WHITE, RED)],
    'Germany': [rows(BLACK, RED, YELLOW)],
    'GreatBritain': [rows(NAVY), union(1)],
    'Guyana': [rows(GREEN), area('0 0, 90 30, 0 60', WHITE), area('0 2, 82 30, 0 58', YELLOW),
               area('0 0, 45 30, 0 60', BLACK), area('0 3, 40 30, 0 57', RED)],
    'Hungary': [rows(RED, WHITE, GREEN)],
    'India': [rows(ORANGE, WHITE, GREEN), wheel],
    'Italy': [columns(GREEN, WHITE, RED)],
    'Japan': [rows(WHITE), disc(45, 30, 18, RED)],
    'Kazakhstan': [rows(SKY), sun_and_eagle],
    'Latvia': [rows(MAROON, MAROON, WHITE, MAROON, MAROON)],
    'Lithuania': [rows(YELLOW, GREEN, RED)],
    'Netherlands': [rows(RED, WHITE, NAVY)],
    'Norway': [rows(RED), cross(WHITE, 15), cross(NAVY, 8)],
    'Poland': [rows(WHITE, RED)],
    'Russia': [rows(WHITE, BLUE, RED)],
    'Slovakia': [rows(WHITE, BLUE, RED), shield(30, 30, RED), double_cross],
    'Slovenia': [rows(WHITE, BLUE, RED), shield(24, 19, BLUE),
                 area('17 24, 20 18, 22 20, 24 14, 26 20, 28 18, 31 24, 24 28', WHITE)],
    'SouthKorea': [rows(WHITE), swirl_and_bars],
    'Sweden': [rows(BLUE), cross(YELLOW, 12)],
    'Switzerland': [rows(RED), area('39 12, 51 12, 51 48, 39 48', WHITE), area('27 24, 63 24, 63 36, 27 36', WHITE)],
    'Ukraine': [rows(BLUE, YELLOW)],
    'UnitedStates': [rows(*(RED, WHITE) * 6, RED), area('0 0, 40 0, 40 32.3, 0 32.3', NAVY),
                     stars(WHITE, 2.4, *((x, y) for x in range(7, 40, 7) for y in range(7, 30, 7)))],
}

for country, layers in FLAGS.items():
    sheet = Sheet(144, 96, across=WIDTH)
    for layer in layers:
        layer(sheet)
    sheet.fill(sheet.box(0, 0, WIDTH, HEIGHT) - sheet.box(2, 2, WIDTH - 2, HEIGHT - 2, radius=5), NIGHT)
    sheet.paint *= sheet.box(0, 0, WIDTH, HEIGHT, radius=7).mask[..., None]
    sheet.save(f'Flags/{country}')
