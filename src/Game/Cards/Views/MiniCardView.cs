using Tessaro.Engine;

namespace Vantor;

/// <summary>A card so small that only its picture and its rarity fit.</summary>
public sealed class MiniCardView : ViewTemplate
{
    [Authored] private TzoButton? _button;
    [Authored] private Sprite _cardBackground = null!;
    [Authored] private Sprite _entityBacking = null!;
    [Authored] private Sprite _entitySprite = null!;

    public void Init(Picture? characterSprite, Picture? panelBGSprite, Picture? maskPanelSprite) =>
        (_entitySprite.Picture, _cardBackground.Picture, _entityBacking.Picture) = (characterSprite, panelBGSprite, maskPanelSprite);

    public void Enable()
    {
        _button?.Enable();
        SetGrey(0);
    }

    public void Disable()
    {
        _button?.Disable();
        SetGrey(1);
    }

    /// <summary>It can't be tapped, and looks as before.</summary>
    public void DisableInput()
    {
        if (_button is not null) _button.Enabled = false;
    }

    public void ShiftAbove(ILayerable other) => _layerableElements.ShiftOrdersAbove(other);

    private void SetGrey(float amount) => _cardBackground.Grey = _entityBacking.Grey = _entitySprite.Grey = amount;
}
