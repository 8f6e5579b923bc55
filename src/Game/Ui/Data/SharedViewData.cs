using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What many screens share: the currencies' ids and icons, labels for common buttons, and colours.</summary>
[Authored]
public sealed class SharedViewData : DataAsset, IViewData
{
    [Authored]
    private AssetReferencePrefab viewRef = new();

    [Authored]
    private string _gameCurrencyId = null!;

    [Authored]
    private string _softCurrencyId = null!;

    [Authored]
    private string _hardCurrencyId = null!;

    [Authored]
    private string _burnCurrencyId = null!;

    [Authored]
    private string _ascensionRewardDataId = null!;

    [Authored]
    private string _tmpCardOutlineIcon = "<sprite=0 tint=1>";

    [Authored]
    private AssetReferenceSprite _gameCurrencyGoalTypeIcon = null!;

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

    [Authored]
    private LocalizableString ascensionPowerLocId = null!;

    [Authored]
    private LocalizableString beerPowerLocId = null!;

    [Authored]
    private LocalizableString burnPowerLocId = null!;

    [Authored]
    private LocalizableString cashPowerLocId = null!;

    [Authored]
    private LocalizableString timePowerLocId = null!;

    [Authored]
    private LocalizableString androidLocId = null!;

    [Authored]
    private LocalizableString iosLocId = null!;

    [Authored]
    private LocalizableString androidServiceLocId = null!;

    [Authored]
    private LocalizableString iosServiceLocId = null!;

    [Authored]
    private LocalizableString facebookServiceLocId = null!;

    [Authored]
    private LocalizableString _connectWithFacebookLabelLoc = null!;

    [Authored]
    private LocalizableString _signOutOfFacebookLabelLoc = null!;

    [Authored]
    private LocalizableString leaderboardServiceLocId = null!;

    [Authored]
    private LocalizableString lockedLocId = null!;

    [Authored]
    private LocalizableString unlockLocId = null!;

    [Authored]
    private LocalizableString upgradeLocId = null!;

    [Authored]
    private LocalizableString questionMarkLocId = null!;

    [Authored]
    private LocalizableString okayLocId = null!;

    [Authored]
    private LocalizableString newLocId = null!;

    [Authored]
    private LocalizableString bonusLocId = null!;

    [Authored]
    private LocalizableString cashPerSecLocId = null!;

    [Authored]
    private LocalizableString freeGachaLocId = null!;

    [Authored]
    private LocalizableString settingsLocId = null!;

    [Authored]
    private LocalizableString logInLocId = null!;

    [Authored]
    private LocalizableString logOutLocId = null!;

    [Authored]
    private LocalizableString signInWithAppleLocId = null!;

    [Authored]
    private LocalizableString signedInWithAppleLocId = null!;

    [Authored]
    private LocalizableString tosLocId = null!;

    [Authored]
    private LocalizableString privacyPolicyLocId = null!;

    [Authored]
    private LocalizableString userIdLocId = null!;

    [Authored]
    private LocalizableString helpLocId = null!;

    [Authored]
    private LocalizableString creditsLocId = null!;

    [Authored]
    private LocalizableString soundLocId = null!;

    [Authored]
    private LocalizableString musicLocId = null!;

    [Authored]
    private LocalizableString transferAccountLocId = null!;

    [Authored]
    private LocalizableString onLocId = null!;

    [Authored]
    private LocalizableString offLocId = null!;

    [Authored]
    private LocalizableString maxLocId = null!;

    [Authored]
    private LocalizableString maxExclamationLocId = null!;

    [Authored]
    private LocalizableString continueLocId = null!;

    [Authored]
    private LocalizableString summaryLocId = null!;

    [Authored]
    private LocalizableString rateAppLocId = null!;

    [Authored]
    private LocalizableString deleteAccountButton = null!;

    [Authored]
    private LocalizableString upToLocId = null!;

