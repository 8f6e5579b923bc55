using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>A text that only a file sets.</summary>
[Authored]
public sealed class ImmutableString
{
    [Authored("value")]
    private string _value = "";

    public string value => _value;

    public static implicit operator string(ImmutableString text) => text._value;
}
