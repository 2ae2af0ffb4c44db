"""Paints a look's skin texture: the face as seen from the front, hair, and plain skin."""
import numpy as np

import palette
from body.hair import beard_line
from body.head import EYE_X, EYE_Y, MOUTH_Y
from geometry.mesh import bell, ramp
from textures import layout
from textures.canvas import Canvas, between

INK, EYE_WHITE, TEETH = map(palette.rgb, ('#24141A', '#FBFAF6', '#FFFDF4'))
THROAT, TONGUE, BLUSH = map(palette.rgb, ('#4A1420', '#DD6470', '#E8584E'))


def paint(look):
    canvas = Canvas(layout.SKIN, look.skin, fine=2)
    face = canvas.area(layout.FACE)
    _complexion(face, look)
    for mark in look.marks:
        if callable(mark):
            mark(face, look)
        elif mark in MARKS:
            MARKS[mark](face, look)
    for side in (1, -1):
        _eye(face, look, side)
        _brow(face, look, side)
    _mouth(face, look)
    for mark in look.top_marks:
        mark(face, look)
    _hair(canvas.area(layout.HAIR, look.hair_colour), look)
    canvas.area(layout.RIBBON, palette.WHITE)
    return canvas.image()


def _shadow(look):
    return np.multiply(look.skin, (0.72, 0.52, 0.48))


def _complexion(face, look):
    x, y = np.abs(face.x), face.y
    flush = np.multiply(look.skin, 0.45) + np.multiply(BLUSH, 0.55 * look.skin[0])
    face.fill(0.42 * bell(x, 0.082, 0.03) * bell(y, -0.052, 0.022) + 0.4 * bell(x, 0, 0.022) * bell(y, -0.04, 0.018), flush)
    face.fill(0.4 * bell(x, EYE_X, 0.036) * bell(y, EYE_Y + 0.016, 0.022), _shadow(look))
    face.fill(0.6 * bell(x, 0, 0.024 * look.head.nose_width) * bell(y, -0.061, 0.005), _shadow(look))


def _eye(face, look, side):
    mood = look.expression
    width, height = 0.029 * mood.eyes, 0.026 * mood.eyes
    x, y = (face.x * side - EYE_X) / width, (face.y - EYE_Y) / height    # x grows towards the temple
    arch = np.sqrt(np.clip(1 - x * x, 0, 1))
    lid = 1 - 2 * mood.lids + 0.34 * mood.frown * (x - 0.35) - 0.16 * x * x
    top, bottom = np.minimum(arch, lid), np.maximum(-0.7 * arch, -0.7 + mood.squint * (0.42 - 0.3 * x * x)) + 0.08 * x
    opening = between(y, bottom, top) & (np.abs(x) < 1)
    face.fill(0.55 * (between(y, top, arch + 0.14) & (np.abs(x) < 0.98)), _shadow(look))
    face.fill(0.7 * (between(y, bottom - 0.09 * arch, top) & (np.abs(x) < 1)), _shadow(look))
    face.fill(opening, EYE_WHITE)
    reach = np.hypot((x + 0.1) * width, (y - 0.02) * height) / (0.0168 * mood.eyes)
    face.fill(opening & (reach < 1), np.multiply(look.iris, 0.4))
    face.fill((opening & (reach < 0.86)) * (0.45 + 0.55 * ramp(y, 0.4, -0.3)), look.iris)
    face.fill(opening & (reach < 0.52), INK)
    face.fill(opening * 0.3 * ramp(top - y, 0.4, 0.1), INK)
    face.fill(opening & face.oval(side * (EYE_X - 0.003) - 0.006, EYE_Y + 0.005, 0.0042), palette.WHITE)
    weight = (0.24 if 'lashes' in look.marks else 0.15) * (0.8 + 0.3 * x)
    grown = (x / (1 + weight * 0.7)) ** 2 + (y / (1 + weight)) ** 2 < 1
    face.fill(grown & between(y, np.maximum(top - 0.02, bottom), lid + weight) & ~opening, INK)
    if 'lashes' in look.marks:
        flick = (0.98, 0.1), (1.42, 0.68), (0.72, 0.66)
        face.fill(face.polygon([(side * (EYE_X + width * a), EYE_Y + height * b) for a, b in flick]), INK)


def _brow(face, look, side):
    mood = look.expression
    raised = mood.cocked if side > 0 else -0.2 * mood.cocked
    t = (face.x * side - 0.017) / 0.08
    slant = 0.015 * (mood.frown - 0.6 * raised) * (t - 0.85)
    arch = (0.008 + 0.004 * raised) * (1 - ((t - 0.55) / 0.5) ** 2)
    line = 0.05 + 0.03 * max(0, mood.eyes - 1.15) + 0.008 * raised + slant + arch
    half = 0.0072 * mood.brows * np.sqrt(np.clip(t * 14, 0, 1) * np.clip((1 - t) * 1.7, 0, 1))
    face.fill(np.abs(face.y - line) < half, np.multiply(look.hair_colour, 0.68))


