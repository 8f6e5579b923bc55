#!/usr/bin/env python3
"""Builds every sound of the game from the text files beside this script.

Needs (Debian packages): python3 (3.11 or later), python3-numpy, vorbis-tools.

    python3 build.py             build all sounds, then check them
    python3 build.py NAME...     build only these

Sounds:      effects.txt         (what sounds when, in each effect)
Tunes:       tunes/NAME.txt      (scores)
Instruments: instruments.ini     (patches; the models are in synth.py)
Chords:      chords.txt
"""
import concurrent.futures
import os
import subprocess
import sys
import zlib

import numpy as np

sys.dont_write_bytecode = True
import synth
from synth import RATE, db

HERE = os.path.dirname(os.path.abspath(__file__))
BUNDLES = os.path.join(os.path.dirname(HERE), "AssetBundles")
OUT = os.path.join(BUNDLES, "_Global", "Audio")
LENGTHS = {"w": 4, "h": 2, "q": 1, "e": 0.5, "s": 0.25, "t": 1 / 3}
MARKS = ">~^_+/\\"
CEILING = db(-2.5)


def lines(name):
    """The file's lines without comments (from a semicolon on) and empty lines."""
    with open(os.path.join(HERE, name), encoding="utf-8") as file:
        for number, line in enumerate(file, 1):
            line = line.split(";")[0].rstrip()
            if line:
                yield f"{name}:{number}", line


def options(words):
    """Settings like length=0.3; "&" stands between the numbers of a list."""
    return dict(word.replace("&", " ").split("=", 1) for word in words)


# ---------------------------------------------------------------- scores

def read_chords():
    """name -> (notes of the voicing, pitch classes that sound right over it)"""
    chords = {}
    for _, line in lines("chords.txt"):
        name, voicing, scale = (part.strip() for part in line.split("|"))
        chords[name] = voicing.split(), {synth.midi(note + "4") % 12 for note in scale.split()}
    return chords


def read_bars(text, where):
    """"| E4e A4q. -h |" -> a list of bars, each a list of (beat, length, symbol, marks)."""
    bars = []
    for bar in text.strip().strip("|").split("|"):
        if bar.strip() == "%":
            bars.append(bars[-1])
            continue
        beat, notes = 0.0, []
        for word in bar.split():
            marks = "".join(c for c in word if c in MARKS)
            core = word.strip(MARKS)
            dotted = core.endswith(".")
            core = core.rstrip(".")
            if core[-1] not in LENGTHS:
                raise SystemExit(f"{where}: no length in '{word}'")
            length = LENGTHS[core[-1]] * (1.5 if dotted else 1)
            if core[:-1] != "-":
                notes.append((beat, length, core[:-1], marks))
            beat += length
        if abs(beat - 4) > 1e-6:
            raise SystemExit(f"{where}: a bar has {beat:g} beats: {bar}")
        bars.append(notes)
    return bars


def read_tune(name):
    """A score: settings, the chord of every half bar, and for each part its notes (beat, length, symbol, marks)."""
    tune, sections, section = {"tempo": "112", "swing": "0.64", "loop": "no", "tail": "2"}, {}, None
    for where, line in lines(f"tunes/{name}.txt"):
        if line.startswith("["):
            section = sections.setdefault(line.strip("[] "), {})
        elif section is None:
            key, value = line.split(None, 1)
            tune[key] = value
        else:
            part, text = line.split(None, 1)
            if part == "chords":
                new = [bar.split() for bar in text.strip().strip("|").split("|")]
            else:
                new = read_bars(text, where)
            section.setdefault(part, []).extend(new)
    chords, parts, bar = [], {}, 0
    for title in tune.get("form", " ".join(sections)).split():
        section = sections[title]
        count = len(section["chords"])
        for words in section["chords"]:
            chords += [words[0], words[-1]]
        for part, bars in section.items():
            if part == "chords":
                continue
            if len(bars) != count:
                raise SystemExit(f"{name}, section {title}: {part} has {len(bars)} bars, chords {count}")
            for index, notes in enumerate(bars):
                parts.setdefault(part, []).extend(
                    ((bar + index) * 4 + beat, length, symbol, marks) for beat, length, symbol, marks in notes)
        bar += count
    tune.update(chords=chords, parts=parts, beats=bar * 4)
    return tune


