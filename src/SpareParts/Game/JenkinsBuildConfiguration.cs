using Tessaro.Engine;

namespace Vantor;

/// <summary>What a build pipeline for phones needs to know. The running game doesn't read it.</summary>
[Authored]
public sealed class JenkinsBuildConfiguration : DataAsset
{
    public string[] iOSRequiredFrameworks = [];
    public string[] iOSFrameworkSearchPaths = [];
    public bool iOSEnableBitcode;
    public bool androidUseGradleBuild = true;
}
