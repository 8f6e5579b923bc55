using Tessaro.Engine;

namespace Vantor;

/// <summary>The start-up step of the videos.</summary>
public sealed partial class Loader
{
    /// <summary>Runs when the server's settings have come, before there is a player or any <see cref="Screens"/>.</summary>
    private void StartVideoAds(Action next)
    {
        var (videos, service) = (Resolve<VideoAdsManager>(), Stage.Get<LocalVideoService>());
        service.HasConsent = TOSConsentHelper.HasAcceptedTOS();
        service.IsSoundOn = () => Audio.sfxOn;
        service.IsGameHidden = () => skinnedPreloader is { IsActiveSelf: true } && !IsHardResetting;
        lifetime.Follow(service, nameof(service.Closed), () => Audio.PlaySFXSound(VantorAudioDataBase.BACK));
        lifetime.OnEnd(videos.Cleanup);
        videos.InjectUserData(Services.userData);
        videos.InitializeAdService(
            service,
            Settings.mainOfflineAdMultiplier,
            Settings.mainMaxIdleTime,
            Settings.eventOfflineAdMultiplier,
            Settings.eventMaxIdleTime
        );
        next();
    }
}
