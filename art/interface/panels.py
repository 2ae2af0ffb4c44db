"""Boxes that the game stretches, and small marks. What is white here is tinted there."""
import numpy as np

from drawing import CORNER, grey, mix, polar, sprite
from palette import BLUE, ICE, NAVY, NIGHT, STEEL, WHITE


@sprite(64)
def plate(s):
    s.fill(s.box(0.5, 0.5, 63.5, 63.5, CORNER), WHITE)


@sprite(80)
def rim(s):
    s.fill(s.box(0.5, 0.5, 79.5, 79.5, CORNER + 8) - s.box(6.5, 6.5, 73.5, 73.5, CORNER + 2), WHITE)


@sprite(160)
def panel(s):
    body = s.box(24, 16, 136, 128, CORNER)
    s.fill(body.moved(0, 9), NIGHT, alpha=0.55, blur=7)
    s.inked(body, mix(NAVY, BLUE, 0.75), mix(NAVY, BLUE, 0.3))
    s.fill(body.grown(-4), mix(NAVY, BLUE, 0.08), mix(NAVY, NIGHT, 0.55))


@sprite(128)
def button(s):
    face = s.box(4, 4, 124, 112, CORNER)
    s.inked(s.box(4, 4, 124, 124, CORNER), grey(0.62), outline=3.5)
    s.fill(face, WHITE)
    s.fill(face & face.moved(0, 4), WHITE, grey(0.9))


@sprite(64)
def key_cap(s):
    s.inked(s.box(3, 3, 61, 61, 14), STEEL, outline=2.5)
    s.fill(s.box(3, 3, 61, 53, 14), WHITE, ICE)


@sprite(128)
def disc(s):
    s.fill(s.oval(64, 64, 63), WHITE)


@sprite(128)
def glow(s):
    s.fill(s.oval(64, 64, 63), WHITE, alpha=np.clip(1 - (np.hypot(s.x - 64, s.y - 64) / 63) ** 2, 0, 1) ** 2)


@sprite(96, across=100)
def chevron(s):
    s.sticker(s.line('38 20, 66 48, 38 76', 20))


@sprite(96, across=100)
def star(s):
    s.sticker(s.star(50, 52, 40, 20).grown(3))


@sprite(128, across=100)
def spinner(s):
    """Twelve dots that fade behind the brightest; the game turns it one dot at a time."""
    for step in range(12):
        s.fill(s.oval(*polar(50, 50, 39, -30 * step), 8.5 - 0.35 * step), WHITE, alpha=1 - step / 13)
