#!/usr/bin/env bash
# Writes the accessors in Generated/ again after a change to the schema. Needs flatc 2.0.8 (Debian: flatbuffers-compiler).
set -euo pipefail
cd "$(dirname "$0")"

command -v flatc >/dev/null || { echo "flatc is missing: apt-get install flatbuffers-compiler" >&2; exit 1; }
rm -rf Generated
flatc --no-warnings --csharp --gen-onefile -o Generated *.fbs

# The runtime library is newer than the compiler: its namespace has another name. The rest is what nobody calls: the forms
# for other runtimes, and other ways to read and write what the plain accessors do as well.
sed -i -e 's/global::FlatBuffers/global::Google.FlatBuffers/g' \
       -e '/^#if ENABLE_SPAN_T/,/^#else/d' -e '/^#endif/d' \
       -e '/ValidateVersion()/d' -e '/VectorBlock(/d' -e '/ Get[A-Za-z]*Array()/d' Generated/*.cs
