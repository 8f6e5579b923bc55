/*
 * Closes the generic entry for bool, as the list ProjectPrefsFile.boolData needs it.
 */
namespace Tessaro.Core;

public sealed class ProjectPrefBoolEntry : ProjectPrefEntry<bool>;
