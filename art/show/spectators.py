"""The sheet of flat spectators: a column for each of eight people, and eight rows for each of the four levels of excitement,
which are four frames from the front and the same from behind.

Its channels are amounts, which the crowd's shader multiplies by each person's own colours: red of skin, green of shirt,
blue of white.
"""
from typing import NamedTuple

import numpy as np

from drawing import Sheet, mix
from sheets import save_grid

SKIN, SHIRT, WHITE, BLACK = (1, 0, 0), (0, 1, 0), (0, 0, 1), (0, 0, 0.07)
BROWN, GINGER, GREY, DENIM = (0.33, 0, 0), (0.62, 0, 0), (0.08, 0, 0.62), (0, 0.1, 0.12)
HEAD_Y, SHOULDER_Y = 55, 76


class Person(NamedTuple):
    hair: tuple
    style: str
    hat: str = ''
    shirt: str = 'hoops'
    face: str = ''
    holds: str = ''
    girth: float = 17


PEOPLE = [
    Person(BROWN, 'short', shirt='yoke', holds='finger'),
    Person(BLACK, 'short', 'bobble', 'scarf', holds='scarf'),
    Person(BLACK, 'bun', shirt='jacket', face='glasses', girth=15),
    Person(BROWN, 'short', 'cap', 'star', 'beard', girth=20),
    Person(BLACK, 'curls', shirt='star', holds='flag'),
    Person(GREY, 'bald', shirt='scarf', face='moustache', girth=19),
    Person(BROWN, 'long', 'bobble', 'yoke', holds='scarf', girth=15),
    Person(GINGER, 'short', 'cap', 'hoops', 'paint', girth=18),
]

# Elbow and hand of the arm on the left of the picture, the same on the right (mirrored), and how wide the mouth is open.
REST, CHIN, APART, CLAP = ((28, 95), (41, 108)), ((29, 97), (42, 73)), ((27, 95), (31, 79)), ((29, 96), (46, 83))
FIST, HIGH, WIDE = ((21, 72), (24, 52)), ((25, 55), (25, 33)), ((21, 58), (13, 38))
CLOSING, RISING, OPENING = ((28, 96), (39, 81)), ((22, 63), (24, 42)), ((23, 56), (19, 35))
LEVELS = [[(REST, REST, 0), (REST, CHIN, 0), (CHIN, REST, 0), (CLAP, CLAP, 0)],
          [(APART, APART, 0.3), (CLOSING, CLOSING, 0.3), (CLAP, CLAP, 0.3), (CLOSING, CLOSING, 0.3)],
          [(REST, FIST, 0.6), (REST, RISING, 0.8), (REST, HIGH, 1), (REST, RISING, 0.8)],
          [(HIGH, HIGH, 1), (OPENING, OPENING, 1), (WIDE, WIDE, 1), (OPENING, OPENING, 1)]]


def dim(colour, light):
    return tuple(amount * light for amount in colour)


def solid(s, shape, colour, light=1.0):
    """Lit from above, and throwing a little shade on what is painted already."""
    covered = s.paint[..., 3:].copy()
    s.fill(shape.moved(0, 1.5), (0, 0, 0), alpha=0.45, blur=1.3)
    s.paint[..., 3:] = covered
    s.fill(shape, dim(colour, light), dim(colour, light * 0.74))


def body(s, person, behind):
    torso = s.box(50 - person.girth, SHOULDER_Y - 6, 50 + person.girth, 122, 11)
    s.fill(s.box(51 - person.girth, 108, 49 + person.girth, 150, 5) - s.box(49, 126, 51, 150), DENIM, dim(DENIM, 0.4))
    s.fill(torso, SHIRT, dim(SHIRT, 0.55))
    trim = {'hoops': s.box(0, 88, 100, 93) | s.box(0, 97, 100, 100), 'yoke': s.box(0, 60, 100, 79) | s.box(0, 106, 100, 110),
            'star': s.text('7', 50, 102, 26) if behind else s.star(50, 92, 10, 4.5)}.get(person.shirt)
    if trim:
        s.fill(trim & torso, dim(WHITE, 0.9), dim(WHITE, 0.65))
    if person.shirt == 'jacket':
        s.fill(torso if behind else torso - s.box(44, 0, 56, 150), dim(DENIM, 1.7), DENIM)
    if person.shirt == 'scarf':
        scarf = s.box(38, 67, 62, 77, 5) if behind else s.box(38, 67, 62, 77, 5) | s.box(52, 72, 60, 104, 2)
        solid(s, scarf, WHITE, 0.9)
        s.fill(scarf & (s.box(0, 82, 100, 87) | s.box(0, 93, 100, 98)), dim(SHIRT, 0.6))


