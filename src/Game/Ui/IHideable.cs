namespace Vantor;

/// <summary>Something that can be hidden without being removed.</summary>
public interface IHideable
{
    bool isHidden { get; }

    void Hide();

    void Show();
}
