using Tessaro.Engine;

namespace Vantor;

/// <summary>How the game answers a click.</summary>
public static class ClickAnswers
{
    /// <summary>What a button does, after the sound of an ordinary click.</summary>
    public static Action WithClick(this ScreenServices services, Action press) =>
        () =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
            press();
        };

    /// <summary>Lets a button say what the thing is good for, to a click as well as to a mouse that rests on it.</summary>
    /// <param name="describe">Asked each time, because the text may change.</param>
    public static void ExplainOn(this ScreenServices services, TzoButton button, SceneObject thing, Func<string> describe)
    {
        button.onClick += () => services.Explain(thing, describe());
        services.ExplainAtRest(button, thing, describe);
    }

    /// <summary>The same for a button whose click does something.</summary>
    public static void ExplainAtRest(this ScreenServices services, TzoButton button, SceneObject thing, Func<string> describe)
    {
        var screens = services.screenController;
        button.onRest += () => screens.ShowTooltip(thing, describe(), PositionAlignment.BELOW);
        button.onRestEnd += screens.HideTooltips;
    }

    /// <summary>Says beside a thing what it is good for.</summary>
    public static void Explain(
        this ScreenServices services,
        SceneObject thing,
        string text,
        PositionAlignment alignment = PositionAlignment.BELOW
    )
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        services.screenController.ShowTooltip(thing, text, alignment);
    }

    /// <summary>For what can't be used yet: a buzz, and a shake of the button.</summary>
    /// <param name="button">Has a clip "Refuse".</param>
    public static void Refuse(this ScreenServices services, Animator? button)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.INVALID);
        button?.Play("Refuse");
    }

    /// <summary>The same with the reason beside the button.</summary>
    public static void Refuse(this ScreenServices services, SceneObject button, string reason)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.INVALID);
        services.screenController.ShowTooltip(button, reason, PositionAlignment.BELOW);
    }
}
