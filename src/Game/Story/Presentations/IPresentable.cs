namespace Vantor;

/// <summary>Something that takes its turn on screen. The <see cref="PresentationQueue"/> says when.</summary>
public interface IPresentable
{
    PresentationType presentationType { get; }

    /// <summary>One of the callbacks gets the presentation back once it is over, perhaps before this returns.</summary>
    void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel);

    /// <summary>Ends it before its time.</summary>
    void Cancel();
}
