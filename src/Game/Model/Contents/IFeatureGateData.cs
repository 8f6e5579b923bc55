namespace Vantor;

public interface IFeatureGateData : IStaticData
{
    string contentId { get; }

    string requiredEpisodeId { get; }

    FeatureName featureName { get; }

    bool isEnabled { get; }
}
