"""Notes beside what is built: which scripts and data a task has used, and which files it made. So everybody can tell what is old."""
import hashlib
import json
import os

SOURCES = os.path.dirname(os.path.dirname(os.path.abspath(__file__)))
DATA = os.path.join(os.path.dirname(SOURCES), "data")
STEP = " > "


def data(name, *steps):
    """A part of one of the game's data files. steps: "clips" goes into a field, "weaponId=12" to a row of a list;
    "kind clips" takes only these fields, of each row when it is a list."""
    with open(os.path.join(DATA, name), encoding="utf-8") as f:
        value = json.load(f)
    for step in steps:
        if isinstance(value, list) and "=" in step:
            field, wanted = step.split("=", 1)
            value = next((row for row in value if str(row.get(field)) == wanted), None)
            if value is None:
                raise LookupError("%s has no row with %s" % (name, step))
        elif isinstance(value, list):
            value = [_fields(row, step) for row in value]
        else:
            value = _fields(value, step) if " " in step else value.get(step)
    return value


def script_mark(name):
    """The same however its lines end."""
    with open(os.path.join(SOURCES, name), "rb") as f:
        return _mark(f.read().replace(b"\r", b""))


def data_mark(steps):
    try:
        return _mark(_plain(data(*steps.split(STEP))).encode())
    except LookupError:                                    # its row has gone
        return ""


def write(built, task, scripts, asked, made):
    """asked: what data() was asked for, its words joined by STEP."""
    path = _path(built, task)
    os.makedirs(os.path.dirname(path), exist_ok=True)
    note = dict(scripts={s: script_mark(s) for s in sorted(scripts)}, data={a: data_mark(a) for a in sorted(asked)}, made=sorted(set(made)))
    with open(path, "w", encoding="utf-8", newline="\n") as f:
        json.dump(note, f, indent=1, ensure_ascii=False)
        f.write("\n")


def read(built, task):
    """None when it was never built."""
    try:
        with open(_path(built, task), encoding="utf-8") as f:
            return json.load(f)
    except (OSError, ValueError):                          # a merge may have left both sides' lines in it
        return None


def changed(built, task):
    """What has changed since the task was carried out; [] when its files are as they should be."""
    note = read(built, task)
    if not note:
        return ["it was never built"]
    return ([s for s, mark in note["scripts"].items() if not os.path.exists(os.path.join(SOURCES, s)) or script_mark(s) != mark]
            + [part for part, mark in note["data"].items() if data_mark(part) != mark]
            + [name + " is missing" for name in note["made"] if not os.path.exists(os.path.join(built, name))])


def keep(built, task):
    """Says that what is built is still right."""
    note = read(built, task)
    write(built, task, [s for s in note["scripts"] if os.path.exists(os.path.join(SOURCES, s))], note["data"], note["made"])


def _path(built, task):
    return os.path.join(built, "notes", task.replace(" ", "_") + ".json")


def _fields(row, names):
    return {name: row[name] for name in names.split() if name in row}


def _plain(value):
    """The text whose mark a part of the data has; ArtRules.cs writes the same."""
    if isinstance(value, dict):
        return "{%s}" % "".join("%s:%s," % (name, _plain(v)) for name, v in value.items() if v is not None)
    if isinstance(value, list):
        return "[%s]" % "".join(_plain(v) + "," for v in value)
    return "" if value is None else str(value) if isinstance(value, (str, bool)) else "%d" % round(value * 1e6)


def _mark(text):
    return hashlib.sha256(text).hexdigest()[:12]
