"""What is heard round the stadiums in the open."""
import numpy as np

from synth import band, clock, line, mix, noise, stadium, tone, unit, wander


def siren(rng):
    """It wails as it comes, yelps as it passes after four seconds, and drops in pitch as it goes."""
    seconds, passing = 8, 4
    t = clock(seconds)
    sweeps = np.cumsum(line(seconds, (0, 0.6), (2.9, 0.6), (3, 3.4), (5.2, 3.4), (5.3, 0.6))) * t[1]
    pitch = (980 - 300 * np.cos(2 * np.pi * sweeps)) * (1 - 0.06 * np.tanh((t - passing) * 2))
    nearness = line(seconds, (0, 0), (1, 1), (6.5, 1), (8, 0)) / np.hypot(1, t - passing)
    horn = band(tone(pitch, (1, 0.2, 0.3, 0.05, 0.08)), 400, 3600)
    return (horn + 0.5 * noise(rng, seconds, 70, 700) * nearness) * nearness


def gulls(rng):
    def cry(seconds):
        pitch = rng.uniform(1050, 1250) * line(seconds, (0, 0.8), (0.05, 1.3), (seconds * 0.5, 1.15), (seconds, 0.8))
        throat = tone(pitch * (1 + 0.02 * wander(rng, seconds, 90)), (0.6, 1, 0.6, 0.3))
        return throat * line(seconds, (0, 0), (0.03, 1), (seconds * 0.6, 0.6), (seconds, 0))

    return stadium(mix(3, (0, cry(0.5)), *[(0.65 + 0.27 * n, 0.8 ** n * cry(0.2)) for n in range(rng.integers(3, 6))]), 0.5)


def ship_horn(rng):
    pipes = sum(tone(pitch * (1 + 0.002 * wander(rng, 5, 3)), (1, 0.9, 0.7, 0.5, 0.35, 0.2, 0.1)) for pitch in (87, 110))
    return stadium(band(pipes, 70, 900) * line(5, (0, 0), (0.25, 1), (2.4, 0.9), (2.9, 0)), 1.2, 2.4)


def dragon(rng):
    pitch = rng.uniform(75, 95) * line(4, (0, 0.7), (0.5, 1.5), (1.5, 1.3), (2.6, 0.6)) * (1 + 0.09 * wander(rng, 4, 40))
    throat = unit(tone(pitch, [n ** -0.6 for n in range(1, 30)])) + 0.7 * noise(rng, 4, 300, 2600)
    growl = band(throat, 120, 1900) * (1 + 0.5 * wander(rng, 4, 32)) * line(4, (0, 0), (0.4, 1), (1.6, 0.8), (2.6, 0))
    return stadium(growl, 1.2, 2.4)
