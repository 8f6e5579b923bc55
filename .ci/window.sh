# Plays the published program in a real window. The scripts that read this file in define how to run it (run_game) and how to close it (ask_to_close).
set -uo pipefail
cd "$(dirname "$0")/.."
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DEBIAN_FRONTEND=noninteractive

work=$(mktemp -d)
trap clean_up EXIT
passed=0 failed=0

clean_up() {
  kill $(jobs -p) 2>/dev/null
  wait 2>/dev/null
  rm -rf "$work"
}

install_packages() {
  local wanted=(xvfb xauth libgl1 libgl1-mesa-dri libegl1 xdotool sqlite3 "$@")
  dpkg -s "${wanted[@]}" >"$work/packages" 2>&1 && return
  { apt-get update -qq && apt-get install -y -qq "${wanted[@]}"; } >"$work/packages" 2>&1 && return
  cat "$work/packages"
  return 1
}

publish() { # the project, the system and the folder below $work
  dotnet publish "$1" "$2" --self-contained -o "$work/$3" -v q -nologo >"$work/log" 2>&1 ||
    { complain "$1 can't be published."; return 1; }
}

# A new player gets to the first scheme by taps, buys it and closes the game. The next start must show the same game, without a tap.
# What this is given are settings for the first start.
play_in_window() {
  open_display || return
  start_game "$@" || return
  wait_for "the first scheme being bought" tap_through_opening || return
  close_game || return
  local before=$(saved_progress)
  [[ $before == *progression* ]] || { complain "The purchase isn't saved: $before"; return; }

  start_game || return
  wait_for "the title's end at the second start" grep -q '#Intro# Fade out' "$work/log" || return
  sleep 3 # for the first frames of the game
  close_game || return
  [ "$(saved_progress)" = "$before" ] || { complain "The second start has changed the save: $(saved_progress)"; return; }
  passed=$((passed + 1))
}

open_display() {
  mkdir "$work/screen"
  Xvfb -displayfd 3 -screen 0 800x1400x24 -fbdir "$work/screen" 3>"$work/display" 2>"$work/xvfb" &
  wait_for "a display" test -s "$work/display" || return
  export DISPLAY=":$(cat "$work/display")"
}

start_game() {
  run_game --data "$work/data" "$@" >"$work/log" 2>&1 &
  program=$!
  wait_for "the window" find_window
}

find_window() { xdotool search --name '^Alley$' >/dev/null 2>&1; }

# Its log may hold no error and its picture must show something.
close_game() {
  kill -0 "$program" 2>/dev/null || { complain "The program ended by itself."; return 1; }
  [ "$(gzip -c "$work/screen/Xvfb_screen0" | wc -c)" -gt 50000 ] || { complain "The window is empty."; return 1; }
  ask_to_close
  wait "$program" || { complain "The program didn't end in order."; return 1; }
  ! grep -qE '^(Error|Assert|Exception|Unhandled)' "$work/log" || { complain "The program reported an error."; return 1; }
}

# Which players there are, with their customers and money. Nothing earns by itself yet.
saved_progress() {
  sqlite3 "$work/data/players.db" "SELECT uid FROM players;
    SELECT key, value FROM records WHERE key LIKE '%Scheme_.progression' OR key LIKE '%Currency%.amount' ORDER BY key"
}

# A script can't see which screen is up, so it taps the button of each in turn; on the other screens these places are harmless.
# It succeeds when the game's server has stored the purchase, which it hears of when the first lesson is over.
tap_through_opening() {
  tap 50 84 # agrees to the terms
  tap 87 92 # the story's next picture
  tap 50 73 # takes the first cards
  tap 50 79 # takes them where their window has moved away from the mouse
  tap 50 51 # buys the first scheme, and later collects
  tap 79 51 # buys a customer
  tap 50 64 # confirms the first goal
  grep -qas 'VantorScheme1.progression[1-9]' "$work/data/"players.db*
}

tap() { # a place in per cent of the window's width and height; while the game opens it, there may be two
  local WINDOW SCREEN X Y WIDTH HEIGHT
  eval "$(xdotool search --name '^Alley$' getwindowgeometry --shell %@ 2>/dev/null)"
  [ -n "${WIDTH:-}" ] || return
  xdotool mousemove $((X + WIDTH * $1 / 100)) $((Y + HEIGHT * $2 / 100)) sleep 0.1 mousedown 1 sleep 0.1 mouseup 1
}

wait_for() { # what, then the command that succeeds when it is there
  local what=$1 give_up=$((SECONDS + 180)) # a busy machine without a graphics card draws few frames
  while [ "$SECONDS" -lt "$give_up" ]; do
    "${@:2}" && return
    sleep 0.2
  done
  complain "There is no sign of $what."
  return 1
}

complain() {
  failed=$((failed + 1))
  echo "$1"
  cat "$work/log" 2>/dev/null
}