def _mouth(face, look):
    mood = look.expression
    half = 0.05 * mood.mouth
    x, y = (face.x - 0.006 * mood.smirk) / half, face.y
    inside, fullness = np.abs(x) < 1, np.clip(1 - x * x, 0, 1)

    def upper_edge(x):
        return MOUTH_Y + 0.006 * mood.open + 0.015 * mood.smile * (x * x - 0.25) + 0.007 * mood.smirk * x
    top = upper_edge(x) + 0.0025 * mood.bow * (bell(np.abs(x), 0.4, 0.25) - bell(x, 0, 0.2))
    depth = 0.034 * mood.open * fullness ** (0.3 if mood.clenched else 0.65) * (1 + 0.3 * mood.smirk * x)
    depth *= 1 - mood.aside * ramp(x, 0.2, -0.4)
    bottom = top - depth
    lips = 'lips' in look.marks
    lip_colour = look.lipstick or np.multiply(look.skin, (0.9, 0.45, 0.52) if lips else (0.92, 0.68, 0.66))
    face.fill(0.45 * bell(y, bottom - 0.017, 0.005) * fullness ** 3, _shadow(look))
    upper_lip = (0.007 if lips else 0.003) * fullness + 0.006 * mood.bow * bell(np.abs(x), 0.26, 0.2)
    face.fill(inside & between(y, bottom - (0.011 + 0.006 * mood.bow) * fullness, top + upper_lip), lip_colour)
    face.fill(inside & between(y, bottom - 0.0021, top + 0.0016), THROAT)
    for side in (1, -1):
        dimple = np.hypot((x - side * 0.8) * half, y - upper_edge(side) + 0.003)
        outside = ramp((x * side - 1) * half + (y - upper_edge(side)) * 0.5, -0.004, 0.002)
        face.fill(0.9 * between(dimple, 0.2 * half, 0.2 * half + 0.003) * outside, _shadow(look))
    if mood.tongue:
        tip = 0.5 * half, upper_edge(0.5) - 0.009
        face.fill(face.oval(*tip, 0.0145, 0.0155) & (y < top), THROAT)
        face.fill(face.oval(*tip, 0.0125, 0.0135) & (y < top), TONGUE)
    if not mood.open:
        return
    cavity = inside & between(y, bottom, top)
    face.fill(cavity & face.oval(0.004, MOUTH_Y - 0.034, 0.026, 0.014), TONGUE)
    if 'toothless' in look.marks:
        return
    teeth = cavity & (mood.clenched | (y > top - 0.0135))
    if 'gap' in look.marks:
        teeth &= ~(between(x, 0.03, 0.27) & (y > top - 0.0135))
    face.fill(teeth, TEETH)
    face.fill(teeth * 0.3 * ramp(np.abs(x), 0.6, 1), THROAT)
    if mood.clenched:
        face.fill((teeth & (np.abs(y - top + depth * 0.53) < 0.0008)) * 0.5, THROAT)


def _hair(area, look):
    strands = np.sin(area.x * 88 + 2 * np.sin(area.x * 31) + area.y * 3)
    area.fill(0.3 * ramp(strands, 0.2, 1), np.multiply(look.hair_colour, 0.55))
    area.fill(0.3 * ramp(strands, -0.3, -1) * bell(area.y, 0.55, 0.3), np.add(look.hair_colour, 0.16))


def eye_shadow(code):
    """A mark: the lids in this colour."""
    def mark(face, look):
        size = look.expression.eyes
        reach = np.hypot((np.abs(face.x) - EYE_X - 0.006) / 0.036, (face.y - EYE_Y - 0.012) / 0.024) / size
        face.fill(0.85 * ramp(reach, 1.05, 0.7), palette.rgb(code))
    return mark


def _stubble(face, look):
    face.fill(0.3 * ramp(face.y - beard_line(face.x), 0.004, -0.012), np.multiply(look.hair_colour, 0.5) + 0.08)


def _freckles(face, look):
    for x, y in ((0.045, -0.036), (0.06, -0.046), (0.072, -0.034), (0.084, -0.047), (0.05, -0.055), (0.094, -0.035)):
        face.fill(0.7 * (face.oval(x, y, 0.0024) | face.oval(-x, y + 0.002, 0.0024)), _shadow(look))


def _warpaint(face, look):
    face.fill(between(np.abs(face.x), 0.04, 0.094) & (np.abs(face.y + 0.044 - 0.1 * np.abs(face.x)) < 0.0065), INK)


def _plaster(face, look):
    along, across = face.x + 0.25 * (face.y + 0.02), face.y + 0.02 - 0.25 * face.x
    face.fill((np.abs(along) < 0.032) & (np.abs(across) < 0.0075), TEETH)
    face.fill(0.3 * ((np.abs(along) < 0.01) & (np.abs(across) < 0.0055)), look.skin)


def _scar(face, look):
    along, across = face.y + 0.042, face.x + 0.078 + 0.35 * (face.y + 0.042)
    stitches = (np.abs(across) < 0.006) & (np.abs(np.abs(along) - 0.006) < 0.001)
    face.fill(stitches | (np.abs(across) < 0.0022 * (1 - (along / 0.02) ** 2)), _shadow(look))


# 'lashes', 'lips', 'gap' and 'toothless' are marks too: the eyes and the mouth draw them.
MARKS = {'stubble': _stubble, 'freckles': _freckles, 'warpaint': _warpaint, 'plaster': _plaster, 'scar': _scar}
