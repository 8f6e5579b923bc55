namespace Vantor;

/// <summary>Can be out of sight without being gone.</summary>
public interface IHideable
{
    bool isHidden { get; }

    void Hide();

    void Show();
}
