using Tessaro.Engine;

namespace Vantor.Play.Examples;

/// <summary>Fighters out of a file; the enemies take turns.</summary>
[Authored]
internal sealed class FighterAsset : DataAsset, IFighterProvider
{
    [Authored("enemy")]
    private List<Fighter> enemies = [];
    private int next;

    [Authored("player")]
    public Fighter Player { get; private set; } = null!;

    public void Load(Action onLoaded) => onLoaded();

    public Fighter NextEnemy() => enemies[next++ % enemies.Count];
}
