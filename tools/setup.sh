# Shared by ./play, ./test and .ci/run: gets what is missing, and builds only when something has changed.
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

# Installs Debian packages where we may; otherwise says the command that does.
install_packages() {
    if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; then
        echo "Installing $* ..."
        apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq "$@" >/dev/null && return
    fi
    echo "Blueline needs more of this computer. On Debian or Ubuntu: sudo apt-get install $*" >&2
    exit 1
}

need_dotnet() {
    dotnet --list-sdks 2>/dev/null | grep -q '^10\.' && return
    case "$(uname)" in
        Linux)
            [ "$(id -u)" != 0 ] || apt-get update -qq 2>/dev/null || true
            if apt-cache show dotnet-sdk-10.0 >/dev/null 2>&1; then install_packages dotnet-sdk-10.0; return; fi
            echo "Blueline needs the .NET 10 SDK: https://dotnet.microsoft.com/download" >&2; exit 1 ;;
        Darwin) echo "Blueline needs the .NET 10 SDK: brew install --cask dotnet-sdk" >&2; exit 1 ;;
        *) echo "Blueline needs the .NET 10 SDK: winget install Microsoft.DotNet.SDK.10" >&2; exit 1 ;;
    esac
}

need_graphics() {
    [ "$(uname)" = Linux ] || return 0
    local known library
    known=$(PATH="$PATH:/sbin" ldconfig -p 2>/dev/null) || return 0
    for library in libGL.so.1 libX11.so.6; do
        [[ $known == *"$library"* ]] || { install_packages libgl1 libgl1-mesa-dri libglx-mesa0 libx11-6; return; }
    done
}

plain() { dotnet build "$1" --verbosity quiet; }

# Compiles for this computer, so that no start has to. The compiler for that comes from NuGet; a build without it plays too.
# Whoever plays next needs the memory that build servers would keep.
native() {
    local publish=(dotnet publish "$1" --verbosity quiet --disable-build-servers -p:StaysHere=true -o .build/native)
    "${publish[@]}" >/dev/null || "${publish[@]}" -p:PublishReadyToRun=false
}

# build FOLDER [native]: silent unless it fails.
build() {
    local kind=${2:-plain} output changed
    local stamp=".build/${1//\//-}.$kind"
    local begun="$stamp.$$" # Another start may be building too.
    local rooms=(engine boundary sdk game content platform desktop "$1" Directory.*)
    if [ -f "$stamp" ] && changed=$(find "${rooms[@]}" -newer "$stamp" -print -quit) && [ -z "$changed" ]; then return; fi
    if [ -d .build ]; then echo "Building Blueline ..."
    else echo "Building Blueline. The first time, this takes some minutes and needs the internet ..."; fi
    mkdir -p .build 2>/dev/null && touch "$begun" 2>/dev/null ||
        { echo "Blueline is built in its own folder, and you may not write there: $PWD" >&2; exit 1; }
    trap 'rm -f "$begun"; exit 130' INT
    output=$(trap 'exit 130' INT; "$kind" "$1" 2>&1) || fail_to_build "$begun" "$output"
    trap - INT
    mv "$begun" "$stamp"
}

fail_to_build() {
    rm -f "$1"
    if [[ $2 == *NU1301* ]]; then echo "Packages are missing, and the internet can't be reached to get them." >&2
    else echo "$2" >&2; fi
    exit 1
}
