namespace Vantor.ContentTools;

/// <summary>One test of the content. It reports a problem by throwing.</summary>
public interface IValidatable
{
    string name { get; }

    void Run();
}
