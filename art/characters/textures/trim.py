"""Paints the gear (gloves, skates, pads, sticks), in the colour channels of a kit, and the visor."""
import numpy as np
from PIL import Image

import palette
import skeleton
from geometry.mesh import bell, ramp
from textures import layout
from textures.canvas import Canvas, between
from textures.kits import BASE, BLACK, DARK, SECOND, WHITE

LEATHER, GREY, SILVER = (0, 0.12, 0.19), (0, 0.1, 0.27), (0, 0.06, 0.8)


def paint():
    canvas = Canvas(layout.PAD, WHITE)
    _gloves(canvas)
    _boot(canvas.area(layout.BOOT, LEATHER))
    canvas.area(layout.STEEL, (0, 0.1, 0.6))
    canvas.area(layout.CAGE, SILVER)
    _leg_pad(canvas.area(layout.LEG_PAD))
    _blocker(canvas.area(layout.BLOCKER))
    _mitt(canvas.area(layout.MITT_PALM), canvas.area(layout.MITT_BACK))
    _stick(canvas.area(layout.SKATER_STICK, LEATHER), skeleton.SKATER_STICK)
    _stick(canvas.area(layout.GOALIE_STICK, LEATHER), skeleton.GOALIE_STICK)
    return canvas.image()


def _gloves(canvas):
    canvas.area(layout.PALM, DARK)
    cuff = canvas.area(layout.CUFF, BASE)
    cuff.stripes(cuff.y, 0, (0.24, BLACK), (0.22, WHITE))
    canvas.area(layout.WRIST_ROLL, WHITE)
    canvas.area(layout.KNUCKLE_ROLL, SECOND)
    thumb = canvas.area(layout.THUMB, SECOND)
    thumb.stripes(thumb.y, 0.52, (0.09, WHITE))
    fingers = canvas.area(layout.FINGERS, SECOND)
    fingers.stripes(fingers.y, 0.4, (0.075, WHITE))
    fingers.shade(0.7 * sum(bell(fingers.x, gap, 0.0035) for gap in (-0.046, 0, 0.046)))


def _boot(boot):
    z, y = boot.x, boot.y
    boot.fill(z - 0.25 * (y - 0.1) > 0.175, GREY)
    boot.stripes(y + 0.55 * z, 0.125, (0.008, WHITE), (0.028, SECOND))
    # The laces run across the instep, which the side view sees as a slope from the toe cap to the tongue.
    up_instep, over_instep = (y - 0.17) * 0.7 - (z - 0.16) * 0.7, (y - 0.17) * 0.7 + (z - 0.16) * 0.7
    laced = between(up_instep, -0.005, 0.125) & (over_instep > -0.006)
    boot.fill(laced, BLACK)
    boot.fill(laced & (up_instep % 0.026 < 0.012), WHITE)
    boot.fill((y > 0.292) & (z > 0.05), WHITE)
    boot.fill(y < 0.088, BLACK)


def _leg_pad(pad):
    sweep = pad.y - 1.15 * pad.x
    pad.stripes(sweep, 0.2, (0.035, SECOND), (0.018, WHITE), (0.14, BASE))
    pad.fill(pad.y > 0.45, WHITE)
    pad.stripes(pad.y, 0.52, (0.07, SECOND))
    pad.stripes(pad.y - 0.4 * pad.x, 0.72, (1, BASE))
    pad.fill(pad.x > 0.122, BASE)
    for seam in (0.21, 0.45, 0.52, 0.59, 0.66):
        pad.shade(0.45 * bell(pad.y, seam, 0.004) + 0.12 * bell(pad.y, seam, 0.016))


def _blocker(board):
    board.stripes(board.y + 0.9 * np.abs(board.x), -0.1, (0.03, SECOND), (0.016, WHITE), (0.09, BASE))
    board.fill((np.abs(board.x) > 0.116) | ~between(board.y, -0.282, 0.12), BASE)


def _mitt(palm, back):
    for area in (palm, back):
        area.stripes(-area.x - 0.1 * area.y, 0.062, (0.014, SECOND), (1, BASE))
        area.stripes(area.x - 0.5 * area.y, 0.105, (0.014, SECOND), (1, BASE))
        web = between(area.x - 0.25 * area.y, -0.04, 0.085) & (area.y + 0.35 * area.x > 0.085)
        area.fill(web, DARK)
        area.fill(web & (np.minimum((area.x + area.y) % 0.036, (area.x - area.y) % 0.036) < 0.008), WHITE)
    palm.shade(0.4 * bell(palm.x - 0.25 * palm.y, 0.02, 0.004) * (palm.y < 0.075))


def _stick(area, stick):
    z, y = area.x, area.y
    heel = stick.heel[2]
    if stick is skeleton.GOALIE_STICK:
        area.stripes(z + 0.8 * np.abs(y), 0.14, (0.2, WHITE), (0.05, SECOND), (0.02, WHITE), (0.16, BASE), (0.02, WHITE))
    else:
        area.stripes(z + y, heel - 0.68, (0.02, WHITE), (0.3, SECOND), (0.02, WHITE))
    along_blade = ((z - heel) * stick.along_blade[2] + y * stick.along_blade[1]) / stick.blade_length
    # The blade's tape is dark: a white one is lost against the ice.
    area.stripes(along_blade, 0.1, (0.05, WHITE), (0.68, GREY), (0.05, WHITE))
    area.shade(0.55 * between(along_blade, 0.15, 0.83) * ramp((along_blade * 11 + y * 4) % 1, 0.2, 1))
    grip = z < stick.butt[2] + 0.2
    area.fill(grip, WHITE)
    area.shade(0.25 * grip * ramp((z * 40 + y * 20) % 1, 0.6, 1))


def visor():
    """Nearly clear, with a bright lower edge and a streak of reflected light."""
    glass = Canvas(layout.VISOR.size, palette.SKY, fine=2).area(layout.VISOR)
    shine = np.maximum(ramp(glass.y, 0.06, 0.03), 0.45 * bell(glass.x + 0.1 * glass.y, 0.25, 0.025))
    glass.fill(shine, palette.WHITE)
    opacity = np.maximum(0.04 + 0.5 * ramp(glass.y, 0.66, 1) + 0.3 * ramp(np.abs(glass.x - 0.5), 0.25, 0.5), 0.75 * shine)
    return Image.fromarray(np.round(np.dstack([glass.pixels, opacity]) * 255).astype('uint8')).reduce(2)
