"""A crest for each team: its mascot on a badge, in the colours of its home kit."""
import json

from PIL import Image

import mascots
from badges import LINE, badge, eye, hexagon, roundel, shield
from drawing import ASSETS, mix, polar, sprite
from palette import GOLD, ICE, NAVY, NIGHT, ORANGE, RED, STEEL, WHITE, rgb


def salamander(s, base, second):
    badge(s, shield(s), mix(base, NIGHT, 0.55), base)
    s.inked(s.area('50 84, 20 80 22 52, 22 40 17 30, 28 32 32 40, 30 18 54 4, '
                   '50 18 60 27, 64 20 76 18, 71 28 77 42, 86 78 50 84'),
            second, ORANGE, outline=LINE)
    head = s.area('50 42, 38 42 32 46, 20 54 23 64, 28 78 50 81').doubled() | s.oval(36, 47, 9.5).doubled()
    s.inked(head, mix(base, ORANGE, 0.15), mix(base, NIGHT, 0.15), outline=LINE)
    for x, y, radius in ((50, 47, 2.6), (50, 54, 1.8)):
        s.fill(s.oval(x, y, radius), second)
    eye(s, 36, 48, 6), eye(s, 64, 48, 6, -0.25)
    s.fill(s.line('29 41, 44 47', 3).doubled() | s.oval(45.5, 60, 1.2).doubled(), NIGHT)
    s.inked(s.area('31 64, 50 71 69 64, 64 76 50 76, 36 76 31 64'), WHITE, outline=1.3)


def narwhal(s, base, second):
    badge(s, roundel(s), base, second)
    tusk = s.area('58 44, 95 6, 67 52')
    s.inked(tusk, WHITE, GOLD, outline=LINE)
    for step in range(4):
        s.fill(tusk & s.line(f'{61 + 7 * step} {38 - 7 * step}, {74 + 7 * step} {42 - 7 * step}', 1.2), NIGHT)
    body = s.area('54 36, 76 38 76 58, 74 78 48 78, 22 77 18 46, '
                  '6 42 7 28, 16 29 21 36, 25 28 35 27, 35 41 27 46, 30 54 36 47, 43 36 54 36')
    s.inked(body, mix(second, WHITE, 0.3), mix(second, base, 0.4), outline=LINE)
    s.fill(body & s.area('80 60, 60 72 22 62, 22 90, 80 90'), WHITE, ICE)
    s.inked(s.area('48 64, 48 80 34 83, 33 72 38 64'), mix(second, base, 0.3), outline=1.4)
    eye(s, 59, 52, 5.5)
    s.fill(s.line('52 44.5, 65 49', 2.8) | s.line('57 63, 66 67 75 61', 1.8), NIGHT)


def marmot(s, base, second):
    badge(s, hexagon(s), base, second)
    fur, cream = mix(second, base, 0.55), mix(GOLD, WHITE, 0.7)
    s.inked(s.oval(27, 27, 9).doubled(), fur, outline=LINE)
    s.fill(s.oval(27, 27, 4.5).doubled(), second)
    s.inked(s.oval(50, 45, 27, 24) | s.oval(50, 60, 33, 22), mix(fur, cream, 0.15), mix(fur, second, 0.4), outline=LINE)
    s.fill(s.oval(50, 69, 15, 12), cream)
    s.inked(s.box(43.5, 64, 49.4, 79, 1.5).doubled(), WHITE, outline=1.3)
    s.inked(s.oval(41, 61, 10.5, 8).doubled(), cream, outline=1.3)
    s.fill(s.area('44 53, 56 53, 50 59').grown(2) | s.line('50 59, 50 66', 1.4), NIGHT)
    eye(s, 37, 44, 6), eye(s, 63, 44, 6, -0.25)
    s.fill(s.line('29 35.5, 44 40', 3.2).doubled() | (s.line('33 60, 20 58', 1) | s.line('33 64, 21 66', 1)).doubled(), NIGHT)


def bullfrog(s, base, second):
    badge(s, roundel(s), mix(base, NIGHT, 0.55), second)
    head = s.oval(50, 58, 39, 25) | s.oval(30, 34, 14).doubled()
    s.inked(head, mix(base, second, 0.45), base, outline=LINE)
    s.fill(head & s.area('8 56, 50 76 92 56, 92 90, 8 90'), mix(second, WHITE, 0.4), second)
    eye(s, 30, 34, 9.5), eye(s, 70, 34, 9.5, -0.25)
    s.fill((s.oval(30, 34, 11) & s.area('15 15, 45 15, 45 34, 15 25')).doubled(), mix(base, second, 0.3))
    s.fill(s.line('19 26.5, 42 33', 2.6).doubled() | s.line('17 58, 50 74 83 58', 2.8) | s.oval(45, 51, 1.6).doubled(), NIGHT)


