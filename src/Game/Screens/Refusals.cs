using Tessaro.Engine;

namespace Vantor;

/// <summary>How the game answers a click on something that can't be used yet.</summary>
public static class Refusals
{
    /// <summary>A buzz, and a shake of the button.</summary>
    /// <param name="button">Has the clip "Refuse" of the look "refusing".</param>
    public static void Refuse(this ScreenServices services, Animator? button)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.INVALID);
        button?.Play("Refuse");
    }

    /// <summary>A buzz, and the reason beside the button.</summary>
    public static void Refuse(this ScreenServices services, SceneObject button, string reason)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.INVALID);
        services.screenController.ShowTooltip(button, reason, PositionAlignment.VERTICAL);
    }
}
