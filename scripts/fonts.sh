#!/usr/bin/env bash
# Makes content/fonts anew from Debian's font packages. Needed only to change a font; the results are committed.
set -euo pipefail
cd "$(dirname "$0")/.."
source ./scripts/prepare.sh
need_packages fonts-noto-cjk fonts-noto-cjk-extra fonts-mplus fonts-league-spartan fonts-reggae python3-fonttools

share=/usr/share/fonts out=content/fonts
characters=$(mktemp)
trap 'rm -f "$characters"' EXIT
mkdir -p "$out"

# Everything a Japanese player can type: JIS X 0208 with Latin, and the symbols of the game's own texts.
/usr/bin/python3 - >"$characters" <<'PYTHON'
cells = (bytes([row, cell]) for row in range(0xA1, 0xF5) for cell in range(0xA1, 0xFF))
print("".join(map(chr, range(0x20, 0x7F))) + "".join(map(chr, range(0xA0, 0x180)))
      + "".join(c.decode("euc_jp", "ignore") for c in cells) + "–—‘’“”•…‹›€™←↑→↓⇒∞≈≠★☆♠♡♢♣♤♥♦♧♪♫✓✕①②③④⑤⑥⑦⑧⑨⑩～−")
PYTHON

shrink() { # source file, face number, result, further options
    /usr/bin/python3 -m fontTools.subset "$1" --font-number="$2" --text-file="$characters" --output-file="$out/$3" \
        --no-hinting --desubroutinize --layout-features=kern,palt,ccmp,locl,mark,mkmk --name-IDs='*' --notdef-outline "${@:4}"
}

cp "$share"/opentype/mplus/Mplus1-{SemiBold,Bold,ExtraBold}.otf "$share"/opentype/league-spartan/LeagueSpartan-ExtraBold.otf "$out"
shrink "$share/opentype/noto/NotoSansCJK-Bold.ttc" 0 NotoSansJP-Bold.otf
shrink "$share/opentype/noto/NotoSerifCJK-Black.ttc" 0 NotoSerifJP-Black.otf
shrink "$share/truetype/reggae/ReggaeOne-Regular.ttf" 0 ReggaeOne-Regular.ttf

# What the standard font lacks of all other Japanese characters, for names; the engine falls back on it.
/usr/bin/python3 - "$share" >"$characters" <<'PYTHON'
import sys
from fontTools.ttLib import TTFont
known = TTFont(sys.argv[1] + "/opentype/mplus/Mplus1-SemiBold.otf").getBestCmap()
hangul = [*range(0x1100, 0x1200), *range(0x3130, 0x3190), *range(0xA960, 0xD800)]
wanted = set(TTFont(sys.argv[1] + "/opentype/noto/NotoSansCJK-Bold.ttc", fontNumber=0).getBestCmap()) - set(known) - set(hangul)
print("".join(map(chr, sorted(wanted))))
PYTHON
out=src/Engine/Typesetting shrink "$share/opentype/noto/NotoSansCJK-Bold.ttc" 0 RareKanji.otf --no-desubroutinize --layout-features=
cp /usr/share/doc/fonts-noto-cjk/copyright src/Engine/Typesetting/LICENSE-RareKanji.txt

for package in fonts-mplus fonts-league-spartan fonts-noto-cjk-extra fonts-reggae; do
    cp "/usr/share/doc/$package/copyright" "$out/LICENSE-${package#fonts-}.txt"
done