    [Authored]
    private LocalizableString notConnectedLocId = null!;

    [Authored]
    private LocalizableString freeCostLocId = null!;

    [Authored]
    private LocalizableString unknownCostLocId = null!;

    [Authored]
    private LocalizableString comingSoon = null!;

    [Authored]
    private LocalizableString contactSupportLocId = null!;

    [Authored]
    private LocalizableString lvlLocId = null!;

    [Authored]
    private LocalizableString activateLocId = null!;

    [Authored]
    private LocalizableString automateLocId = null!;

    [Authored]
    private LocalizableString requirementsLocId = null!;

    [Authored]
    private LocalizableString schemeReqDescLocId = null!;

    [Authored]
    private LocalizableString _cardCountBySchemeLocId = null!;

    [Authored]
    private LocalizableString percentSignLocId = null!;

    [Authored]
    private Colour _disabledSchemeTextColour = Colour.White;

    [Authored]
    private Colour _grayedProgressButtonColour = Colour.White;

    [Authored]
    private Colour _upgradeableTintColor = new(0.631f, 0.988f, 0.266f, 1);

    [Authored]
    private Colour _unaffordableTintColor = new(0.514f, 0.514f, 0.514f, 1);

    [Authored]
    private Colour _maxLevelDarkGreenColor = new(0.454f, 0.733f, 0.188f, 1);

    public string gameCurrencyId => _gameCurrencyId;

    public string softCurrencyId => _softCurrencyId;

    public string hardCurrencyId => _hardCurrencyId;

    public string burnCurrencyId => _burnCurrencyId;

    public string ascensionRewardDataId => _ascensionRewardDataId;

    public string tmpCardOutlineIcon => _tmpCardOutlineIcon;

    public Picture? gameCurrencyGoalTypeIcon => _gameCurrencyGoalTypeIcon.asset;

    public Picture? gameCurrencyGoalTypeIconLarge => _gameCurrencyGoalTypeIconLarge.asset;

    public Picture? softCurrencyGoalTypeIcon => _softCurrencyGoalTypeIcon.asset;

    public Picture? softCurrencyGoalTypeIconLarge => _softCurrencyGoalTypeIconLarge.asset;

    public Picture? hardCurrencyGoalTypeIcon => _hardCurrencyGoalTypeIcon.asset;

    public Picture? hardCurrencyGoalTypeIconLarge => _hardCurrencyGoalTypeIconLarge.asset;

    public Picture? burnCurrencyGoalTypeIcon => _burnCurrencyGoalTypeIcon.asset;

    public Picture? burnCurrencyGoalTypeIconLarge => _burnCurrencyGoalTypeIconLarge.asset;

    public string localizedAscensionPower => ascensionPowerLocId;

    public string localizedBeerPower => beerPowerLocId;

    public string localizedBurnPower => burnPowerLocId;

    public string localizedCashPower => cashPowerLocId;

    public string localizedTimePower => timePowerLocId;

    public string localizedAndroid => androidLocId;

    public string localizedIOS => iosLocId;

    public string localizedAndroidService => androidServiceLocId;

    public string localizedIOSService => iosServiceLocId;

    public string localizedFacebookService => facebookServiceLocId;

    public string connectWithFacebookLabelLoc => _connectWithFacebookLabelLoc;

    public string signOutOfFacebookLabelLoc => _signOutOfFacebookLabelLoc;

    public string localizedLeaderboardService => leaderboardServiceLocId;

    public string localizedLocked => lockedLocId;

    public string localizedUnlock => unlockLocId;

    public string localizedUpgrade => upgradeLocId;

    public string localizedQuestionMark => questionMarkLocId;

    public string localizedOkay => okayLocId;

    public string localizedNew => newLocId;

    public string localizedBonus => bonusLocId;

    public string localizedCashPerSec => cashPerSecLocId;

    public string localizedFreeGacha => freeGachaLocId;

