"""Remembers from which scripts each character was last made, so that `make` without names passes over the unchanged."""
import hashlib
from pathlib import Path

HERE = Path(__file__).resolve().parent
FOLDER = HERE.parents[1] / '.build' / 'characters'
SHARED = [HERE.parent / 'palette.py', *sorted(HERE.glob('*.py')), *sorted(HERE.glob('*/*.py'))]


class Stamp:
    def __init__(self, name, own_scripts, made):
        self.file, self.sources, self.made = FOLDER / name, [*SHARED, *own_scripts], made

    def holds(self):
        return all(file.exists() for file in (self.file, *self.made)) and self.file.read_text() == self._fingerprint()

    def renew(self):
        FOLDER.mkdir(parents=True, exist_ok=True)
        self.file.write_text(self._fingerprint())

    def _fingerprint(self):
        return hashlib.sha256(b''.join(file.read_bytes() for file in (*self.sources, *self.made))).hexdigest()
