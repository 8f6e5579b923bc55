namespace Tessaro.Core;

public sealed class ProjectPrefFloatEntry : ProjectPrefEntry<float>;
