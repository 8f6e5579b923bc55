/*
 * Loads an event's bundles as EntitiesDataBase does, but writes its view data over entries already
 * in the manager.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>An event's view data, which replaces the game's own.</summary>
public sealed class EntitiesDatabaseViewDataOverride(IEnumerable<AssetBundle> bundles) : EntitiesDataBase(bundles)
{
    public void Override(ViewDataManager viewDataManager) => Load(viewDataManager);

    /// <summary>
    /// The base class's Load with a data manager ends here too, through the virtual call.
    /// </summary>
    public override void Load(ViewDataManager viewDataManager)
    {
        foreach (var (type, viewData) in Singles)
            viewDataManager.Add(type, viewData, overwrite: true);
        // The key is the listed class, which may be a base class of the entry.
        foreach (var (type, viewData) in Lists.SelectMany(list => list.Value.Select(entry => (list.Key, entry))))
        {
            // Throwing here leaves the entries handled earlier in place.
            if (viewData is not IViewDataOverrider overrider)
            {
                throw new InvalidCastException(
                    $"{type.Name} type for {viewData}must implement IViewDataOverwrite to be added to IList in EntitiesDatabaseViewDataOverride"
                );
            }

            viewDataManager.Override(type, overrider);
        }
    }
}
