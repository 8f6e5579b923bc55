using Tessaro.Engine;

namespace Vantor;

/// <summary>The pop-up's ribbon and cross.</summary>
public sealed class TitleNewsDialogTitleSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleNewsTitleText = null!;

    [Authored]
    private TzoButton xButton = null!;

    public event Action? onHandleXButtonPressed;

    public void Init(string title, Colour colour)
    {
        (titleNewsTitleText.Text, titleNewsTitleText.Colour) = (title, colour);
        xButton.onClick += () => onHandleXButtonPressed?.Invoke();
    }
}
