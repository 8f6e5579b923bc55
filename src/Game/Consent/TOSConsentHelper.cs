using Tessaro.Engine;

namespace Vantor;

/// <summary>Knows whether the player has agreed to the terms, and to which version of them.</summary>
public static class TOSConsentHelper
{
    public static bool ConsentedToTOSThisBoot => Stage.Current.Get<ThisRun>().HasConsented;

    public static bool HasAcceptedTOS() =>
        VantorPlayerPrefs.GetAcceptedTOS()
        && (GetLatestConsentPolicyVersion() < 0 || GetLatestConsentPolicyVersion() == GetLatestPublishedPolicyVersion());

    public static bool RequiresConsent() => !ConsentedToTOSThisBoot && !HasAcceptedTOS();

    /// <param name="policyVersion">-1 while the server hasn't told any</param>
    public static void ConsentToPolicyVersion(int policyVersion)
    {
        VantorPlayerPrefs.SetAcceptedTOS(true);
        VantorPlayerPrefs.SetLatestConsentPolicyVersion(policyVersion);
        Stage.Current.Get<ThisRun>().HasConsented = true;
    }

    /// <summary>If the terms are new, a consent from earlier in this run was to other ones and no longer counts.</summary>
    public static void SetLatestPublishedPolicyVersion(int policyVersion)
    {
        if (policyVersion != GetLatestPublishedPolicyVersion() && ConsentedToTOSThisBoot)
            VantorPlayerPrefs.SetAcceptedTOS(false);
        VantorPlayerPrefs.SetLatestPublishedPolicyVersion(policyVersion);
    }

    public static int GetLatestConsentPolicyVersion() => VantorPlayerPrefs.GetLatestConsentPolicyVersion();

    public static int GetLatestPublishedPolicyVersion() => VantorPlayerPrefs.GetLatestPublishedPolicyVersion();

    private sealed class ThisRun
    {
        public bool HasConsented { get; set; }
    }
}
