"""The atlases that are drawn, not rendered."""
from artkit.sprite import AMBER, GREEN, PAPER, RED, SKYBLUE, Sprite, button

from . import badges, plates
from .atlas import lay
from .glyphs import GLYPHS
from .pen import Pen, white

LAMPS = dict(red="#ff4a3d", pink="#ff7ec0", orange="#ff9a3c", yellow="#ffd84a", blue="#3f7cff", lblue="#6fd2ff", lgreen="#b4f06a", green="#3fc45a",
             white="#f4f4f0")
TASKS = dict(killWithAxe="axe", killWithKnife="knife", useMedkit="medkit", useKnife="grip", useRemoteC4="bomb", useGrenade="grenade", usePulsePistol="gas",
             rentCrate="crate",
             claimFreeCrate="gift", victory="cup", headshots="head", gainExp="booster", totalKill="skull", useSmokeBomb="smoke", useFlashBomb="flash",
             useSoundwaveBomb="soundwave")
NEWS = dict(ProPack="propack", XP="booster", GunUnlock="gunUnlock", GunUpgrade="gunUpgrade", FreeCrate="gift", Granade="grenade", Medkit="medkit",
            GunRent="gunRent", AdsCrate="crate")


def mission(name, what):
    if name == "Claim2xButton":
        return button(96, 96, "good")
    if name in ("done", "warnning"):
        return white(GLYPHS["tick" if name == "done" else "mark"], 96, GREEN if name == "done" else AMBER)
    return white(GLYPHS[TASKS.get(name, name)], 96)


def scoreboard(name, what):
    tones = dict(first=badges.GOLD, second=badges.SILVER, third=badges.BRONZE)
    if name in tones:
        return plates.cup_in(tones[name][:2])
    lit = dict(rowOwn=AMBER, blue=SKYBLUE, red=RED).get(name)
    return plates.tile(64, 64, {"blue": ("#2c6ea8", "#163a5e"), "red": ("#b0382f", "#5e1712")}.get(name, ("#26334a", "#182132")), lit or "#3d4d68", margin=3)


def players(name, what):
    return plates.lamp(LAMPS[name]) if name in LAMPS else plates.tile(96, 96, ("#3a4d6c", "#1d283b"))


def bonus(name, what):
    cards = dict(DailyBonus_Inactive=(("#4a5260", "#2a303a"), "#7a8494"), DailyBonus_Active=(("#3f7ec4", "#1c3f72"), "#9fd0ff"),
                 Daily_Bonus_Hover=(("#f2b53c", "#a05a10"), "#fff0b0"))
    if name in cards:
        return plates.day_card(*cards[name])
    s = Sprite(160, 200)
    d = GLYPHS["gift"](Pen(s, 130, 15, 35))
    s.glow(d, "#000000", 10, 0.5, 4)
    s.fill(d, None, grad=("#ff9a7c", "#c42a24"))
    return s.fill(d, "#ffe0a0", 0.9, width=3)


def character(name, what):
    lit = AMBER if name in ("thumbnailselected", "ThumbnailHover_BG") else None
    if name == "buttonbg":
        return button(256, 128, "plain")
    return plates.tile(256, 128, ("#31415c", "#1a2334"), lit=lit)


def make(output):
    atlases = {
        "GUI/MissionAtlas": mission, "GUI/NewsFeed": lambda name, what: white(GLYPHS[NEWS[name]], 96), "GUI/DailyBonusUi": bonus,
        "GUI/MultiPlayer/PlayerList": players, "GUI/Scoreboard": scoreboard, "CharacterSelectionScreenAtlas": character,
        "GUI/FlashAnimation": lambda name, what: plates.burst(int(name[1:])), "GUI/FlashAnimation1": lambda name, what: plates.burst(int(name[1:])),
    }
    for path, draw in atlases.items():
        lay(output, path, draw)