    public string localizedSettings => settingsLocId;

    public string localizedLogIn => logInLocId;

    public string localizedLogOut => logOutLocId;

    public string localizedSignInWithApple => signInWithAppleLocId;

    public string localizedSignedInWithApple => signedInWithAppleLocId;

    public string localizedTOS => tosLocId;

    public string localizedPrivacyPolicy => privacyPolicyLocId;

    public string localizedUserId => userIdLocId;

    public string localizedHelp => helpLocId;

    public string localizedCredits => creditsLocId;

    public string localizedSound => soundLocId;

    public string localizedMusic => musicLocId;

    public string localizedTransferAccount => transferAccountLocId;

    public string localizedOn => onLocId;

    public string localizedOff => offLocId;

    public string localizedMax => maxLocId;

    public string localizedMaxExclamation => maxExclamationLocId;

    public string localizedContinue => continueLocId;

    public string localizedSummary => summaryLocId;

    public string localizedRateApp => rateAppLocId;

    public string localizedDeleteAccount => deleteAccountButton;

    public string localizedUpTo => upToLocId;

    public string localizedNotConnected => notConnectedLocId;

    public string localizedFreeCost => freeCostLocId;

    public string localizedUnknownCost => unknownCostLocId;

    public string localizedComingSoon => comingSoon;

    public string localizedContactSupport => contactSupportLocId;

    public string localizedLvl => lvlLocId;

    public string localizedActivate => activateLocId;

    public string localizedAutomate => automateLocId;

    public string localizedRequirements => requirementsLocId;

    public string localizedSchemeReqDescription => schemeReqDescLocId;

    public LocalizableString cardCountBySchemeLocId => _cardCountBySchemeLocId;

    public LocalizableString localizedPercentSign => percentSignLocId;

    public Colour disabledSchemeTextColour => _disabledSchemeTextColour;

    public Colour grayedProgressButtonColour => _grayedProgressButtonColour;

    public Colour upgradeableTintColor => _upgradeableTintColor;

    public Colour unaffordableTintColor => _unaffordableTintColor;

    public Colour maxLevelDarkGreenColor => _maxLevelDarkGreenColor;

    public AssetReferencePrefab GetAssetReference() => viewRef;

    public string GetLocalizedPowerLoc(string modifierCategoryId) =>
        modifierCategoryId switch
        {
            "CATEGORY_ASCENSION_POWER" => localizedAscensionPower,
            "CATEGORY_BEER_POWER" => localizedBeerPower,
            "CATEGORY_BUSINESS_PAYOUT" => localizedCashPower,
            "CATEGORY_BUSINESS_SPEED" => localizedTimePower,
            "CATEGORY_CRYSTAL_POWER" => localizedBurnPower,
            _ => throw new NotImplementedException(
                $"GetLocalizedPowerLoc() does not know how to handle modifier category: {modifierCategoryId}"
            ),
        };

    /// <summary>Returns null for anything but the four currencies above.</summary>
    public Picture? GetGoalTypeIcon(string currencyId, bool large)
    {
        if (currencyId == gameCurrencyId)
            return large ? gameCurrencyGoalTypeIconLarge : gameCurrencyGoalTypeIcon;
        if (currencyId == softCurrencyId)
            return large ? softCurrencyGoalTypeIconLarge : softCurrencyGoalTypeIcon;
        if (currencyId == hardCurrencyId)
            return large ? hardCurrencyGoalTypeIconLarge : hardCurrencyGoalTypeIcon;
        if (currencyId == burnCurrencyId)
            return large ? burnCurrencyGoalTypeIconLarge : burnCurrencyGoalTypeIcon;

        return null;
    }

    public string GetMultiplierText(ModifierType modifierType, double value) =>
        modifierType switch
        {
            ModifierType.Additive => $"+{value}",
            ModifierType.Multiplicative => $"x{value}",
            _ => $"{value}",
        };
}
