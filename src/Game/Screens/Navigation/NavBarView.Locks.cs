using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Tells a player who clicks a closed part of the bar when it will open.</summary>
public sealed partial class NavBarView
{
    private void ConnectLocks()
    {
        foreach (var button in navButtons)
            button.onLockedPress += () => ExplainLock(button, button.Object);
        maxButton.onDisabledClick += () => ExplainLock(corrallableMaxButton, maxButton.Object);
    }

    /// <summary>A bubble above the bar would cover the buttons of the lowest scheme.</summary>
    private void ExplainLock(ICorrallable locked, SceneObject place)
    {
        services.Refuse(null);
        services.screenController.ShowLockNote(place, DescribeLock(locked));
    }

    private string DescribeLock(ICorrallable locked) =>
        services.corralManager.CountGoalsUntilRevealed(locked) switch
        {
            null => new LocalizableString("NavBar.opensNextSeason"),
            1 => new LocalizableString("NavBar.opensAfterGoal"),
            var goals => new LocalizableString("NavBar.opensAfterGoals").FormatLocalized(goals),
        };
}
