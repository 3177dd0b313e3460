# Sourced by ./play and ./test: finds what the machine lacks, installs it where it may,
# and otherwise says in one line what is missing.

need_packages() {
    local installed missing=()
    installed=$(dpkg-query -W -f='/${Package} ${db:Status-Status}/\n' "$@" 2>/dev/null)
    for package in "$@"; do
        [[ $installed == *"/$package installed/"* ]] || missing+=("$package")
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

command -v dotnet >/dev/null || {
    echo "The .NET SDK 10 is missing: install it first (package dotnet-sdk-10.0)." >&2
    exit 1
}

if command -v dpkg-query >/dev/null; then
    # Drawing (with the processor where there is no graphics card), and what a window on X11 takes input from.
    packages=(libegl1 libgl1 libgl1-mesa-dri libxcursor1 libxi6 libxrandr2)
    # A window on Wayland, and its title bar where the desktop draws none.
    packages+=(libwayland-egl1 libwayland-cursor0 libdecor-0-0 libdecor-0-plugin-1-cairo)
    need_packages "${packages[@]}"
fi
