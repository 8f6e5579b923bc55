using Tessaro.Engine;

namespace Vantor;

/// <summary>A dialog on which the tutorial can write a hint.</summary>
public interface IFtueHintDisplay : IDialog
{
    event Action? onCleanup;

    Transform hintPanelParentRect { get; }
}

/// <summary>The view data of an <see cref="IFtueHintDisplay"/>.</summary>
public interface IFtueHintDisplayViewData : IDialogViewData;
