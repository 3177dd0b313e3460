#!/usr/bin/env bash
# Renders the scores below content/sound/score to the ogg files that the game plays. Usage: render-sound.sh [name ...]
set -euo pipefail
script=$(realpath "$0")
cd "$(dirname "$0")/.."
source ./scripts/prepare.sh
need_packages fluidsynth fluid-soundfont-gm abcmidi sox vorbis-tools ffmpeg
cd content/sound

font=/usr/share/sounds/sf2/FluidR3_GM.sf2
music_loudness=-18
# The game plays the announcer so much louder than music and effects.
announcer_gain=4.4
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

reckon() {
    awk "BEGIN { print $1 }"
}

# The loudness of the loudest 0.4 seconds, in LUFS; silence around it makes room for short sounds.
loudest_moment() {
    ffmpeg -nostdin -hide_banner -nostats -loglevel error -i "$1" \
        -af "adelay=400:all=1,apad=pad_dur=0.5,ebur128=metadata=1,ametadata=mode=print:key=lavfi.r128.M:file=-" -f null - |
        awk -F= 'BEGIN { most = -99 } /M=-[0-9]/ && $2 > most { most = $2 } END { print most }'
}

# Brings the piece from one loudness to another; peaks that would clip are rounded off.
level_out() {
    ffmpeg -nostdin -hide_banner -loglevel error -y -i "$work/piece.wav" \
        -af "volume=$(reckon "$1 - ($2)")dB,alimiter=limit=0.89:level=false:latency=true" "$work/level.wav"
}

# A loop of so many seconds: what still rings at its end is laid over its start, so no seam is heard.
close_loop() {
    sox -q "$1" "$work/body.wav" trim 0 "$2"
    sox -q "$1" "$work/tail.wav" trim "$2"
    sox -q -m -v 1 "$work/body.wav" -v 1 "$work/tail.wav" "$work/piece.wav" trim 0 "$2"
}

# Music: one loudness for all.
render_music() {
    local name=$1 seconds=$2 loop=$3 loudness
    play_score "score/$name.abc" "$work/all.wav"
    if [ "$loop" = yes ]; then
        close_loop "$work/all.wav" "$seconds"
    else
        sox -q "$work/all.wav" "$work/piece.wav" reverse silence 1 0.1 0.05% fade t 0.5 reverse
    fi
    loudness=$(ffmpeg -nostdin -hide_banner -nostats -i "$work/piece.wav" -af ebur128 -f null - 2>&1 |
        awk '/I:.*LUFS/ { value = $2 } END { print value }')
    level_out "$music_loudness" "$loudness"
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

# Effects: the level is that of the loudest 0.4 seconds over the music, as heard with the usual volumes.
render_effect() {
    local name=$1 level=$2 folder=se i=0 loop='' layers length target=$music_loudness
    case $name in voice* | call_*) folder=systemvoice target=$(reckon "$music_loudness - $announcer_gain") ;; esac
    case $3 in *' @ '*) loop=${3##* @ } ;; esac
    mapfile -t layers < <(sed 's/ + /\n/g' <<<"${3% @ *}")
    rm -f "$work"/layer*.wav
    for layer in "${layers[@]}"; do
        render_layer "$layer" "$work/layer$((i++)).wav"
    done
    if [ "$i" -gt 1 ]; then sox -q -m "$work"/layer*.wav -b 16 "$work/mix.wav"; else cp "$work/layer0.wav" "$work/mix.wav"; fi
    if [ -n "$loop" ]; then
        sox -q "$work/mix.wav" -b 24 "$work/all.wav" gain -n -6 pad 0 "$loop"
        close_loop "$work/all.wav" "$loop"
    else
        # It rings until it is 36 dB down, and fades on the way there.
        sox -q "$work/mix.wav" -b 24 "$work/all.wav" gain -n -1 reverse silence 1 0.002 1.5% reverse
        length=$(soxi -D "$work/all.wav")
        sox -q "$work/all.wav" "$work/piece.wav" fade t 0 "$length" "$(reckon "$length < 0.9 ? $length / 3 : 0.3")"
    fi
    level_out "$(reckon "$target + $level")" "$(loudest_moment "$work/piece.wav")"
    oggenc -Q -q 4 -o "$folder/$name.ogg" "$work/level.wav"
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

grep -E '^[a-z]' score/effects.txt | while read -r name level layers; do
    ! is_wanted "$name" || render_effect "$name" "$level" "$layers"
done
