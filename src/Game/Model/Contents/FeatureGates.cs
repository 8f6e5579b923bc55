using Tessaro.Core;

namespace Vantor;

/// <summary>Judges the feature gates of the player's content.</summary>
public static class FeatureGates
{
    /// <summary>The first gate of the feature decides; a feature without a gate is open.</summary>
    public static bool IsEnabled(IUserData userData, IDataManager dataManager, FeatureName featureName, bool skipEpisodeCheck = false)
    {
        var gate = Array.Find(
            dataManager.GetAllData<IFeatureGateData>(), gate => gate.contentId == userData.contentId && gate.featureName == featureName);
        return gate is null
            || (gate.isEnabled && (skipEpisodeCheck || string.IsNullOrEmpty(gate.requiredEpisodeId) || HasCompleted(gate, userData, dataManager)));
    }

    private static bool HasCompleted(IFeatureGateData gate, IUserData userData, IDataManager dataManager)
    {
        var slot = dataManager.GetData<VantorContentData>(gate.contentId).GetFirstSeasonIndex(gate.requiredEpisodeId, 0, 0);
        if (slot != -1)
            return ((ContentSavedData)userData.GetSavedData<IContentData>(gate.contentId, dataManager)).playthroughAmounts[slot] > 0;

        Debug.LogWarning($"Unable to find seasonId '{gate.requiredEpisodeId}' in the save data.");
        return false;
    }
}
