namespace Vantor;

/// <summary>The view data of an <see cref="IFtueHintDisplay"/>.</summary>
public interface IFtueHintDisplayViewData : IDialogViewData;
