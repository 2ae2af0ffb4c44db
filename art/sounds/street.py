"""What is heard round the street rink."""
import numpy as np

from synth import band, clock, line, noise, tone


def siren(rng):
    """It wails as it comes, yelps as it passes after four seconds, and drops in pitch as it goes."""
    seconds, passing = 8, 4
    t = clock(seconds)
    sweeps = np.cumsum(line(seconds, (0, 0.6), (2.9, 0.6), (3, 3.4), (5.2, 3.4), (5.3, 0.6))) * t[1]
    pitch = (980 - 300 * np.cos(2 * np.pi * sweeps)) * (1 - 0.06 * np.tanh((t - passing) * 2))
    nearness = line(seconds, (0, 0), (1, 1), (6.5, 1), (8, 0)) / np.hypot(1, t - passing)
    horn = band(tone(pitch, (1, 0.2, 0.3, 0.05, 0.08)), 400, 3600)
    return (horn + 0.5 * noise(rng, seconds, 70, 700) * nearness) * nearness
