"""The powers that smash, charge, fly and bewitch. Each has a sound for its wind-up and one for its action."""
import numpy as np

from synth import burst, clock, decay, drive, line, mix, noise, ring, stadium, thump, tone, unit, wander
from voices import say


def whoosh(rng, seconds, peak, low=400, high=2500):
    return noise(rng, seconds, low, high) * line(seconds, (0, 0), (peak, 1), (seconds, 0)) ** 3


def boom(rng, seconds, half_life):
    rumble = burst(rng, seconds, 50, 400, half_life * 1.5) * (1 + 0.4 * wander(rng, seconds, 25))
    return drive(thump(seconds, 170, 44, half_life) + 1.4 * rumble + burst(rng, seconds, 400, 5000, half_life / 4), 3)


def splinters(rng, count):
    return [(late, rng.uniform(0.1, 0.35) * burst(rng, 0.08, 1500, 9000, 0.005)) for late in rng.exponential(0.18, count)]


def chime(rng, pitch, half_life=0.12):
    return ring(rng, 1, ((pitch, 1, half_life), (pitch * 2, 0.3, half_life / 2), (pitch * 4.1, 0.15, half_life / 5)), 0)


def run(rng, semitones, base, step):
    return [(i * step, chime(rng, base * 2 ** (note / 12))) for i, note in enumerate(semitones)]


def growl(rng, seconds, vowels, melody, rattle):
    """Three throats a little apart, chopped by a flapping palate."""
    throats = [say(rng, 'deep', [(seconds, False, vowels, np.array(melody) * shift)]) for shift in (0.62, 0.81, 1)]
    voice = unit(sum(throats))
    length = len(voice)
    return drive(voice * (1 + 0.6 * tone(np.full(length, float(rattle)))), 3.5)


def club_heave(rng):
    grunt = say(rng, 'deep', [(0.55, True, 'u o o a', (0.7, 0.8, 1, 1.25))])
    return stadium(mix(1.3, (0.1, 0.7 * grunt), (0, 0.4 * whoosh(rng, 0.4, 0.25)),
                       (0.72, whoosh(rng, 0.3, 0.22, 200, 1400))), 0.3)


def club_smash(rng):
    wood = drive(ring(rng, 0.5, ((140, 1, 0.05), (290, 0.8, 0.03), (520, 0.5, 0.02))), 2)
    return stadium(mix(1.6, (0, boom(rng, 1.4, 0.09)), (0, 0.7 * wood), *splinters(rng, 40)), 0.5)


def roar(rng):
    breath = noise(rng, 0.55, 500, 2200) * line(0.55, (0, 0), (0.45, 0.25), (0.55, 0))
    return stadium(mix(2.5, (0, breath), (0.6, growl(rng, 1.25, 'u o a a a uh', (0.8, 1.2, 1.3, 1.25, 1.1, 0.7), 31))), 0.5)


def roar_wave(rng):
    return stadium(thump(1.2, 120, 40, 0.16) + whoosh(rng, 1.2, 0.08, 120, 900), 0.5)


def cannon_fuse(rng):
    clank = ring(rng, 0.6, ((180, 1, 0.07), (433, 0.8, 0.06), (790, 0.5, 0.04), (1410, 0.3, 0.02)))
    fizz = noise(rng, 0.6, 3000, 11000) * np.abs(wander(rng, 0.6, 90)) * line(0.6, (0, 0), (0.05, 0.15), (0.55, 0.35), (0.6, 0))
    return stadium(mix(1.2, (0, 0.4 * whoosh(rng, 0.35, 0.2)), (0.36, unit(clank)), (0.42, fizz)), 0.3)


def cannon_fire(rng):
    whistle = 0.1 * tone(line(1, (0, 1900), (1, 900))) * line(1, (0, 0), (0.2, 1), (1, 0))
    return stadium(mix(1.8, (0, boom(rng, 1.6, 0.11)), (0, burst(rng, 0.2, 800, 8000, 0.01)), (0.1, whistle)), 0.7)


def blast(rng):
    return stadium(mix(1.9, (0, boom(rng, 1.8, 0.17)), *splinters(rng, 30)), 0.6)


def ring_bell(rng):
    def strike():
        return ring(rng, 1, ((1180, 1, 0.22), (1187, 0.8, 0.2), (2830, 0.6, 0.1), (4420, 0.3, 0.05)), 0)
    gloves = [(start, 2 * thump(0.2, 220, 100, 0.025) + burst(rng, 0.2, 300, 2000, 0.012)) for start in (0.2, 0.42)]
    return stadium(mix(1.7, *gloves, (0.55, 0.6 * strike()), (0.72, 0.6 * strike())), 0.4)


def rush(rng):
    engine = tone(line(1.2, (0, 70), (0.8, 190), (1.2, 210)), (1, 0.7, 0.5, 0.4, 0.3)) * line(1.2, (0, 0), (0.1, 0.2), (1.2, 0))
    return stadium(whoosh(rng, 1.2, 0.15, 300, 3500) + engine, 0.3)


def bull_snort(rng):
    def snort():
        return noise(rng, 0.25, 250, 2600) * (1 + 0.6 * np.sin(2 * np.pi * 38 * clock(0.25))) * decay(0.25, 0.07, 0.02)
    paws = [(start, 0.5 * whoosh(rng, 0.2, 0.06, 1500, 7000)) for start in (0.35, 0.72)]
    return stadium(mix(1.4, (0.08, snort()), (0.5, snort()), *paws), 0.3)


