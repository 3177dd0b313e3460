#!/usr/bin/env bash
# Renders the scores below content/sound/score to the ogg files that the game plays.
# Needs: fluidsynth fluid-soundfont-gm abcmidi sox vorbis-tools ffmpeg. Usage: render-sound.sh [name ...]
set -euo pipefail
script=$(realpath "$0")
cd "$(dirname "$0")/../content/sound"

font=/usr/share/sounds/sf2/FluidR3_GM.sf2
music_loudness=-18
effect_peak=-3
work=$(mktemp -d)
trap 'rm -rf "$work"' EXIT
wanted=("$@")

is_wanted() {
    printf '%s\n' "${wanted[@]}" | grep -qx "$1"
}

# score.abc out.wav
play_score() {
    abc2midi "$1" -o "$work/$$.mid" >/dev/null
    fluidsynth -ni -q -g 0.6 -r 44100 -o synth.reverb.room-size=0.7 -o synth.reverb.level=0.5 \
        -F "$2" "$font" "$work/$$.mid" >/dev/null 2>&1
}

# Music: one loudness for all; what still rings at the end of a loop is laid over its start, so no seam is heard.
render_music() {
    local name=$1 seconds=$2 loop=$3 loudness
    play_score "score/$name.abc" "$work/all.wav"
    if [ "$loop" = yes ]; then
        sox -q "$work/all.wav" "$work/body.wav" trim 0 "$seconds"
        sox -q "$work/all.wav" "$work/tail.wav" trim "$seconds"
        sox -q -m -v 1 "$work/body.wav" -v 1 "$work/tail.wav" "$work/piece.wav" trim 0 "$seconds"
    else
        sox -q "$work/all.wav" "$work/piece.wav" reverse silence 1 0.1 0.05% fade t 0.5 reverse
    fi
    loudness=$(ffmpeg -nostdin -hide_banner -nostats -i "$work/piece.wav" -af ebur128 -f null - 2>&1 |
        awk '/I:.*LUFS/ { value = $2 } END { print value }')
    ffmpeg -nostdin -hide_banner -loglevel error -y -i "$work/piece.wav" \
        -af "volume=$(awk "BEGIN { print $music_loudness - ($loudness) }")dB,alimiter=limit=0.89:level=false:latency=true" \
        "$work/level.wav"
    oggenc -Q -q 4 -o "bgm/$name.ogg" "$work/level.wav"
}

# One layer of an effect: "instrument,loudness: notes" or "noise,loudness: seconds low high fade-in".
render_layer() {
    local what=${1%%,*} rest=${1#*,} out=$2
    local loudness=${rest%%:*} notes=${rest#*: }
    if [ "$what" = noise ]; then
        read -r seconds low high rise <<<"$notes"
        sox -R -n -r 44100 -c 2 -b 16 "$out" synth "$seconds" pinknoise sinc "$low-$high" \
            fade q "$rise" "$seconds" "$(awk "BEGIN { print ($seconds - $rise) * 0.9 }")" vol "$(awk "BEGIN { print $loudness / 50 }")"
        return
    fi
    {
        printf 'X:1\nM:none\nL:1/16\nQ:1/4=150\nK:C\n'
        if [ "$what" = drums ]; then echo '%%MIDI channel 10'; else printf '%%%%MIDI program %s\n' "$what"; fi
        # Plucked strings and bells ring on for half a second, like under a pedal.
        printf '%%%%MIDI control 7 %s\n%%%%MIDI control 91 50\n%%%%MIDI control 64 127\n%s |\nz5 |\n%%%%MIDI control 64 0\nz/ |\n' \
            "$loudness" "$notes"
    } >"$work/layer.abc"
    play_score "$work/layer.abc" "$out"
}

render_effect() {
    local name=$1 folder=se i=0 layers peak=$effect_peak
    case $name in voice* | call_*) folder=systemvoice ;; esac
    case $2 in *' @ '*) peak=${2##* @ } ;; esac
    mapfile -t layers < <(sed 's/ + /\n/g' <<<"${2% @ *}")
    rm -f "$work"/layer*.wav
    for layer in "${layers[@]}"; do
        render_layer "$layer" "$work/layer$((i++)).wav"
    done
    if [ "$i" -gt 1 ]; then sox -q -m "$work"/layer*.wav -b 16 "$work/mix.wav"; else cp "$work/layer0.wav" "$work/mix.wav"; fi
    sox -q "$work/mix.wav" "$work/short.wav" reverse silence 1 0.02 0.4% fade t 0.02 reverse gain -n "$peak"
    oggenc -Q -q 4 -o "$folder/$name.ogg" "$work/short.wav"
}

if [ $# -eq 0 ]; then
    { tail -n +2 score/pieces.tsv; grep -E '^[a-z]' score/effects.txt; } | awk '{ print $1 }' |
        xargs -P "$(nproc)" -n 1 "$script"
    exit
fi

mkdir -p bgm se systemvoice
while IFS=$'\t' read -r name seconds loop; do
    [ "$name" = name ] || ! is_wanted "$name" || render_music "$name" "$seconds" "$loop"
done <score/pieces.tsv

grep -E '^[a-z]' score/effects.txt | while read -r name layers; do
    ! is_wanted "$name" || render_effect "$name" "$layers"
done
