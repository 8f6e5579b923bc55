using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>One button in the middle.</summary>
public class GenericDialogButtonSingle : GenericDialogButtonBase
{
    [Authored]
    private ColourButton _button = null!;

    public TzoButton button => _button.button;

    protected Label ButtonLabel => _button.label;

    /// <param name="paddingX">Makes the button this much wider than usual.</param>
    public void Init(string label, GenericButtonColor color, bool disabled = false, float paddingX = 0, float paddingY = 0)
    {
        _button.Init(label, color);
        _button.onPress += HandlePress;
        _button.Transform.Size += new Vector2(paddingX, paddingY);
        if (disabled)
            button.Disable();
    }

    /// <summary>Tutorials look for some buttons by their names.</summary>
    public void SetButtonName(string name) => button.Object.Name = name;

    public void SetLabel(string newText) => ButtonLabel.Text = newText;

    public override void Cleanup()
    {
        _button.Cleanup();
        base.Cleanup();
    }
}