def flamingo(s, base, second):
    badge(s, shield(s), second, base)
    neck = s.line('48 30, 28 30 31 46, 33 55 44 61, 56 70 47 80', 15) | s.oval(49, 31, 16, 14)
    tuft = s.area('44 18, 34 10 22 13, 30 17 30 21, 22 20 16 26, 26 27 30 33')
    s.inked(neck | tuft, mix(base, WHITE, 0.4), base, outline=LINE)
    beak = s.area('60 22, 80 24 85 38, 89 52 76 63, 77 46 59 41, 54 31 60 22')
    s.inked(beak, WHITE, mix(GOLD, WHITE, 0.5), outline=1.8)
    s.fill(beak & s.area('70 46, 90 36, 95 70, 70 70'), mix(NIGHT, STEEL, 0.3))
    s.fill(s.line('60 34, 78 36 80 48', 1.3), NIGHT)
    eye(s, 47, 30, 5.5)
    s.fill(s.line('40 22.5, 53 27', 2.8), NIGHT)


def anvil(s, base, second):
    badge(s, hexagon(s), mix(base, STEEL, 0.15), second)
    s.inked(s.area([(52, 46)] + [polar(52, 44, (19, 38, 17, 28)[i % 4], -78 + 13 * i) for i in range(13)]), GOLD, second,
            outline=1.6)
    iron = s.area('4 43, 30 43, 30 39, 89 39, 89 50, 68 52 66 61, 66 70 78 73, 78 81, 62 81, 53 74 44 81, 28 81, 28 73, '
                  '41 70 41 62, 40 57 30 57, 12 55 4 43')
    s.inked(iron, ICE, mix(STEEL, base, 0.3), outline=LINE)
    s.fill(iron & s.box(0, 0, 100, 45), WHITE)
    s.fill(s.star(53.5, 59, 7.5, 3.4), base)


def sparkplug(s, base, second):
    badge(s, roundel(s), mix(second, STEEL, 0.15), base)
    bolt = s.area('22 16, 38 46, 29 47, 42 74, 6 38, 18 37')
    s.inked(bolt.doubled(), mix(base, WHITE, 0.4), mix(base, ORANGE, 0.4), outline=1.8)
    s.inked(s.box(45, 5, 55, 16, 3) | s.box(41, 66, 59, 85, 2) | s.line('56 84, 56 92, 48 92', 3), ICE, STEEL, outline=LINE)
    for y in (73, 77.5, 82):
        s.fill(s.line(f'41 {y}, 59 {y - 2}', 1.3), NIGHT)
    s.inked(s.box(40, 14, 60, 21, 3.5) | s.box(38, 20, 62, 27, 3.5) | s.box(35, 26, 65, 58, 7), WHITE, ICE, outline=LINE)
    s.inked(s.box(31, 56, 69, 68, 2.5), base, ORANGE, outline=LINE)
    eye(s, 43, 39, 4.8), eye(s, 57, 39, 4.8, -0.25)
    s.fill((s.line('37.5 32, 48 36', 2.6) | s.line('41 56, 41 68', 1.2)).doubled() | s.line('43 48, 50 53 57 48', 1.8), NIGHT)


def gargoyle(s, base, second):
    badge(s, shield(s), base, second)
    stone = mix(STEEL, base, 0.12)
    s.inked(s.area('34 44, 20 34 4 33, 10 44 7 55, 15 54 17 65, 24 60 34 68').doubled(), second, mix(second, base, 0.5),
            outline=LINE)
    s.inked(s.area('32 38, 16 26 26 7, 28 22 43 28').doubled(), WHITE, STEEL, outline=LINE)
    s.inked(s.area('50 25, 32 26 27 42, 28 58, 35 76, 50 84').doubled(), mix(stone, WHITE, 0.4), mix(stone, NIGHT, 0.2),
            outline=LINE)
    s.inked(s.area('33 43, 46 49, 38 56 33 43').doubled(), GOLD, RED, outline=1.2)
    s.fill((s.line('30 40, 47 48', 3.4) | s.line('45 57, 48 59', 1.8) | s.area('50 65, 35 62, 38 75 50 76')).doubled(), NIGHT)
    s.inked(s.area('39 72, 40 60, 45 74').doubled(), WHITE, outline=0.9)


MASCOTS = {'EMB': salamander, 'PBN': narwhal, 'TUM': marmot, 'MOS': bullfrog,
           'TAF': flamingo, 'CGA': anvil, 'VOL': sparkplug, 'DSK': gargoyle, **mascots.BY_TEAM}

TEAMS = {team['abbreviation']: team
         for table in ('Teams', 'Opponents') for team in json.loads((ASSETS.parent / 'tables' / f'{table}.json').read_text())}

for abbreviation, team in TEAMS.items():
    sprite(256, across=100, name=f'Sprites/Crests/{abbreviation}', samples=3, finer=True)(
        lambda s: MASCOTS[abbreviation](s, rgb(team['home']['base']), rgb(team['home']['second'])))


@sprite(256, across=100, name='Sprites/Crests/Club', samples=3, finer=True)
def club(s):
    """The player's own, in colours that go with any kit."""
    badge(s, shield(s), NAVY, GOLD)
    s.inked(s.line('15 13, 74 83, 91 81', 6).doubled(), WHITE, STEEL, outline=1.8)
    s.inked(s.star(50, 48, 27, 13).grown(1.5), mix(GOLD, WHITE, 0.5), ORANGE, outline=LINE)


# By it Windows shows the program's file.
with Image.open(ASSETS / 'Sprites/Crests/Club.png') as crest:
    crest.save(ASSETS.parents[1] / 'desktop/Blueline.ico', sizes=[(side, side) for side in (256, 64, 48, 32, 24, 16)])
