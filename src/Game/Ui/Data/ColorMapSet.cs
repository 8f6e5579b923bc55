/*
 * An authored list of feature colours, held together under one id.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class ColorMapSet
{
    [Authored]
    public string id { get; private set; } = null!;

    [Authored("colour")]
    public List<ColorMapSetItem> items { get; private set; } = [];
}
