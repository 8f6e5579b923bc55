using Tessaro.Engine;

namespace Vantor;

public sealed class NotEnoughCurrencyMissingSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleText = null!;

    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    public void Init(IEnumerable<SerializableCurrencyAmount> missing, ScreenServices services)
    {
        titleText.Text = services.viewDataManager.Get<NotEnoughCurrencyMissingSectionData>().sectionTitleLocId;
        var data = services.viewDataManager.Get<NotEnoughCurrencyMissingSectionItemData>();
        foreach (var entry in missing)
        {
            var item = lifetime.AddView<NotEnoughCurrencyMissingSectionItem>(services.viewManager, data, layoutGroup.Transform);
            item.Init(entry.currencyId, entry.amount, services);
            _layerableText.Add(item.layerableElements); // above this section's panel
            _layerableText.Add(item.layerableText);
        }

        layoutGroup.ForceUpdateContents();
    }
}