def chord_at(tune, beat):
    """What begins off the beat already belongs to the next beat."""
    return tune["chords"][int((beat + 0.5) // 2) % len(tune["chords"])]


def swung(beat, swing):
    """Moves the second eighth of each beat late; triplets stay."""
    whole, part = divmod(beat + 1e-9, 1)
    if min(abs(part - 1 / 3), abs(part - 2 / 3)) < 0.01:
        return beat
    return whole + (part * 2 * swing if part < 0.5 else swing + (part - 0.5) * 2 * (1 - swing))


def play_part(tune, part, patches, chords):
    """One player's whole part, mono"""
    patch = patches[part]
    tempo, swing = float(tune["tempo"]), float(tune["swing"])
    rng = np.random.default_rng(zlib.crc32(f"{tune['name']} {part}".encode()))
    length = tune["length"]
    dry = np.zeros(length)
    events = []
    for beat, size, symbol, marks in tune["parts"][part]:
        start = swung(beat, swing) * 60 / tempo
        stop = swung(beat + size, swing) * 60 / tempo
        velocity = 0.72 + 0.2 * marks.count(">") - 0.22 * marks.count("~")
        velocity += 0.03 * (beat % 4 == 0) + rng.normal(0, 0.035)
        if patch["model"] == "wind":  # a phrase swells as it climbs
            velocity += np.clip(0.012 * (synth.midi(symbol) - 69), -0.08, 0.08)
        start += np.clip(rng.normal(float(patch.get("late", 0)), float(patch.get("loose", 0.004))), -0.02, 0.03)
        start = max(start, 0)
        notes = [symbol]
        if symbol == "*":
            notes = chords[chord_at(tune, beat)][0]
        elif symbol == "x":
            notes = [patch.get("note", "A4")]
        spread = 0.006 if len(notes) > 1 else 0
        for index, note in enumerate(notes):
            duration = (stop - start) * (0.5 if "^" in marks else 1) + 2.5 * ("+" in marks)
            events.append((start + index * spread * rng.random(), duration,
                           synth.hertz(note), float(np.clip(velocity, 0.2, 1)), marks))
    for start, sound in synth.play(patch, events, rng):
        synth.add(dry, start, sound, tune["loop"] == "yes")
    if "drive" in patch:  # an old amplifier: overtones that small speakers can play
        peak = np.abs(dry).max()
        dry = synth.saturate(dry / peak, float(patch["drive"])) * peak
    return dry * synth.level(patch) * db(float(tune.get(f"level-{part}", 0)))


def build_tune(name):
    patches, chords = synth.read_patches(os.path.join(HERE, "instruments.ini")), read_chords()
    tune = read_tune(name)
    tune["name"] = name
    seconds = tune["beats"] * 60 / float(tune["tempo"])
    loop = tune["loop"] == "yes"
    tune["length"] = round((seconds if loop else seconds + float(tune["tail"])) * RATE)
    mix, send = np.zeros((2, tune["length"])), np.zeros((2, tune["length"]))
    for part in tune["parts"]:
        sound = play_part(tune, part, patches, chords)
        sides = synth.pan(float(patches[part].get("pan", 0)))
        mix += sides[:, None] * sound
        send += sides[:, None] * sound * float(patches[part].get("room", 0.25))
    mix += synth.room(send, 0.55, loop)
    mix = synth.shelf(mix, 38, 13000)
    mix = synth.saturate(mix / np.abs(mix).max(), 0.9)
    if not loop:
        mix = synth.fade(mix, 0, float(tune.get("fade", 1.2)))
    level = float(tune.get("loudness", -20))
    write_ogg(name, synth.limit(mix * db(level - synth.loudness(mix)), CEILING))


# ---------------------------------------------------------------- effects

def read_effects():
    """id -> (class settings with the effect's own, list of (time, instrument, notes, options))"""
    classes, effects, events = {}, {}, None
    for where, line in lines("effects.txt"):
        words = line.split()
        if words[0] == "class":
            classes[words[1]] = options(words[2:])
        elif not line[0].isspace():
            events = []
            effects[words[0]] = {"class": words[1], **classes[words[1]], **options(words[2:])}, events
        else:
            notes = words[2].split(",") if len(words) > 2 and "=" not in words[2] else ["A4"]
            events.append((float(words[0]), words[1], notes, options(w for w in words[2:] if "=" in w)))
    return effects


def spread_out(time, instrument, notes, own, rng):
    """"coin*9 ... over=0.4" is nine coins within 0.4 s: thinning out, as=steps evenly, as=rain at random."""
    instrument, _, count = instrument.partition("*")
    if not count:
        return [(time, instrument, notes, own)]
    own, count = dict(own), int(count)
    over, way = float(own.pop("over", 0.3)), own.pop("as", "")
    velocity = float(own.pop("v", 0.8))
    result = []
    for index in range(count):
        if way == "steps":
            place, force = (index + rng.uniform(-0.06, 0.06) * (index > 0)) / count, rng.uniform(0.85, 1)
        elif way == "rain":  # many weak ones, few strong ones
            place, force = rng.random(), min(1, 0.22 * rng.random() ** -0.6)
        else:
            place, force = rng.random() ** 1.6, rng.uniform(0.25, 1)
        note = notes[index % len(notes)] if way == "steps" else notes[rng.integers(len(notes))]
        result.append((time + over * place, instrument, [note], {**own, "v": str(velocity * force)}))
    return result


def build_effect(name):
    patches = synth.read_patches(os.path.join(HERE, "instruments.ini"))
    settings, events = read_effects()[name]
    rng = np.random.default_rng(zlib.crc32(name.encode()))
    length = round(float(settings["length"]) * RATE)
    loop, stereo = settings.get("loop") == "yes", settings.get("stereo") == "yes"
    dry, send = np.zeros((2, length)), np.zeros((2, length))
    for time, instrument, notes, own in [e for event in events for e in spread_out(*event, rng)]:
        patch = {**patches[instrument], "level": "0", **{k: v for k, v in own.items() if k not in "vd"}}
        velocity, duration = float(own.get("v", 0.8)), float(own.get("d", 0.12))
        played = [(time, duration, synth.hertz(note), velocity, "") for note in notes]
        sides = synth.pan(float(own.get("pan", rng.uniform(-0.7, 0.7))) if stereo else 0) * synth.level(patch)
        for start, sound in synth.play(patch, played, rng):
            for side in (0, 1):
                synth.add(dry[side], start, sound * sides[side], loop)
                synth.add(send[side], start, sound * sides[side] * float(own.get("far", 1)), loop)
    mix = dry
    if float(settings["room"]):
        mix = dry + synth.room(send * float(settings["room"]), float(settings.get("decay", 0.3)), loop)
    if not stereo:
        mix = mix[:1]
    mix = synth.shelf(mix, float(settings.get("low", 70)), float(settings.get("high", 9000)))
    mix = synth.saturate(mix / np.abs(mix).max(), 0.7)
    if not loop:
        mix = synth.fade(mix, 0.0004, min(float(settings.get("fade", 0.35)) * length / RATE, 0.6))
    measure = synth.loudness if loop else synth.loudest
    mix = synth.limit(mix * db(float(settings["loudness"]) - measure(mix)), CEILING)
    (write_ogg if stereo else write_wav)(name, mix)


# ---------------------------------------------------------------- files

def folder_of(name):
    """An event's tune says "folder VantorContent2/event", and comes only with that event."""
    folder = name in tunes() and read_tune(name).get("folder")
    return os.path.join(BUNDLES, folder) if folder else OUT


def write_wav(name, sound):
    synth.write_wave(os.path.join(OUT, name + ".wav"), sound, 2)


def write_ogg(name, sound):
    """24 bits into the encoder; a fixed serial number keeps the file the same in every build."""
    path = os.path.join(folder_of(name), name + ".ogg")
    subprocess.run(["oggenc", "-Q", "-q", "5", "-s", "1", "-o", path, "-"],
                   input=synth.wave_bytes(sound, 3), check=True)


def tunes():
    return sorted(file[:-4] for file in os.listdir(os.path.join(HERE, "tunes")))


def build(name):
    (build_tune if name in tunes() else build_effect)(name)
    return name


def main():
    wanted = sys.argv[1:] or tunes() + list(read_effects())
    with concurrent.futures.ProcessPoolExecutor() as pool:
        for name in pool.map(build, wanted):
            print(name)
    if not sys.argv[1:]:
        raise SystemExit(subprocess.run([sys.executable, os.path.join(HERE, "check.py")]).returncode)


if __name__ == "__main__":
    main()
