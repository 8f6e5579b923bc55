/*
 * Describes how season, episode and business records map to numbered FlatBuffers slots. Every
 * provider passes its base an optional builder and a row function whose calls pair a slot with a
 * getter and whose results fill a new record. Content is the widest record and nests playthroughs,
 * which nest season pairs; an episode nests business seasons, which nest modifiers, along with
 * goal sequences and purchasable cards. Other links, such as a business season's balance or a
 * sequence's breakpoints, are stored as ids and not as nested tables. Slot numbers are the stored
 * layout, so a number keeps its meaning even where the argument order differs or a number is
 * skipped.
 */
using Google.FlatBuffers;

namespace Vantor;

/// <summary>
/// The four lists have the same type, so a getter paired with the wrong slot would compile and
/// quietly mix purchase with automation values, or levels with amounts. Content embeds one of these
/// tables at its slot 4.
/// </summary>
public sealed class BusinessRequirementIncrementFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<BusinessRequirementIncrementData, BusinessRequirementIncrementDataBuffer>(builder, row => new()
        {
            currencyLevelForPurchase = row.Floats(0, increments => increments.currencyLevelForPurchase),
            currencyLevelForAutomation = row.Floats(1, increments => increments.currencyLevelForAutomation),
            currencyAmountForPurchase = row.Floats(2, increments => increments.currencyAmountForPurchase),
            currencyAmountForAutomation = row.Floats(3, increments => increments.currencyAmountForAutomation),
        });

/// <summary>
/// Business, balance and breakpoint sequence are held as ids, so several entries can point to the
/// same one. Modifiers are embedded at slot 3 and so belong to this entry alone.
/// </summary>
public sealed class BusinessSeasonFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<BusinessSeasonData, BusinessSeasonDataBuffer>(builder, row => new()
        {
            businessId = row.Text(0, scheme => scheme.businessId),
            businessBalanceId = row.Text(1, scheme => scheme.businessBalanceId),
            breakpointSequenceId = row.Text(2, scheme => scheme.breakpointSequenceId),
            modifierDatas = row.Tables(3, new ModifierFlatBufferDataProvider(), scheme => scheme.modifierDatas),
        });

/// <summary>
/// An amount is tied to its currency by id; content uses a list of these pairs for its starting
/// currencies.
/// </summary>
public sealed class CurrencyAmountFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<CurrencyAmount, CurrencyAmountBuffer>(builder, row =>
        new(row.Text(0, amount => amount.currencyId), row.Double(1, amount => amount.currencyAmount))
    );

/// <summary>
/// Slots are not used in argument order: after ascensionRewardId at 6 the constructor wants
/// dataName, which is slot 9, and only then slots 7 and 8. Slots 10 and 11 are not touched, and
/// purchasableCards is at 12, so the numbers must not be closed up to make them run on.
/// </summary>
public sealed class EpisodeFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<EpisodeData, EpisodeDataBuffer>(builder, row =>
        new(
            row.Text(0, episode => episode.id),
            row.Double(1, episode => episode.startCurrencyAmount),
            row.Text(2, episode => episode.startCurrencyId),
            row.Tables(3, new BusinessSeasonFlatBufferDataProvider(), episode => episode.businessSeasonDatas),
            row.Tables(4, new GoalDataSequenceFlatBufferDataProvider(), episode => episode.goalDataSequences),
            row.Int(5, episode => episode.numberOfGoalsRequired),
            row.Text(6, episode => episode.ascensionRewardId),
            row.Text(9, episode => episode.dataName),
            row.Text(7, episode => episode.plotpointSequenceControllerId),
            row.Text(8, episode => episode.corralConditionSetId),
            row.Tables(12, new PurchasableCardsFlatBufferDataProvider(), episode => episode.purchasableCards)
        )
    );

/// <summary>
/// SellCards is a fixed argument passed for every gate; the gate's own feature comes from the
/// getter. isEnabled and requiredEpisodeId are stored side by side, and nothing here combines them
/// into one answer.
/// </summary>
public sealed class FeatureGateFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<FeatureGateData, FeatureGateDataBuffer>(builder, row =>
        new(
            row.Text(0, gate => gate.id),
            row.Text(1, gate => gate.dataName),
            row.Text(2, gate => gate.contentId),
            row.Text(3, gate => gate.requiredEpisodeId),
            row.Enum(4, gate => gate.featureName, FeatureBuffer.SellCards),
            row.Bool(5, gate => gate.isEnabled)
        )
    );

