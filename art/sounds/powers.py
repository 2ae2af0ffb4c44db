"""The great shots and the powers that change their own user. A wind-up is timed to the moments of its clip."""
import numpy as np

from stunts import boom, chime, run, splinters, whoosh
from synth import burst, decay, drive, line, mix, noise, ring, stadium, thump, tone, unit, wander
from voices import say

BRASS = 1, 0.8, 0.65, 0.5, 0.35, 0.25, 0.15, 0.1


def horn(pitch, seconds):
    held = line(seconds, (0, 0), (0.025, 1), (seconds * 0.8, 0.8), (seconds, 0))
    return unit(sum(tone(np.full(len(held), pitch * off), BRASS) for off in (0.997, 1.003))) * held


def clang(rng, pitch):
    modes = [(pitch * ratio, strength, life) for ratio, strength, life in
             ((1, 1, 0.09), (1.59, 0.8, 0.12), (2.76, 0.7, 0.08), (4.3, 0.5, 0.05), (6.9, 0.3, 0.03))]
    return unit(ring(rng, 0.8, modes, 0.02)) + 0.6 * burst(rng, 0.8, 1500, 9000, 0.004)


def crack(rng):
    return mix(0.3, (0, burst(rng, 0.2, 900, 9000, 0.008)), (0, thump(0.3, 320, 110, 0.02)))


def hero_rises(rng):
    fanfare = [(start, 0.5 * horn(392 * 2 ** (note / 12), held)) for start, note, held in
               ((0.2, 0, 0.1), (0.32, 5, 0.1), (0.44, 12, 0.5), (0.44, 9, 0.5), (0.44, -7, 0.5))]
    return stadium(mix(1.6, (0.15, whoosh(rng, 0.5, 0.15)), *fanfare, (0.85, whoosh(rng, 0.3, 0.24, 500, 5000))), 0.4)


def thunder_shot(rng):
    zap = tone(line(0.4, (0, 2600), (0.1, 500), (0.4, 120)), (1, 0.5, 0.4)) * decay(0.4, 0.07)
    return stadium(mix(1.9, (0, crack(rng)), (0, 0.5 * zap), (0.02, boom(rng, 1.8, 0.16)), *splinters(rng, 30)), 0.6)


def howitzer_aims(rng):
    ratchet = [(0.14 + tooth * 0.055, 0.4 * clang(rng, 900 + tooth * 70)[:2000]) for tooth in range(6)]
    whine = tone(line(0.55, (0, 160), (0.55, 900)), (1, 0.6, 0.4)) * line(0.55, (0, 0), (0.5, 0.3), (0.55, 0))
    return stadium(mix(1.3, *ratchet, (0.45, whine), (0.4, 0.6 * whoosh(rng, 0.62, 0.55, 200, 1500))), 0.3)


def howitzer_fires(rng):
    shell = 0.14 * tone(line(0.9, (0, 2300), (0.9, 800))) * line(0.9, (0, 0), (0.1, 1), (0.9, 0))
    return stadium(mix(1.6, (0, crack(rng)), (0, boom(rng, 1.4, 0.08)), (0.08, shell)), 0.7)