def head(s, person, mouth, behind):
    y = HEAD_Y
    mane = {'long': s.box(33, y - 16, 67, y + 23, 14), 'curls': s.oval(50, y - 6, 20, 18),
            'bun': s.oval(50, y - 18, 7)}.get(person.style)
    if mane:
        solid(s, mane, person.hair)
    skull = s.oval(50, y, 13.5, 15)
    solid(s, skull | s.oval(36.5, y + 1, 2.8, 3.6).doubled(), SKIN)
    if not behind:
        face(s, person, mouth, skull)
    bare = s.box(0, y + 10, 100, 150) if behind else s.oval(48, y + 5, 13.5, 13.5) | s.box(0, y, 100, 150)
    cut = s.oval(50, y - 2, 14.8, 15.2) - bare
    s.fill(cut & s.box(0, y - 6, 100, 150) if person.style == 'bald' else cut, dim(person.hair, 1.15), dim(person.hair, 0.8))
    if behind and mane:
        s.fill(mane, dim(person.hair, 1.1), dim(person.hair, 0.7))
    crown = s.oval(50, y - 4, 15.5, 15.5) & s.box(0, 0, 100, y - 6)
    if person.hat:
        solid(s, crown, SHIRT)
    if person.hat == 'bobble':
        solid(s, s.box(34, y - 11, 66, y - 5, 3) | s.oval(50, y - 22, 4.6), WHITE, 0.95)
    if person.hat == 'cap' and not behind:
        solid(s, s.oval(50, y - 7, 16.5, 3) | s.oval(50, y - 14, 3), WHITE, 0.9)


def face(s, person, mouth, skull):
    y = HEAD_Y
    if person.face == 'beard':
        s.fill(s.oval(50, y + 3, 13.6, 14.5) & s.box(0, y + 4.5, 100, 150), person.hair)
    if person.face == 'paint':
        s.fill(skull & s.box(0, 0, 50, 150), mix(SHIRT, WHITE, 0.15))
    s.fill(s.oval(44.6, y, 2.9, 3.1).doubled(), WHITE)
    s.fill(s.oval(45, y + 0.2, 1.7, 2.1).doubled(), BLACK)
    s.fill(s.line([(41.5, y - 4.2 - mouth), (47, y - 4.8 - mouth)], 1.3).doubled(), dim(person.hair, 0.7))
    s.fill(s.oval(50, y + 4.2, 2.2, 1.4), dim(SKIN, 0.68))
    lips = s.oval(50, y + 7.4, 5, 2.2 + 4 * mouth) & s.box(0, y + 7.2, 100, 150)
    s.fill(lips, (0.22, 0, 0))
    if mouth:
        s.fill(lips & s.box(0, 0, 100, y + 8.8), WHITE)
    if person.face == 'moustache':
        s.fill(s.oval(46.5, y + 6.4, 4.2, 1.7).doubled(), person.hair)
    if person.face == 'glasses':
        s.fill(s.ring(44.4, y, 5.2, 3.9).doubled(), BLACK)


def arms(s, person, left, right):
    sleeve = dim(DENIM, 1.7) if person.shirt == 'jacket' else SHIRT
    if person.holds == 'scarf' and left in (HIGH, OPENING, WIDE):
        x, y = left[1]
        scarf = s.line([(x, y - 3), (38, y - 8), (62, y - 8), (100 - x, y - 3)], 11)
        solid(s, scarf, SHIRT)
        s.fill(scarf & (s.box(30, 0, 37, 99) | s.box(44, 0, 50, 99)).doubled(), WHITE)
    for (elbow, hand), mirrored in ((left, False), (right, True)):
        def placed(shape):
            return shape.mirrored() if mirrored else shape

        x, y = hand
        raised = mirrored and y < 60
        if raised and person.holds == 'flag':
            s.fill(placed(s.line([(x, y), (x + 2, y - 31)], 2)), dim(WHITE, 0.8))
            solid(s, placed(s.area([(x + 2, y - 32), (x + 20, y - 28), (x + 38, y - 31), (x + 37, y - 11), (x + 19, y - 8),
                                    (x + 1, y - 12)])), SHIRT)
            s.fill(placed(s.star(x + 19, y - 19, 7.5, 3.3)), WHITE)
        solid(s, placed(s.line([(54 - person.girth, SHOULDER_Y + 1), elbow, hand], 10)), sleeve, 0.95)
        solid(s, placed(s.oval(x, y, 5.4)), SKIN)
        if raised and person.holds == 'finger':
            solid(s, placed(s.box(x - 9, y - 13, x + 9, y + 5, 5) | s.box(x + 1, y - 29, x + 9, y, 4)), mix(SHIRT, WHITE, 0.25),
                  1.15)


def cell(person, pose, behind):
    left, right, mouth = pose
    s = Sheet(100, 150, across=100, samples=2)
    if behind:
        arms(s, person, left, right)
    body(s, person, behind)
    head(s, person, mouth, behind)
    if not behind:
        arms(s, person, left, right)
    s.paint[..., :3] *= (1.08 - 0.0035 * np.abs(s.x - 42))[..., None]
    return s


save_grid('spectators', [cell(person, pose, behind)
                         for poses in LEVELS for behind in (False, True) for pose in poses for person in PEOPLE], len(PEOPLE))
