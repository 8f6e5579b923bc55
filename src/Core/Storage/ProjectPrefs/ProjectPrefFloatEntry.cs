/*
 * Closes the generic entry for float and lets NaN and the infinities be stored as strings, since
 * the serializer would otherwise refuse them.
 */
using System.Text.Json.Serialization;

namespace Tessaro.Core;

[JsonNumberHandling(JsonNumberHandling.AllowNamedFloatingPointLiterals)]
public sealed class ProjectPrefFloatEntry : ProjectPrefEntry<float>;
