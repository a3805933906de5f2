"""Runs the art scripts with the system's own Python and inside Blender, however they were called."""
import os
import subprocess

# Debian's Blender uses the Python that comes first on the path, and needs the one that has numpy.
SYSTEM = dict(os.environ, PATH="/usr/bin:/bin:" + os.environ.get("PATH", ""), PYTHONDONTWRITEBYTECODE="1")
THREADS = 3


def command(script, *words):
    return ["blender", "-b", "-t", str(THREADS), "--factory-startup", "--python-exit-code", "1", "--python", script, "--", *words]


def run(script, *words, inside=True):
    """-> what it printed; raises when it failed."""
    done = subprocess.run(command(script, *words) if inside else ["python3", script, *words], env=SYSTEM, text=True,
                          stdout=subprocess.PIPE, stderr=subprocess.STDOUT)
    if done.returncode or "DONE" not in done.stdout:         # Blender may end with 0 although the script failed
        raise RuntimeError("%s failed:\n%s" % (" ".join(words[2:]), done.stdout[-1500:]))
    return done.stdout