/// <summary>
/// An episode holds several goal sequences, and a FlatBuffers vector cannot hold vectors directly,
/// so each list of goal ids is wrapped in this one-field table.
/// </summary>
public sealed class GoalDataSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<GoalDataSequence, GoalDataSequenceBuffer>(builder, row =>
        new(row.Texts(0, sequence => sequence.goalIds))
    );

/// <summary>
/// affectAll and modifiableId are both stored, whichever of them applies; the choice between them
/// is not made here. amounts is a list of doubles, so one modifier can carry several values.
/// </summary>
public sealed class ModifierFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<ModifierData, ModifierDataBuffer>(builder, row =>
        new(
            row.Bool(0, modifier => modifier.affectAll),
            row.Text(1, modifier => modifier.modifiableId),
            row.Text(2, modifier => modifier.modifierCategory),
            row.Enum(3, modifier => modifier.modifierType, ModifierTypeBuffer.Additive),
            row.Doubles(4, modifier => modifier.amounts)
        )
    );

/// <summary>
/// Wraps a list of season pairs so that content can hold a list of playthroughs, each with its own
/// list of pairs.
/// </summary>
public sealed class PlaythroughFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<PlaythroughData, PlaythroughDataBuffer>(builder, row =>
        new(row.Tables(0, new PlaythroughSeasonPairFlatBufferDataProvider(), playthrough => playthrough.playthroughSeasonPairs))
    );

/// <summary>
/// The playthrough number is stored in the pair itself, not implied by the pair's place in the
/// list.
/// </summary>
public sealed class PlaythroughSeasonPairFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<PlaythroughSeasonPair, PlaythroughSeasonPairBuffer>(builder, row =>
        new(row.Int(0, pair => pair.playthrough), row.Text(1, pair => pair.seasonDataId))
    );

/// <summary>
/// Identifies a card by its currencyId, so it has no id slot of its own. The weight is an int, as
/// in a gacha item.
/// </summary>
public sealed class PurchasableCardsFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<PurchasableCardsData, PurchasableCardsDataBuffer>(builder, row =>
        new(row.Text(0, card => card.currencyId), row.Int(1, card => card.weight))
    );

/// <summary>
/// A business balance uses this table twice, for buying and for automating, so a slot change here
/// affects both lists. The level and its override are separate ints, both carried as they are;
/// nothing here picks one over the other.
/// </summary>
public sealed class UpgradeableCurrencyRequirementFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<UpgradeableCurrencyRequirement, UpgradeableCurrencyRequirementBuffer>(builder, row => new()
        {
            upgradeableCurrencyId = row.Text(0, requirement => requirement.upgradeableCurrencyId),
            upgradeableCurrencyLevel = row.Int(1, requirement => requirement.upgradeableCurrencyLevel),
            upgradeableCurrencyLevelOverride = row.Int(2, requirement => requirement.upgradeableCurrencyLevelOverride),
        });

/// <summary>
/// dataName is a real slot here, number 3, and the reward is linked by id. Properties are set by
/// name, so reordering these lines changes no value as long as each slot stays with its getter.
/// </summary>
public sealed class VantorBreakpointFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorBreakpointData, VantorBreakpointDataBuffer>(builder, row => new()
        {
            id = row.Text(0, breakpoint => breakpoint.id),
            progressAmount = row.Int(1, breakpoint => breakpoint.progressAmount),
            rewardId = row.Text(2, breakpoint => breakpoint.rewardId),
            dataName = row.Text(3, breakpoint => breakpoint.dataName),
        });

/// <summary>
/// Stores ids of breakpoints, not the breakpoints themselves, so the breakpoint records must be
/// loaded separately to follow a sequence. The table type is BreakpointSequenceDataBuffer, without
/// the record's prefix.
/// </summary>
public sealed class VantorBreakpointSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorBreakpointSequenceData, BreakpointSequenceDataBuffer>(builder, row => new()
        {
            id = row.Text(0, sequence => sequence.id),
            breakpointIds = row.Texts(1, sequence => sequence.breakpointIds),
            dataName = row.Text(2, sequence => sequence.dataName),
        });

