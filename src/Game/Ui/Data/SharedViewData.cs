using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What many screens show alike: the currencies' ids and icons, words for common buttons, and colours.</summary>
[Authored]
public sealed class SharedViewData : DataAsset, IViewData
{
    [Authored] private AssetReferencePrefab _viewRef = new();
    [Authored] private string _gameCurrencyId = null!;
    [Authored] private string _softCurrencyId = null!;
    [Authored] private string _hardCurrencyId = null!;
    [Authored] private string _burnCurrencyId = null!;
    [Authored] private string _ascensionRewardDataId = null!;
    [Authored] private string _tmpCardOutlineIcon = "<sprite=0 tint=1>";
    [Authored] private AssetReferenceSprite _gameCurrencyGoalTypeIcon = null!;
    [Authored] private AssetReferenceSprite _gameCurrencyGoalTypeIconLarge = null!;
    [Authored] private AssetReferenceSprite _softCurrencyGoalTypeIcon = null!;
    [Authored] private AssetReferenceSprite _softCurrencyGoalTypeIconLarge = null!;
    [Authored] private AssetReferenceSprite _hardCurrencyGoalTypeIcon = null!;
    [Authored] private AssetReferenceSprite _hardCurrencyGoalTypeIconLarge = null!;
    [Authored] private AssetReferenceSprite _burnCurrencyGoalTypeIcon = null!;
    [Authored] private AssetReferenceSprite _burnCurrencyGoalTypeIconLarge = null!;
    [Authored] private LocalizableString _ascensionPowerLocId = null!;
    [Authored] private LocalizableString _beerPowerLocId = null!;
    [Authored] private LocalizableString _burnPowerLocId = null!;
    [Authored] private LocalizableString _cashPowerLocId = null!;
    [Authored] private LocalizableString _timePowerLocId = null!;
    [Authored] private LocalizableString _androidLocId = null!;
    [Authored] private LocalizableString _iosLocId = null!;
    [Authored] private LocalizableString _androidServiceLocId = null!;
    [Authored] private LocalizableString _iosServiceLocId = null!;
    [Authored] private LocalizableString _facebookServiceLocId = null!;
    [Authored] private LocalizableString _connectWithFacebookLabelLoc = null!;
    [Authored] private LocalizableString _signOutOfFacebookLabelLoc = null!;
    [Authored] private LocalizableString _leaderboardServiceLocId = null!;
    [Authored] private LocalizableString _lockedLocId = null!;
    [Authored] private LocalizableString _unlockLocId = null!;
    [Authored] private LocalizableString _upgradeLocId = null!;
    [Authored] private LocalizableString _questionMarkLocId = null!;
    [Authored] private LocalizableString _okayLocId = null!;
    [Authored] private LocalizableString _newLocId = null!;
    [Authored] private LocalizableString _bonusLocId = null!;
    [Authored] private LocalizableString _cashPerSecLocId = null!;
    [Authored] private LocalizableString _freeGachaLocId = null!;
    [Authored] private LocalizableString _settingsLocId = null!;
    [Authored] private LocalizableString _logInLocId = null!;
    [Authored] private LocalizableString _logOutLocId = null!;
    [Authored] private LocalizableString _signInWithAppleLocId = null!;
    [Authored] private LocalizableString _signedInWithAppleLocId = null!;
    [Authored] private LocalizableString _tosLocId = null!;
    [Authored] private LocalizableString _privacyPolicyLocId = null!;
    [Authored] private LocalizableString _userIdLocId = null!;
    [Authored] private LocalizableString _helpLocId = null!;
    [Authored] private LocalizableString _creditsLocId = null!;
    [Authored] private LocalizableString _soundLocId = null!;
    [Authored] private LocalizableString _musicLocId = null!;
    [Authored] private LocalizableString _transferAccountLocId = null!;
    [Authored] private LocalizableString _onLocId = null!;
    [Authored] private LocalizableString _offLocId = null!;
    [Authored] private LocalizableString _maxLocId = null!;
    [Authored] private LocalizableString _maxExclamationLocId = null!;
    [Authored] private LocalizableString _continueLocId = null!;
    [Authored] private LocalizableString _summaryLocId = null!;
    [Authored] private LocalizableString _rateAppLocId = null!;
    [Authored] private LocalizableString _deleteAccountButton = null!;
    [Authored] private LocalizableString _upToLocId = null!;
    [Authored] private LocalizableString _notConnectedLocId = null!;
    [Authored] private LocalizableString _freeCostLocId = null!;
    [Authored] private LocalizableString _unknownCostLocId = null!;
    [Authored] private LocalizableString _comingSoon = null!;
    [Authored] private LocalizableString _contactSupportLocId = null!;
    [Authored] private LocalizableString _lvlLocId = null!;
    [Authored] private LocalizableString _activateLocId = null!;
    [Authored] private LocalizableString _automateLocId = null!;
    [Authored] private LocalizableString _requirementsLocId = null!;
    [Authored] private LocalizableString _schemeReqDescLocId = null!;
    [Authored] private LocalizableString _cardCountBySchemeLocId = null!;
    [Authored] private LocalizableString _percentSignLocId = null!;
    [Authored] private Colour _disabledSchemeTextColour = Colour.White;
    [Authored] private Colour _grayedProgressButtonColour = Colour.White;
    [Authored] private Colour _upgradeableTintColor = new(0.631f, 0.988f, 0.266f, 1);
    [Authored] private Colour _unaffordableTintColor = new(0.514f, 0.514f, 0.514f, 1);
    [Authored] private Colour _maxLevelDarkGreenColor = new(0.454f, 0.733f, 0.188f, 1);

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

