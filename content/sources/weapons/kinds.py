"""What the code of each kind of weapon is handed of its model: objects in this order, and clips of these lengths."""

GUN, SCOPE, BULLETS = ["", "eject", "muzzle"], ["scope", "scope_camera", "scope_idle"], ["bullet%d" % n for n in range(1, 9)]

# kind: (first person, body model); "" = the model itself, which carries the clip player
OBJECTS = dict(
    genericShooter=(GUN, ["muzzle", "mag"]),
    machinegun=(GUN + BULLETS, ["muzzle", "mag", *BULLETS]),
    minigun=(GUN + ["barrels"], ["muzzle", "mag", "barrels"]),
    blaster=(GUN, ["muzzle", "mag"]),
    sniper=(GUN + SCOPE, ["muzzle", "mag"]),
    shotgun=(GUN + ["shell_hand"], ["muzzle"]),
    revolver=(GUN + BULLETS, ["muzzle"]),
    Thumper=(["", "eject", "muzzle_left", "muzzle_right", "shell_left", "shell_right"], ["muzzle_left", "muzzle_right"]),
    RPG=(["", "launch", "muzzle", "rocket"], ["muzzle", "rocket"]),
    akimboShooter=(["", "eject", "eject_L", "muzzle", "muzzle_L"], ["muzzle", "second"]),
    shield=(GUN, ["muzzle", "shield"]),
    bow=(["", "launch", "arrow"], ["muzzle", "arrow"]),
    crossbow=(["", "launch", "arrow"], ["muzzle", "arrow"]),
    knife=([""], []),
    baseballbat=([""], []),
    throwgrenade=([""], []),
    remoter=(["", "place", "bomb"], ["muzzle", "bomb"]),
    RocketLauncher=([], []),
    none=([], []),
)


# of a weapon's row: what its model depends on
FIELDS = "weaponId gunClass kind clips aimPosition scope"


def model(row):
    """The kind whose model and clips it has: that of the ordinary gun, if its own has no line above."""
    return row["kind"] if row["kind"] in OBJECTS else "genericShooter"


def objects(row):
    """The two lists of a row of weapons.json."""
    first, body = OBJECTS[model(row)]
    return first + SCOPE if row.get("scope") else first, body


def lengths(row, animations):
    """{clip: seconds}: a weapon's row names its own lengths, its kind the rest."""
    out = {}
    for field, clip in animations.get(model(row), dict(clips={}))["clips"].items():
        for name in [clip["clip"]] if isinstance(clip["clip"], str) else clip["clip"]:
            out[name] = row["clips"].get(field, clip["length"])
    return out
