/*
 * Copies single rewards from the registry into a caller's builder, or takes them out of the
 * registry, and follows the ids that a reward names. AddReward finishes a table for each reward it
 * has a case for and puts the offset into the list of that type, so that the caller can build the
 * vectors afterwards. RemoveReward takes out the reward first and then descends into a crate's
 * items. Both need dataManager to be set, by the constructor or by Init, and neither touches
 * loadedFiles.
 */
using Google.FlatBuffers;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Single rewards, for tools that put files together by themselves.</summary>
public partial class FlatBufferContentManager
{
    /// <summary>Writes a reward into the list of its kind, and with a crate all that may lie in it.</summary>
    /// <param name="referencedCurrencies">Takes the currencies that the reward itself names.</param>
    /// <exception cref="DataNotFoundException">There is no such reward.</exception>
    public void AddReward(
        string rewardId,
        FlatBufferBuilder builder,
        List<Offset<VantorDynamicCurrencyRewardDataBuffer>> dynamicCurrencyRewards,
        List<Offset<VantorGachaRewardDataBuffer>> gachaRewards,
        List<Offset<PurchasedGachaRewardDataBuffer>> purchasedGachaRewards,
        List<Offset<TimerGachaRewardDataBuffer>> timerGachaRewards,
        List<Offset<TypeRarityCurrencyRewardDataBuffer>> typeRarityCurrencyRewards,
        List<Offset<RarityCurrencyRewardDataBuffer>> rarityCurrencyRewards,
        List<Offset<VantorCurrencyRewardDataBuffer>> currencyRewards,
        List<Offset<BundleRewardDataBuffer>> bundleRewards,
        HashSet<string>? referencedCurrencies = null
    )
    {
        // An unknown rewardId throws before any list has changed. An unknown id further in throws
        // later, when the rows of the outer rewards are already in the lists.
        referencedCurrencies?.UnionWith(ContentFileDraft.CurrenciesNamedBy(dataManager.GetData<IRewardData>(rewardId)));
        Add(rewardId);

        void Add(string id)
        {
            var reward = dataManager.GetData<IRewardData>(id);
            // The first matching case decides both the provider and the list, so a derived type
            // has to stand above its base.
            switch (reward)
            {
                case VantorDynamicCurrencyRewardData currency:
                    dynamicCurrencyRewards.Add(
                        new VantorDynamicCurrencyRewardFlatBufferDataProvider(builder).WriteData(currency)
                    );
                    break;
                case PurchasedGachaRewardData crate:
                    purchasedGachaRewards.Add(new PurchasedGachaRewardFlatBufferDataProvider(builder).WriteData(crate));
                    break;
                case TimerGachaRewardData crate:
                    timerGachaRewards.Add(new TimerGachaRewardFlatBufferDataProvider(builder).WriteData(crate));
                    break;
                case VantorGachaRewardData crate:
                    gachaRewards.Add(new VantorGachaRewardFlatBufferDataProvider(builder).WriteData(crate));
                    break;
                case TypeRarityCurrencyRewardData card:
                    typeRarityCurrencyRewards.Add(new TypeRarityCurrencyRewardFlatBufferDataProvider(builder).WriteData(card));
                    break;
                case VantorRarityCurrencyRewardData card:
                    rarityCurrencyRewards.Add(new VantorRarityCurrencyRewardFlatBufferDataProvider(builder).WriteData(card));
                    break;
                case VantorCurrencyRewardData currency:
                    currencyRewards.Add(new VantorCurrencyRewardFlatBufferDataProvider(builder).WriteData(currency));
                    break;
                case BundleRewardData bundle:
                    bundleRewards.Add(new BundleRewardFlatBufferDataProvider(builder).WriteData(bundle));
                    break;
            }

            // This also runs for a type that no case matched: it gets no row, but the rewards it
            // names are still visited. The walk goes depth first: if a crate names A and then B,
            // the rows come as crate, A, whatever A names, B.
            foreach (var inner in ContentFileDraft.RewardsNamedBy(reward))
                Add(inner);
        }
    }

    /// <summary>Removes a reward, and with a crate all that may lie in it.</summary>
    public void RemoveReward(string rewardId)
    {
        // Repeated ids end here. When two slots of a crate hold the same currency reward, the
        // first visit removes it and the second logs and returns.
        if (!dataManager.HasData<IRewardData>(rewardId))
        {
            Log.Info($"FlatbufferContentManager: RemoveReward: DataManager doesn't have data for {rewardId}");
            return;
        }

        var reward = dataManager.GetData<IRewardData>(rewardId);
        // Removal comes before the descent, so a crate reached again through its own items is no
        // longer found and the recursion stops.
        RemoveFromRegistry(reward);
        if (reward is VantorGachaRewardData crate)
            foreach (var item in crate.gachaSlots.SelectMany(slot => slot.gachaItems))
                RemoveReward(item.rewardId);
    }

    /// <summary>The registry wants to know the type under which it keeps the reward. Bundles stay.</summary>
    private void RemoveFromRegistry(IRewardData reward)
    {
        // RemoveData needs the concrete type at compile time, hence one arm for each type. A type
        // without an arm yields null, and the conditional call below then leaves the reward in the
        // registry.
        Action<string>? remove = reward switch
        {
            VantorDynamicCurrencyRewardData => dataManager.RemoveData<VantorDynamicCurrencyRewardData>,
            PurchasedGachaRewardData => dataManager.RemoveData<PurchasedGachaRewardData>,
            TimerGachaRewardData => dataManager.RemoveData<TimerGachaRewardData>,
            VantorGachaRewardData => dataManager.RemoveData<VantorGachaRewardData>,
            TypeRarityCurrencyRewardData => dataManager.RemoveData<TypeRarityCurrencyRewardData>,
            VantorRarityCurrencyRewardData => dataManager.RemoveData<VantorRarityCurrencyRewardData>,
            VantorCurrencyRewardData => dataManager.RemoveData<VantorCurrencyRewardData>,
            _ => null,
        };
        remove?.Invoke(reward.id);
    }
}
