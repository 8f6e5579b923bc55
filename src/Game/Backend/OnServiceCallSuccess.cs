/*
 * Takes a successful reply as JSON, for the caller to read.
 */
using System.Text.Json;

namespace Vantor;

public delegate void OnServiceCallSuccess(JsonElement jsonResponse);
