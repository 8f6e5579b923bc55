/*
 * Holds one fighter's name, class and attack as authored values.
 */
using Tessaro.Engine;

namespace Vantor.Play.Examples;

[Authored]
internal sealed class Fighter
{
    [Authored]
    public string title = "";

    [Authored]
    public FighterClass kind;

    [Authored]
    public int attack;
}
