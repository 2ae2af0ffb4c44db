# Shared by ./play, ./test, tools/pictures/take and .ci/run: gets what is missing, and builds only when something has changed.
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

# need_packages NAME...: Debian's; elsewhere whoever starts this has to know.
need_packages() {
    command -v dpkg-query >/dev/null || return 0
    [ "$(dpkg-query -W -f '${db:Status-Status}\n' "$@" 2>/dev/null | grep -cx installed)" -ge $# ] ||
        install_packages --no-install-recommends "$@"
}

# need_libraries "PACKAGE..." LIBRARY...: the packages that bring them, if one is missing.
need_libraries() {
    [ "$(uname)" = Linux ] || return 0
    local known library
    known=$(PATH="$PATH:/sbin" ldconfig -p 2>/dev/null) || return 0
    for library in "${@:2}"; do
        [[ $known == *"$library"* ]] || { install_packages $1; return; }
    done
}

need_graphics() { need_libraries "libgl1 libgl1-mesa-dri libglx-mesa0 libx11-6" libGL.so.1 libX11.so.6; }

need_dotnet() {
    need_sdk
    need_libraries libicu-dev libicuuc.so # Its number differs from one Debian to the next; this package knows it.
}

need_sdk() {
    dotnet --list-sdks 2>/dev/null | grep -q '^10\.' && return
    case "$(uname)" in
        Linux)
            [ "$(id -u)" != 0 ] || apt-get update -qq 2>/dev/null || true
            if apt-cache show dotnet-sdk-10.0 >/dev/null 2>&1; then install_packages dotnet-sdk-10.0; return; fi
            echo "Blueline needs the .NET 10 SDK: https://dotnet.microsoft.com/download/dotnet/10.0" >&2; exit 1 ;;
        Darwin) echo "Blueline needs the .NET 10 SDK: https://dotnet.microsoft.com/download/dotnet/10.0" >&2; exit 1 ;;
        *) echo "Blueline needs the .NET 10 SDK: winget install Microsoft.DotNet.SDK.10" >&2; exit 1 ;;
    esac
}

plain() { dotnet build "$1" --verbosity quiet; }

# Compiles for this computer, so that no start has to. The compiler for that comes from NuGet; a build without it plays too.
# Whoever plays next needs the memory that build servers would keep.
native() {
    local publish=(dotnet publish "$1" --verbosity quiet --disable-build-servers -p:StaysHere=true -o .build/native)
    "${publish[@]}" >/dev/null || "${publish[@]}" -p:PublishReadyToRun=false
}

# build FOLDER [native]: unless nothing has changed since it was built.
build() {
    local kind=${2:-plain} changed
    local name="${1//\//-}.$kind"
    local stamp=".build/$name.built"
    local rooms=(engine boundary sdk game content platform desktop "${1%%/*}" Directory.*) # The tools share files.
    if [ -f "$stamp" ] && changed=$(find "${rooms[@]}" -newer "$stamp" -print -quit) && [ -z "$changed" ]; then return; fi
    run_build "$name" "$kind" "$1"
}

# run_build NAME COMMAND...: silent unless it fails. What is changed from now on will be newer than NAME's stamp.
run_build() {
    local begun=".build/$1.$$" output # Another start may be building too.
    if ! { mkdir -p .build && touch "$begun"; } 2>/dev/null; then
        tell_other_builder || echo "Blueline is built in its own folder, and you may not write there: $PWD" >&2
        exit 1
    fi
    if compgen -G ".build/*.built" >/dev/null; then echo "Building Blueline ..."
    else echo "Building Blueline. The first time, this takes some minutes and needs the internet ..."; fi
    trap 'rm -f "$begun"; exit 130' INT
    {
        flock 9 2>/dev/null || true # Two builds at once get in each other's way.
        output=$(trap 'exit 130' INT; "${@:2}" 2>&1 9<&-) || fail_to_build "$begun" "$output"
    } 9<.build
    trap - INT
    mv "$begun" ".build/$1.built"
}

fail_to_build() {
    rm -f "$1"
    if [[ $2 == *NU1301* ]]; then echo "Packages are missing, and the internet can't be reached to get them." >&2
    elif [[ $2 != *"Access to the path"* ]] || ! tell_other_builder; then echo "$2" >&2; fi
    exit 1
}

# Who builds as somebody else, mostly by "sudo", leaves files that only he may change. Fails if there are none.
tell_other_builder() {
    local theirs
    theirs=$(find .build ! -user "$(id -u)" -print -quit 2>/dev/null)
    [ -n "$theirs" ] || return 1
    echo "$(ls -ld "$theirs" | awk '{ print $3 }') has built Blueline in $PWD/.build, and you may not write there."
    echo "To make it yours: sudo chown -R $(id -un) $(printf %q "$PWD/.build")"
} >&2
