# Sourced by ./play and ./test: finds what the machine lacks, installs it where it may,
# and otherwise says in one line what is missing.

# Runs a command when no other script of this folder does so: two builds would write the same files.
alone() {
    mkdir -p artifacts || return
    command -v flock >/dev/null || { "$@"; return; }
    exec 9>artifacts/lock || return
    flock -n 9 || {
        echo "Waiting for another ./play or ./test, which is getting things ready ..."
        flock 9
    }
    # A compiler that stays in memory for the next build must not keep the lock.
    "$@" 9>&-
    local status=$?
    exec 9>&-
    return "$status"
}

install_packages() {
    echo "Installing $* ..."
    "${as_root[@]}" apt-get update -qq &&
        "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" >/dev/null || {
        echo "Could not install: $*" >&2
        return 1
    }
}

need_packages() {
    local installed missing=() as_root=()
    # It fails when one of them is unknown here.
    installed=$(dpkg-query -W -f='/${Package} ${db:Status-Status}/\n' "$@" 2>/dev/null || true)
    for package in "$@"; do
        [[ $installed == *"/$package installed/"* ]] || missing+=("$package")
    done
    [ ${#missing[@]} -eq 0 ] && return

    if [ "$(id -u)" -ne 0 ]; then
        as_root=(sudo)
        sudo -n true 2>/dev/null || {
            echo "Please install what is missing: sudo apt-get install ${missing[*]}" >&2
            return 1
        }
    fi
    alone install_packages "${missing[@]}"
}

command -v dotnet >/dev/null || {
    echo "The .NET SDK 10 is missing: install it first (package dotnet-sdk-10.0)." >&2
    exit 1
}

if command -v dpkg-query >/dev/null; then
    # What the build fetches its libraries with.
    packages=(ca-certificates)
    # Drawing (with the processor where there is no graphics card), and what a window on X11 takes input from.
    packages+=(libegl1 libgl1 libgl1-mesa-dri libxcursor1 libxi6 libxrandr2)
    # A window on Wayland.
    packages+=(libwayland-egl1 libwayland-cursor0)
    need_packages "${packages[@]}" || exit 1
    # Its title bar, where the desktop draws none; the game does without.
    [ -z "${WAYLAND_DISPLAY:-}" ] || need_packages libdecor-0-0 libdecor-0-plugin-1-cairo 2>/dev/null || true
fi
