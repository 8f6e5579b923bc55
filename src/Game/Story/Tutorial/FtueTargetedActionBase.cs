using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A step that works on one element of a view.</summary>
public abstract class FtueTargetedActionBase : FtueActionBase
{
    /// <summary>A name or path below the view; empty for the view itself.</summary>
    [Authored]
    protected string targetElementName { get; private set; } = "";

    protected sealed override IEnumerator Run()
    {
        Transform element = null!;
        yield return Search(() => element = GetTargetElement(GetTargetView()));
        yield return RunOnElement(element);
    }

    protected abstract IView GetTargetView();

    /// <summary>The open dialog that has the element. Another one, such as a new card's, may lie beneath or above it.</summary>
    protected IDialog FindDialog() =>
        Views<IDialog>()
            .FirstOrDefault(dialog =>
                targetElementName.Length > 0 && dialog.gameObject.Transform.RecursiveFind(targetElementName) is not null
            )
        ?? Find<IDialog>($"{GetType().Name} could not find any IDialogs.");

    protected virtual Transform GetTargetElement(IView view) =>
        targetElementName.Length == 0
            ? view.gameObject.Transform
            : view.gameObject.Transform.RecursiveFind(targetElementName)
                ?? throw new KeyNotFoundException(
                    $"FtueTargetedActionBase could not find target element with name: {targetElementName}"
                );

    protected abstract IEnumerator RunOnElement(Transform targetElement);
}
