# For ./play and ./test. `need NAME...` installs Debian packages that are missing when this user may, else it prints the one line that does.
# `alone COMMAND...`, in the project's root, waits until nothing else is built there: two builds at once write the same files.
export DOTNET_CLI_UI_LANGUAGE=en DOTNET_NOLOGO=1
export DOTNET_TieredPGO=0 # a process that lives for a minute never earns back what watching its own code costs
# Set for other builds, but this one would take them for its own settings, in capitals or not
unset $(env | grep -oiE '^(configuration|platform[a-z]*|runtimeidentifiers?|selfcontained|assemblyname|target[a-z]*|outdir|[a-z]*(output|artifacts)path)=' | tr -d =)
command -v dotnet >/dev/null || { echo "The .NET 10 SDK is missing: https://dotnet.microsoft.com/download" >&2; exit 1; }

need() {
  command -v dpkg-query >/dev/null || return 0
  installed=$(dpkg-query -W -f='${Package} ${db:Status-Status}\n' "$@" 2>/dev/null) || true
  missing=
  for package; do
    echo "$installed" | grep -qx "$package installed" || missing="$missing $package"
  done
  [ -n "$missing" ] || return 0
  if [ "$(id -u)" = 0 ] || [ "${CI:-}" = true ]; then
    get() { DEBIAN_FRONTEND=noninteractive apt-get -qq install --no-install-recommends $missing >/dev/null; }
    get 2>/dev/null || { apt-get -qq update; get; }
  else
    echo "First run: sudo apt-get install --no-install-recommends$missing" >&2
    exit 1
  fi
}

alone() {
  mkdir -p artifacts
  [ -e artifacts/lock ] || (umask go-r && : >>artifacts/lock) # who can read a file can lock it, also another user
  (
    command -v flock >/dev/null && flock 9 || true # a machine or a disk without locks builds all the same
    # What "sudo ./play" makes belongs to whoever has the project, else that one could not build again
    # (after Ctrl+C too), where the disk lets root do that
    [ "$(id -u)" != 0 ] || { trap : INT; trap "chown -Rhf $(ls -dn . | awk '{ print $3 ":" $4 }') artifacts || true" EXIT; }
    "$@" 9>&- # build servers live on, and would keep it
    exit      # else the shell may let the command take its place, and the lock would go with it
  ) 9>>artifacts/lock
}
