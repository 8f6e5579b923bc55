/*
 * Closes the generic entry for int, as the list ProjectPrefsFile.intData needs it.
 */
namespace Tessaro.Core;

public sealed class ProjectPrefIntEntry : ProjectPrefEntry<int>;
