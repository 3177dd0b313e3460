# Sourced by ./play and ./test: finds what the machine lacks, installs it where it may,
# and otherwise says in one line what is missing.

need_packages() {
    local missing=()
    for package in "$@"; do
        dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing+=("$package")
    done
    [ ${#missing[@]} -eq 0 ] && return 0

    local as_root=()
    if [ "$(id -u)" -ne 0 ]; then
        if command -v sudo >/dev/null && sudo -n true 2>/dev/null; then
            as_root=(sudo)
        else
            echo "Please install these packages first: ${missing[*]}" >&2
            exit 1
        fi
    fi
    echo "Installing ${missing[*]} ..."
    "${as_root[@]}" apt-get update -qq &&
        DEBIAN_FRONTEND=noninteractive "${as_root[@]}" apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null || {
        echo "Could not install: ${missing[*]}" >&2
        exit 1
    }
}

# Runs a command on the machine's display, or on a virtual one where there is none.
with_display() {
    if [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ]; then
        "$@"
    else
        xvfb-run -a -s '-screen 0 1200x2000x24' "$@"
    fi
}

command -v dotnet >/dev/null || {
    echo "The .NET SDK 10 is missing: install it first (package dotnet-sdk-10.0)." >&2
    exit 1
}

if command -v dpkg-query >/dev/null; then
    need_packages libgl1 libgl1-mesa-dri libegl1 libfontconfig1 xvfb xauth
fi
