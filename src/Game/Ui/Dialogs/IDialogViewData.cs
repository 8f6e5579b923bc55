namespace Vantor;

/// <summary>The view data of a dialog.</summary>
public interface IDialogViewData : IViewData;
