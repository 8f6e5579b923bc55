using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What the stove's dialogs share.</summary>
public abstract class BurnDialog : ClosableDialog
{
    private const int MostNames = 3;

    private static readonly LocalizableString MoreNames = new("Burn.needed.more");

    /// <summary>Another name for <see cref="ClosableDialog.onClosePress"/>.</summary>
    public event Action? onClosedDialog
    {
        add => onClosePress += value;
        remove => onClosePress -= value;
    }

    protected void InitDialog(ScreenServices services)
    {
        this.services = services;
        this.AdoptNestedViews(_layerableElements, _layerableText);
    }

    /// <summary>The cards that will lack copies at their next upgrade; null if there are none.</summary>
    protected string? NameNeeded(List<SerializableCurrencyAmount> burnCards)
    {
        var needed = burnCards.FindAll(chosen =>
        {
            var card = services.currencyManager.GetVantorCurrency(chosen.currencyId);
            return chosen.amount > card.Get() - card.CountNeededCopies();
        });
        if (needed.Count == 0)
            return null;

        var names = needed.Take(MostNames).Select(card => services.viewDataManager.OfCard(card.currencyId).localizedShortName);
        var list = string.Join(", ", names);
        return needed.Count > MostNames ? MoreNames.FormatLocalized(list, needed.Count - MostNames) : list;
    }
}
