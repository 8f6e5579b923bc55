/*
 * Closes the generic entry for string, as the list ProjectPrefsFile.stringData needs it.
 */
namespace Tessaro.Core;

public sealed class ProjectPrefStringEntry : ProjectPrefEntry<string>;
