#!/usr/bin/env bash
# Writes the accessors in Generated/ again after a change to the schema. Needs flatc 2.0.8 (Debian: flatbuffers-compiler).
set -euo pipefail
cd "$(dirname "$0")"

command -v flatc >/dev/null || { echo "flatc is missing: apt-get install flatbuffers-compiler" >&2; exit 1; }
rm -rf Generated
flatc --no-warnings --csharp --gen-onefile -o Generated *.fbs

# The runtime library is newer than the compiler: its namespace and its version constant have other names.
sed -i -e 's/global::FlatBuffers/global::Google.FlatBuffers/g' \
       -e 's/FLATBUFFERS_2_0_8/FLATBUFFERS_25_2_10/g' Generated/*.cs