def rainbow_painted(rng):
    scale = [12 * (step // 5) + (0, 2, 4, 7, 9)[step % 5] for step in range(12)]
    harp = [(0.15 + start, note) for start, note in run(rng, scale, 392, 0.05)]
    return stadium(mix(1.7, *harp, (0.15, 0.5 * whoosh(rng, 0.6, 0.3, 2000, 8000))), 0.45)


def rainbow_flies(rng):
    """Longer than the longest flight, from the cast to its end; the game fades it out."""
    glitter = [(late, 0.25 * chime(rng, 1568 * 2 ** (rng.choice((0, 4, 7, 12)) / 12), 0.06))
               for late in np.arange(0.05, 5.6, 0.06)]
    flight = mix(6.4, (0, 1.5 * crack(rng)), *run(rng, (0, 4, 7, 12), 784, 0.01), *glitter)
    return stadium(mix(7.4, (1, flight)), 0.5)


def engine_revs(rng):
    revs = line(0.65, (0, 60), (0.14, 170), (0.26, 90), (0.6, 280), (0.65, 280))
    engine = drive(tone(revs, BRASS) * (1 + 0.5 * tone(revs / 2)), 3) * line(0.65, (0, 0), (0.04, 0.6), (0.6, 0.8), (0.65, 0))
    return stadium(mix(1.3, (0.36, crack(rng)), (0.4, engine)), 0.25)


def rockets_ignite(rng):
    return stadium(mix(1.3, (0, boom(rng, 0.8, 0.05)), (0, whoosh(rng, 1.1, 0.08, 500, 6000))), 0.4)


def rockets_burn(rng):
    """Longer than the longest flight, from the cast to its end; the game fades it out."""
    seconds = 12.5
    roar = noise(rng, seconds, 90, 900) * (1 + 0.3 * wander(rng, seconds, 30)) + 0.25 * noise(rng, seconds, 1500, 6000)
    return roar * line(seconds, (0.95, 0), (1.05, 1), (2.5, 0.6), (seconds, 0.6))


def shinobi_sign(rng):
    pitch = line(0.6, (0, 520), (0.08, 587), (0.3, 587), (0.36, 784), (0.6, 770))
    breath = line(0.6, (0, 0), (0.06, 0.5), (0.5, 0.4), (0.6, 0))
    flute = (tone(pitch, (1, 0.15, 0.2)) + 0.5 * noise(rng, 0.6, 900, 3000)) * breath
    block = ring(rng, 0.2, ((880, 1, 0.015), (1760, 0.4, 0.008)))
    return stadium(mix(1.3, (0.2, block), (0.1, flute), (0.68, whoosh(rng, 0.2, 0.14, 1000, 6000))), 0.45)


def smoke_bomb(rng):
    return stadium(mix(1.2, (0, crack(rng)), (0, thump(0.4, 190, 60, 0.05)), (0, whoosh(rng, 1, 0.04, 900, 7000))), 0.4)


def deep_breath(rng):
    return stadium(mix(0.9, (0, noise(rng, 0.55, 600, 2400) * line(0.55, (0, 0), (0.48, 1), (0.55, 0)))), 0.2)


def battle_cry(rng):
    voices = sum(say(rng, speaker, [(0.85, True, 'a a a a uh', (1.2, 1.55, 1.6, 1.55, 1.1))]) for speaker in ('deep', 'middle'))
    horns = [(0.05, 0.3 * horn(pitch, 0.8)) for pitch in (147, 220, 294)]
    return stadium(mix(1.9, (0, drive(voices, 2.5)), (0, thump(0.8, 130, 48, 0.1)), *horns), 0.7)


def knight_salutes(rng):
    call = [(start, horn(523 * 2 ** (note / 12), held)) for start, note, held in ((0.1, 0, 0.08), (0.2, 0, 0.08), (0.3, 7, 0.3))]
    return stadium(mix(1.1, *call), 0.4)


def visor_slams(rng):
    return stadium(mix(1.3, (0, clang(rng, 620)), (0.18, 0.8 * clang(rng, 330)), (0.35, 0.8 * clang(rng, 330))), 0.35)


def armour_rings(rng):
    return stadium(mix(1.1, (0, clang(rng, 410)), (0, thump(0.3, 200, 80, 0.03))), 0.45)


def medic_calls(rng):
    call = say(rng, 'high', [(0.2, False, 'i u u', (1.3, 1.6)), (0.36, True, 'u u', (1.35, 1.25))])
    return stadium(mix(1.2, (0.12, call)), 0.4)


def breather(rng):
    sigh = say(rng, 'high', [(0.55, True, 'a a uh', (1.15, 1, 0.75))])
    return stadium(mix(1.6, *run(rng, (0, 4, 7, 12), 523, 0.09), (0.2, 0.7 * sigh)), 0.5)


# Name: recipe, variants and level, as in the table of `make`.
SOUNDS = {recipe.__name__: (recipe, 1, level) for recipe, level in (
    (hero_rises, -17), (thunder_shot, -11), (howitzer_aims, -19), (howitzer_fires, -11), (rainbow_painted, -19),
    (rainbow_flies, -15), (engine_revs, -18), (rockets_ignite, -14), (rockets_burn, -23), (shinobi_sign, -21), (smoke_bomb, -16),
    (deep_breath, -25), (battle_cry, -12), (knight_salutes, -20), (visor_slams, -16), (armour_rings, -14), (medic_calls, -20),
    (breather, -20))}