/// <summary>
/// Fields come in groups: buying at slots 1 to 3, automating at 4 to 6, payout at 7 and 8, and
/// progression at 9 to 11. Cost, currency id and requirements line up in the first two groups, so
/// slot 1 pairs with 4, 2 with 5 and 3 with 6. Crossing such a pair keeps the types valid and would
/// charge the wrong cost or currency without an error.
/// </summary>
public sealed class VantorBusinessBalanceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorBusinessBalanceData, BusinessBalanceDataBuffer>(builder, row => new()
        {
            id = row.Text(0, balance => balance.id),
            costToBuy = row.Double(1, balance => balance.costToBuy),
            buyCurrencyId = row.Text(2, balance => balance.buyCurrencyId),
            upgradeableCurrencyBuyRequirements = row.Tables(
                3,
                new UpgradeableCurrencyRequirementFlatBufferDataProvider(),
                balance => balance.upgradeableCurrencyBuyRequirements
            ),
            costToAutomate = row.Double(4, balance => balance.costToAutomate),
            automateCurrencyId = row.Text(5, balance => balance.automateCurrencyId),
            upgradeableCurrencyAutomationRequirements = row.Tables(
                6,
                new UpgradeableCurrencyRequirementFlatBufferDataProvider(),
                balance => balance.upgradeableCurrencyAutomationRequirements
            ),
            basePayout = row.Double(7, balance => balance.basePayout),
            payoutCurrencyId = row.Text(8, balance => balance.payoutCurrencyId),
            baseProgressionCost = row.Double(9, balance => balance.baseProgressionCost),
            progressionCurrencyId = row.Text(10, balance => balance.progressionCurrencyId),
            rampingCoefficient = row.Double(11, balance => balance.rampingCoefficient),
            baseSpeed = row.Double(12, balance => balance.baseSpeed),
            dataName = row.Text(13, balance => balance.dataName),
        });

/// <summary>
/// Uses slots 0, 2, 3, 4 and 8 of CharacterDataBuffer. The jumps are part of the layout: moving
/// assetName from 8 to 5, for example, would point it at a different field of the table.
/// </summary>
public sealed class VantorCharacterFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorCharacterData, CharacterDataBuffer>(builder, row => new()
        {
            id = row.Text(0, character => character.id),
            isActive = row.Bool(2, character => character.isActive),
            isContentSpecific = row.Bool(3, character => character.isContentSpecific),
            dataName = row.Text(4, character => character.dataName),
            assetName = row.Text(8, character => character.assetName),
        });

/// <summary>
/// Slots run in order to 4, then the constructor asks for dataName at 11 before returning to 5
/// through 10. Later vantorEventId at 14 and storeCategoryIds at 15 come before offerIds at 12, and
/// slot 13 is not touched. Many neighbours are plain texts or text lists, so two swapped arguments
/// compile and only show up as wrong ids; check the slot, the getter and the constructor position
/// together. Slots 4 and 10 hold one nested table each, where slots 1 and 3 hold lists.
/// </summary>
public sealed class VantorContentFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorContentData, VantorContentDataBuffer>(builder, row =>
        new(
            row.Text(0, content => content.id),
            row.Tables(1, new PlaythroughFlatBufferDataProvider(), content => content.playthroughDatas),
            row.Enum(2, content => content.seasonPlaythroughStyle, SeasonPlaythroughStyleBuffer.LoopingSequential),
            row.Tables(3, new CurrencyAmountFlatBufferDataProvider(), content => content.startingCurrencyAmounts),
            row.RequiredTable(4, new BusinessRequirementIncrementFlatBufferDataProvider(), content =>
                content.requirementIncrements
            ),
            row.Text(11, content => content.dataName),
            row.Text(5, content => content.timerGachaId),
            row.Text(6, content => content.FTUEGachaId),
            row.Text(7, content => content.videoAdMultiplierId),
            row.Texts(8, content => content.currencyBonusIds),
            row.Texts(9, content => content.incrementingProductIds),
            row.RequiredTable(10, new ContentExchangeRateFlatBufferDataProvider(), content => content.contentExchangeRates),
            row.Text(14, content => content.vantorEventId),
            row.Texts(15, content => content.storeCategoryIds),
            row.Texts(12, content => content.offerIds),
            row.Long(16, content => content.buyCardsRefreshTime),
            row.Text(17, content => content.buyCardsInputCurrencyId),
            row.Text(18, content => content.videoAdForCurrencyId),
            row.Texts(19, content => content.schemeIdsInUnlockOrder)
        )
    );

/// <summary>
/// Characters and currencies are linked by id lists at slots 1 and 2. assetName is at 8, straight
/// after dataName at 4, and shares that position with the character record, but the two tables
/// differ at slots 1 to 3.
/// </summary>
public sealed class VantorSchemeFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorSchemeData, VantorSchemeDataBuffer>(builder, row => new()
        {
            id = row.Text(0, scheme => scheme.id),
            associatedCharacterIds = row.Texts(1, scheme => scheme.associatedCharacterIds),
            associatedCurrencyIds = row.Texts(2, scheme => scheme.associatedCurrencyIds),
            isContentSpecific = row.Bool(3, scheme => scheme.isContentSpecific),
            dataName = row.Text(4, scheme => scheme.dataName),
            assetName = row.Text(8, scheme => scheme.assetName),
        });
