namespace Vantor;

/// <summary>Puts the cheat screen above a game that was started with the debug setting.</summary>
public sealed partial class Loader
{
    private void EnterCheats()
    {
        if (context.AllowsCheats)
            Screens.screenController.AddCheatScreen(this);
    }
}
