/*
 * Gathers authored values that the interface reads in many places: currency ids with their goal
 * icons, localized labels, colours and two button looks. The sprite references are private, and
 * getters expose the asset each one holds. GetGoalTypeIcon compares an id with the four currency
 * id properties and picks one of those getters, while GetLocalizedPowerLoc maps a modifier
 * category to a power label. Without the list attribute, EntitiesDataBase indexes it as a single
 * entry: the first one found is kept and a second is only reported.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What many screens share: the currencies' ids and icons, labels for common buttons, and colours.</summary>
[Authored]
public sealed class SharedViewData : DataAsset, IViewData
{
    /// <summary>
    /// Starts as an empty reference, unlike the sprite references below, so GetAssetReference has
    /// an object to return even if nothing was authored.
    /// </summary>
    [Authored]
    private AssetReferencePrefab viewRef = new();

    /// <summary>
    /// The null! only quiets the compiler. The icon getters dereference these fields, so reading
    /// one before its field is filled throws a NullReferenceException.
    /// </summary>
    [Authored]
    private AssetReferenceSprite _gameCurrencyGoalTypeIcon = null!;

    /// <summary>
    /// Used when GetGoalTypeIcon is asked for a large icon. Neither size stands in for the other,
    /// so both have to be authored.
    /// </summary>
    [Authored]
    private AssetReferenceSprite _gameCurrencyGoalTypeIconLarge = null!;

    [Authored]
    private AssetReferenceSprite _softCurrencyGoalTypeIcon = null!;

    [Authored]
    private AssetReferenceSprite _softCurrencyGoalTypeIconLarge = null!;

    [Authored]
    private AssetReferenceSprite _hardCurrencyGoalTypeIcon = null!;

    [Authored]
    private AssetReferenceSprite _hardCurrencyGoalTypeIconLarge = null!;

    [Authored]
    private AssetReferenceSprite _burnCurrencyGoalTypeIcon = null!;

    [Authored]
    private AssetReferenceSprite _burnCurrencyGoalTypeIconLarge = null!;

    /// <summary>
    /// The constant is only a default. GetGoalTypeIcon compares with this property, so authoring
    /// another id moves the icons to that currency.
    /// </summary>
    [Authored]
    public string gameCurrencyId { get; private set; } = CurrencyIds.Cash;

    [Authored]
    public string softCurrencyId { get; private set; } = CurrencyIds.Beer;

    [Authored]
    public string hardCurrencyId { get; private set; } = CurrencyIds.Eggs;

    /// <summary>
    /// The four ids must differ: GetGoalTypeIcon tests this one last, so an id equal to an earlier
    /// one would never reach the burn icons.
    /// </summary>
    [Authored]
    public string burnCurrencyId { get; private set; } = CurrencyIds.Crystals;

    /// <summary>
    /// Has no default, unlike the currency ids, and stays null until it is filled.
    /// </summary>
    [Authored]
    public string ascensionRewardDataId { get; private set; } = null!;

    /// <summary>
    /// A tag to be placed inside text, not a reference to a picture.
    /// </summary>
    [Authored]
    public string tmpCardOutlineIcon { get; private set; } = "<sprite=0 tint=1>";

    /// <summary>
    /// GetLocalizedPowerLoc returns this for the ascension category. The attribute's name differs
    /// from the property's, so leave it alone when renaming the property.
    /// </summary>
    [Authored("ascensionPowerLocId")]
    public LocalizableString localizedAscensionPower { get; private set; } = null!;

    [Authored("beerPowerLocId")]
    public LocalizableString localizedBeerPower { get; private set; } = null!;

    /// <summary>
    /// Serves the crystal power category, in line with burnCurrencyId, which defaults to crystals.
    /// </summary>
    [Authored("burnPowerLocId")]
    public LocalizableString localizedBurnPower { get; private set; } = null!;

    /// <summary>
    /// Serves the business payout category.
    /// </summary>
    [Authored("cashPowerLocId")]
    public LocalizableString localizedCashPower { get; private set; } = null!;

    /// <summary>
    /// Serves the business speed category.
    /// </summary>
    [Authored("timePowerLocId")]
    public LocalizableString localizedTimePower { get; private set; } = null!;

    /// <summary>
    /// The Android and iOS labels are separate entries, and nothing in this class chooses between
    /// them; the caller has to.
    /// </summary>
    [Authored("androidLocId")]
    public LocalizableString localizedAndroid { get; private set; } = null!;

    [Authored("iosLocId")]
    public LocalizableString localizedIOS { get; private set; } = null!;

    [Authored("androidServiceLocId")]
    public LocalizableString localizedAndroidService { get; private set; } = null!;

    [Authored("iosServiceLocId")]
    public LocalizableString localizedIOSService { get; private set; } = null!;

    [Authored("facebookServiceLocId")]
    public LocalizableString localizedFacebookService { get; private set; } = null!;

    /// <summary>
    /// The attribute gives no separate name here, unlike at the labels before it, so take care when
    /// renaming this property.
    /// </summary>
    [Authored]
    public LocalizableString connectWithFacebookLabelLoc { get; private set; } = null!;

    [Authored]
    public LocalizableString signOutOfFacebookLabelLoc { get; private set; } = null!;

    [Authored("leaderboardServiceLocId")]
    public LocalizableString localizedLeaderboardService { get; private set; } = null!;

    [Authored("lockedLocId")]
    public LocalizableString localizedLocked { get; private set; } = null!;

    [Authored("unlockLocId")]
    public LocalizableString localizedUnlock { get; private set; } = null!;

    [Authored("upgradeLocId")]
    public LocalizableString localizedUpgrade { get; private set; } = null!;

    [Authored("questionMarkLocId")]
    public LocalizableString localizedQuestionMark { get; private set; } = null!;

    [Authored("okayLocId")]
    public LocalizableString localizedOkay { get; private set; } = null!;

    [Authored("newLocId")]
    public LocalizableString localizedNew { get; private set; } = null!;

    [Authored("bonusLocId")]
    public LocalizableString localizedBonus { get; private set; } = null!;

    [Authored("cashPerSecLocId")]
    public LocalizableString localizedCashPerSec { get; private set; } = null!;

    /// <summary>
    /// Like the other labels, it is null until filled, although its type says otherwise.
    /// </summary>
    [Authored("freeGachaLocId")]
    public LocalizableString localizedFreeGacha { get; private set; } = null!;

    [Authored("settingsLocId")]
    public LocalizableString localizedSettings { get; private set; } = null!;

    [Authored("logInLocId")]
    public LocalizableString localizedLogIn { get; private set; } = null!;

    [Authored("logOutLocId")]
    public LocalizableString localizedLogOut { get; private set; } = null!;

    [Authored("signInWithAppleLocId")]
    public LocalizableString localizedSignInWithApple { get; private set; } = null!;

    [Authored("signedInWithAppleLocId")]
    public LocalizableString localizedSignedInWithApple { get; private set; } = null!;

    [Authored("tosLocId")]
    public LocalizableString localizedTOS { get; private set; } = null!;

    [Authored("privacyPolicyLocId")]
    public LocalizableString localizedPrivacyPolicy { get; private set; } = null!;

    [Authored("userIdLocId")]
    public LocalizableString localizedUserId { get; private set; } = null!;

    [Authored("helpLocId")]
    public LocalizableString localizedHelp { get; private set; } = null!;

    [Authored("creditsLocId")]
    public LocalizableString localizedCredits { get; private set; } = null!;

    [Authored("soundLocId")]
    public LocalizableString localizedSound { get; private set; } = null!;

    [Authored("musicLocId")]
    public LocalizableString localizedMusic { get; private set; } = null!;

    [Authored("transferAccountLocId")]
    public LocalizableString localizedTransferAccount { get; private set; } = null!;

    [Authored("onLocId")]
    public LocalizableString localizedOn { get; private set; } = null!;

    [Authored("offLocId")]
    public LocalizableString localizedOff { get; private set; } = null!;

    [Authored("maxLocId")]
    public LocalizableString localizedMax { get; private set; } = null!;

    [Authored("maxExclamationLocId")]
    public LocalizableString localizedMaxExclamation { get; private set; } = null!;

    [Authored("continueLocId")]
    public LocalizableString localizedContinue { get; private set; } = null!;

    [Authored("summaryLocId")]
    public LocalizableString localizedSummary { get; private set; } = null!;

    [Authored("rateAppLocId")]
    public LocalizableString localizedRateApp { get; private set; } = null!;

    /// <summary>
    /// This name, like "comingSoon" further down, doesn't end in "LocId" as its neighbours do.
    /// Don't align it without changing the authored data too.
    /// </summary>
    [Authored("deleteAccountButton")]
    public LocalizableString localizedDeleteAccount { get; private set; } = null!;

    [Authored("upToLocId")]
    public LocalizableString localizedUpTo { get; private set; } = null!;

    [Authored("notConnectedLocId")]
    public LocalizableString localizedNotConnected { get; private set; } = null!;

    [Authored("freeCostLocId")]
    public LocalizableString localizedFreeCost { get; private set; } = null!;

    [Authored("unknownCostLocId")]
    public LocalizableString localizedUnknownCost { get; private set; } = null!;

    [Authored("comingSoon")]
    public LocalizableString localizedComingSoon { get; private set; } = null!;

    [Authored("contactSupportLocId")]
    public LocalizableString localizedContactSupport { get; private set; } = null!;

    [Authored("lvlLocId")]
    public LocalizableString localizedLvl { get; private set; } = null!;

    [Authored("activateLocId")]
    public LocalizableString localizedActivate { get; private set; } = null!;

    [Authored("automateLocId")]
    public LocalizableString localizedAutomate { get; private set; } = null!;

    [Authored("requirementsLocId")]
    public LocalizableString localizedRequirements { get; private set; } = null!;

    [Authored("schemeReqDescLocId")]
    public LocalizableString localizedSchemeReqDescription { get; private set; } = null!;

    /// <summary>
    /// Another label without a separate name in its attribute.
    /// </summary>
    [Authored]
    public LocalizableString cardCountBySchemeLocId { get; private set; } = null!;

    [Authored("percentSignLocId")]
    public LocalizableString localizedPercentSign { get; private set; } = null!;

    /// <summary>
    /// White unless authored, as is the grayed button colour below.
    /// </summary>
    [Authored]
    public Colour disabledSchemeTextColour { get; private set; } = Colour.White;

    [Authored]
    public Colour grayedProgressButtonColour { get; private set; } = Colour.White;

    /// <summary>
    /// Channels run from 0 to 1: this is roughly 161, 252, 68 out of 255, a bright green.
    /// </summary>
    [Authored]
    public Colour upgradeableTintColor { get; private set; } = new(0.631f, 0.988f, 0.266f, 1);

    /// <summary>
    /// Equal channels of about 131 out of 255 make a neutral mid grey.
    /// </summary>
    [Authored]
    public Colour unaffordableTintColor { get; private set; } = new(0.514f, 0.514f, 0.514f, 1);

    /// <summary>
    /// Roughly 116, 187, 48 out of 255, darker than the upgradeable green.
    /// </summary>
    [Authored]
    public Colour maxLevelDarkGreenColor { get; private set; } = new(0.454f, 0.733f, 0.188f, 1);

    /// <summary>
    /// GetPriceLook returns this when the player can pay. Both looks have to be authored, or it
    /// returns null despite its non-nullable type.
    /// </summary>
    [Authored]
    private AnimatorController payableLook = null!;

    /// <summary>The button still leads on, to where the missing money comes from.</summary>
    [Authored]
    private AnimatorController missingLook = null!;

    /// <summary>
    /// Reads the reference's asset on each call and keeps no copy, so callers must be ready for
    /// null here and in the getters below.
    /// </summary>
    public Picture? gameCurrencyGoalTypeIcon => _gameCurrencyGoalTypeIcon.asset;

    public Picture? gameCurrencyGoalTypeIconLarge => _gameCurrencyGoalTypeIconLarge.asset;

    public Picture? softCurrencyGoalTypeIcon => _softCurrencyGoalTypeIcon.asset;

    public Picture? softCurrencyGoalTypeIconLarge => _softCurrencyGoalTypeIconLarge.asset;

    public Picture? hardCurrencyGoalTypeIcon => _hardCurrencyGoalTypeIcon.asset;

    public Picture? hardCurrencyGoalTypeIconLarge => _hardCurrencyGoalTypeIconLarge.asset;

    public Picture? burnCurrencyGoalTypeIcon => _burnCurrencyGoalTypeIcon.asset;

    public Picture? burnCurrencyGoalTypeIconLarge => _burnCurrencyGoalTypeIconLarge.asset;

    public AssetReferencePrefab GetAssetReference() => viewRef;

    /// <summary>How a button with a price looks.</summary>
    public AnimatorController GetPriceLook(bool canPay) => canPay ? payableLook : missingLook;

    /// <summary>
    /// The chosen label is converted to a string on return. A new modifier category needs its own
    /// case here, because an unknown one throws instead of giving an empty text. For example, the
    /// crystal power category gives the text of localizedBurnPower.
    /// </summary>
    public string GetLocalizedPowerLoc(string modifierCategoryId) =>
        modifierCategoryId switch
        {
            Economy.CATEGORY_ASCENSION_POWER => localizedAscensionPower,
            VantorEconomy.CATEGORY_BEER_POWER => localizedBeerPower,
            Economy.CATEGORY_BUSINESS_PAYOUT => localizedCashPower,
            Economy.CATEGORY_BUSINESS_SPEED => localizedTimePower,
            VantorEconomy.CATEGORY_CRYSTAL_POWER => localizedBurnPower,
            _ => throw new NotImplementedException(
                $"GetLocalizedPowerLoc() does not know how to handle modifier category: {modifierCategoryId}"
            ),
        };

    /// <summary>Returns null for anything but the four currencies above.</summary>
    public Picture? GetGoalTypeIcon(string currencyId, bool large)
    {
        // The first match wins. With the default ids, CurrencyIds.Eggs and large set to true fail
        // the first two tests, match hardCurrencyId and give hardCurrencyGoalTypeIconLarge.
        if (currencyId == gameCurrencyId)
            return large ? gameCurrencyGoalTypeIconLarge : gameCurrencyGoalTypeIcon;
        if (currencyId == softCurrencyId)
            return large ? softCurrencyGoalTypeIconLarge : softCurrencyGoalTypeIcon;
        if (currencyId == hardCurrencyId)
            return large ? hardCurrencyGoalTypeIconLarge : hardCurrencyGoalTypeIcon;
        if (currencyId == burnCurrencyId)
            return large ? burnCurrencyGoalTypeIconLarge : burnCurrencyGoalTypeIcon;

        // Null alone doesn't prove that the currency is unknown, since a matched icon's asset can
        // be null as well.
        return null;
    }

    /// <summary>
    /// The modifier type decides the format through its Write extension; nothing stored in this
    /// object affects the result.
    /// </summary>
    public string GetMultiplierText(ModifierType modifierType, double value) => modifierType.Write(value);
}
