using Tessaro.Engine;

namespace Vantor;

/// <summary>Says which build this is. A build pipeline fills it in; a developer's own build has only the name.</summary>
[Authored]
public sealed class JenkinsBuildInfo : DataAsset
{
    public int buildNumber;
    public string gitCommit = "";
    public string gitBranch = "";
    public string buildTime = "";
    public string envName = "";

    /// <summary>With empty values where the build has none.</summary>
    public static JenkinsBuildInfo Load() =>
        Stage.Current.Get<Resources>().Load<JenkinsBuildInfo>(nameof(JenkinsBuildInfo))
        ?? Stage
            .Current.Get<EmbeddedBundle>()
            .Borrow(new EmbeddedAssetsConfig(), bundle => bundle.Find<JenkinsBuildInfo>(nameof(JenkinsBuildInfo)) ?? new())
        ?? new();
}