def bull_charge(rng):
    def hoof():
        return drive(thump(0.15, 190, 70, 0.02) + burst(rng, 0.15, 300, 1500, 0.008), 2)
    hooves = [(0.1 + stride * 0.3 + beat, 0.9 ** stride * hoof()) for stride in range(7) for beat in (0, 0.07, 0.15)]
    return stadium(mix(2.6, (0, growl(rng, 0.8, 'u u o o u', (0.8, 1.1, 1.3, 1.3, 0.9), 22)), *hooves), 0.35)


def countdown(rng):
    beeps = [(i * 0.2, tone(np.full(4000, 880.0 * (1 + (i == 2))), (1, 0, 0.3)) * np.hanning(4000) ** 0.3) for i in range(3)]
    return stadium(mix(1.1, *beeps, (0, 0.8 * whoosh(rng, 0.8, 0.72, 150, 2000))), 0.3)


def jet_flight(rng):
    """One second up, and one second down."""
    thrust = noise(rng, 1.2, 90, 2500) * (1 + 0.4 * wander(rng, 1.2, 60)) * line(1.2, (0, 0), (0.04, 1), (1.2, 0))
    fall = tone(line(0.9, (0, 2100), (0.9, 600))) * line(0.9, (0, 0), (0.8, 0.35), (0.9, 0))
    return stadium(mix(2.3, (0, drive(thrust, 2)), (1.1, fall), (1.2, 0.7 * whoosh(rng, 0.85, 0.78))), 0.35)


def pirouette(rng):
    waltz = run(rng, (0, 4, 7, 12, 7, 12, 16, 19), 523, 0.09)
    return stadium(mix(1.7, *waltz, (0.2, whoosh(rng, 0.4, 0.2, 900, 5000)), (0.5, whoosh(rng, 0.4, 0.2, 900, 5000))), 0.4)


def flourish(rng):
    return stadium(mix(1.2, *run(rng, (12, 16, 19, 24), 523, 0.012)), 0.4)


def sidestep(rng):
    return stadium(mix(0.9, (0, 2 * whoosh(rng, 0.3, 0.1, 900, 6000)), *run(rng, (19, 24), 523, 0.1)), 0.35)


def wand(rng):
    roll = noise(rng, 0.8, 300, 5000) * np.abs(np.sin(2 * np.pi * 11 * clock(0.8))) * line(0.8, (0, 0.2), (0.75, 1.3), (0.8, 0))
    return stadium(mix(1.5, (0, roll), *run(rng, range(0, 24, 2), 660, 0.06)), 0.4)


def poof(rng):
    """He is gone, and half a second later he pops up again."""
    puff = thump(0.6, 200, 70, 0.04) + noise(rng, 0.6, 300, 3000) * decay(0.6, 0.09, 0.01)
    pop = tone(line(0.1, (0, 300), (0.1, 1100))) * decay(0.1, 0.03)
    ta_da = [(0.55 + start, 0.3 * sound) for start, sound in run(rng, (0, 7, 12, 16), 660, 0.02)]
    return stadium(mix(1.7, (0, puff), (0.5, pop), *ta_da), 0.4)


def clockwork(rng):
    times = 1.1 * np.linspace(0, 1, 20) ** 0.6
    ticks = [(time, ring(rng, 0.06, ((1900 + 500 * (i % 2), 1, 0.005), (700, 0.6, 0.008)))) for i, time in enumerate(times)]
    hum = tone(line(1.15, (0, 90), (1.15, 520)), (1, 0.5, 0.3)) * line(1.15, (0, 0), (1.1, 0.3), (1.15, 0))
    return stadium(mix(1.4, *ticks, (0, hum)), 0.3)


def wind_back(rng):
    chatter = tone(line(1.8, (0, 500), (1.8, 1500)) * (1 + 0.25 * wander(rng, 1.8, 22)), (1, 0.5, 0.3))
    chatter *= np.abs(wander(rng, 1.8, 16)) * line(1.8, (0, 0), (0.2, 0.3), (1.4, 0.3), (1.8, 0))
    return stadium(mix(2, (0, chime(rng, 220, 0.2)), (0, chatter)), 0.3)


def trance(rng):
    pitch = line(1.4, (0, 330), (0.4, 494), (0.7, 466), (1.1, 740)) * (1 + 0.035 * np.sin(2 * np.pi * 6.5 * clock(1.4)))
    return stadium(mix(1.8, (0, tone(pitch, (1, 0.25, 0.1)) * line(1.4, (0, 0), (0.2, 1), (1, 1), (1.4, 0)))), 0.6)


def smitten(rng):
    sigh = say(rng, 'light', [(0.6, True, 'a a uh', (1.5, 1.3, 0.9))])
    return stadium(mix(1.6, *run(rng, (0, 4, 7, 11, 14, 19), 440, 0.05), (0.35, sigh)), 0.45)


# Name: recipe, variants and level, as in the table of `make`.
SOUNDS = {recipe.__name__: (recipe, 1, level) for recipe, level in (
    (club_heave, -18), (club_smash, -11), (roar, -13), (roar_wave, -15), (cannon_fuse, -19), (cannon_fire, -11), (blast, -11),
    (ring_bell, -17), (rush, -17), (bull_snort, -17), (bull_charge, -14), (countdown, -20), (jet_flight, -16),
    (pirouette, -19), (flourish, -20), (sidestep, -18), (wand, -19), (poof, -15), (clockwork, -19), (wind_back, -18),
    (trance, -20), (smitten, -18))}
