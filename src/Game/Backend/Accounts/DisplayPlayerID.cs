using Tessaro.Engine;

namespace Tessaro.Services.PlayerID;

/// <summary>Shows the player's id, which the support asks for.</summary>
public sealed class DisplayPlayerID : Component
{
    [Authored]
    private Label label = null!;
    private string playerId = "";

    protected override void OnCreated() => playerId = PlayerID.GetPlayerID();

    [Authored]
    public void ShowPlayerID() => label.Text = $"User ID:\n{playerId}";
}