    public string localizedAscensionPower => _ascensionPowerLocId;

    public string localizedBeerPower => _beerPowerLocId;

    public string localizedBurnPower => _burnPowerLocId;

    public string localizedCashPower => _cashPowerLocId;

    public string localizedTimePower => _timePowerLocId;

    public string localizedAndroid => _androidLocId;

    public string localizedIOS => _iosLocId;

    public string localizedAndroidService => _androidServiceLocId;

    public string localizedIOSService => _iosServiceLocId;

    public string localizedFacebookService => _facebookServiceLocId;

    public string connectWithFacebookLabelLoc => _connectWithFacebookLabelLoc;

    public string signOutOfFacebookLabelLoc => _signOutOfFacebookLabelLoc;

    public string localizedLeaderboardService => _leaderboardServiceLocId;

    public string localizedLocked => _lockedLocId;

    public string localizedUnlock => _unlockLocId;

    public string localizedUpgrade => _upgradeLocId;

    public string localizedQuestionMark => _questionMarkLocId;

    public string localizedOkay => _okayLocId;

    public string localizedNew => _newLocId;

    public string localizedBonus => _bonusLocId;

    public string localizedCashPerSec => _cashPerSecLocId;

    public string localizedFreeGacha => _freeGachaLocId;

    public string localizedSettings => _settingsLocId;

    public string localizedLogIn => _logInLocId;

    public string localizedLogOut => _logOutLocId;

    public string localizedSignInWithApple => _signInWithAppleLocId;

    public string localizedSignedInWithApple => _signedInWithAppleLocId;

    public string localizedTOS => _tosLocId;

    public string localizedPrivacyPolicy => _privacyPolicyLocId;

    public string localizedUserId => _userIdLocId;

    public string localizedHelp => _helpLocId;

    public string localizedCredits => _creditsLocId;

    public string localizedSound => _soundLocId;

    public string localizedMusic => _musicLocId;

    public string localizedTransferAccount => _transferAccountLocId;

    public string localizedOn => _onLocId;

    public string localizedOff => _offLocId;

    public string localizedMax => _maxLocId;

    public string localizedMaxExclamation => _maxExclamationLocId;

    public string localizedContinue => _continueLocId;

    public string localizedSummary => _summaryLocId;

    public string localizedRateApp => _rateAppLocId;

    public string localizedDeleteAccount => _deleteAccountButton;

    public string localizedUpTo => _upToLocId;

    public string localizedNotConnected => _notConnectedLocId;

    public string localizedFreeCost => _freeCostLocId;

    public string localizedUnknownCost => _unknownCostLocId;

    public string localizedComingSoon => _comingSoon;

    public string localizedContactSupport => _contactSupportLocId;

    public string localizedLvl => _lvlLocId;

    public string localizedActivate => _activateLocId;

    public string localizedAutomate => _automateLocId;

    public string localizedRequirements => _requirementsLocId;

    public string localizedSchemeReqDescription => _schemeReqDescLocId;

    public LocalizableString cardCountBySchemeLocId => _cardCountBySchemeLocId;

    public LocalizableString localizedPercentSign => _percentSignLocId;

    public Colour disabledSchemeTextColour => _disabledSchemeTextColour;

    public Colour grayedProgressButtonColour => _grayedProgressButtonColour;

    public Colour upgradeableTintColor => _upgradeableTintColor;

    public Colour unaffordableTintColor => _unaffordableTintColor;

    public Colour maxLevelDarkGreenColor => _maxLevelDarkGreenColor;

    public AssetReferencePrefab GetAssetReference() => _viewRef;

    public string GetLocalizedPowerLoc(string modifierCategoryId) => modifierCategoryId switch
    {
        "CATEGORY_ASCENSION_POWER" => localizedAscensionPower,
        "CATEGORY_BEER_POWER" => localizedBeerPower,
        "CATEGORY_BUSINESS_PAYOUT" => localizedCashPower,
        "CATEGORY_BUSINESS_SPEED" => localizedTimePower,
        "CATEGORY_CRYSTAL_POWER" => localizedBurnPower,
        _ => throw new NotImplementedException($"GetLocalizedPowerLoc() does not know how to handle modifier category: {modifierCategoryId}"),
    };

    /// <summary>None for anything but the four currencies above.</summary>
    public Picture? GetGoalTypeIcon(string currencyId, bool large)
    {
        if (currencyId == gameCurrencyId) return large ? gameCurrencyGoalTypeIconLarge : gameCurrencyGoalTypeIcon;
        if (currencyId == softCurrencyId) return large ? softCurrencyGoalTypeIconLarge : softCurrencyGoalTypeIcon;
        if (currencyId == hardCurrencyId) return large ? hardCurrencyGoalTypeIconLarge : hardCurrencyGoalTypeIcon;
        if (currencyId == burnCurrencyId) return large ? burnCurrencyGoalTypeIconLarge : burnCurrencyGoalTypeIcon;

        return null;
    }

    public string GetMultiplierText(ModifierType modifierType, double value) => modifierType switch
    {
        ModifierType.Additive => $"+{value}",
        ModifierType.Multiplicative => $"x{value}",
        _ => $"{value}",
    };
}
