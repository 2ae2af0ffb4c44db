"""The cast. Each character is a module, in the folder of his rarity, with a `LOOK` and a function `dress(outfit)`."""
from importlib import import_module
from pathlib import Path

# cast/common/racing_driver.py is "RacingDriver".
SCRIPTS = {file.stem.title().replace('_', ''): file for file in sorted(Path(__file__).parent.glob('*/*.py'))}


def load(name):
    script = SCRIPTS[name]
    return import_module(f'cast.{script.parent.name}.{script.stem}')
