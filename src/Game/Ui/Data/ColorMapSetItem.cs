/*
 * One entry of a ColorMapSet, pairing a feature name with a colour.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class ColorMapSetItem
{
    [Authored]
    public string feature { get; private set; } = null!;

    [Authored("value")]
    public Colour color { get; private set; }
}
