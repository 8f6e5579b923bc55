using System.Globalization;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What the player has, and the season's goals.</summary>
internal sealed class PlainBars(ScreenServices services, VantorAudioController sounds) : Component, ICurrencyBarView
{
    private static readonly string[] Currencies = ["Currency3", "Currency2", "Currency1"];

    private const float TileWidth = 234;

    /// <summary>Looking through all cards in each frame would leave much to clean up.</summary>
    private const float SecondsBetweenLooks = 0.1f;

    private readonly Dictionary<string, Label> amounts = [];
    private VantorContent? content;
    private PlainGoal[] goals = [];
    private bool isSeasonOver;
    private float nextLook;

    public void SetGoalClaimState(bool isClaiming) { }

    public void LoadSeason(VantorContent loaded)
    {
        content = loaded;
        services.currencyManager.CurrencyProvider.ForceCurrenciesUpdate();
        foreach (var id in Currencies)
        {
            var currency = services.currencyManager.GetCurrencyConnector(id);
            amounts[id] = Find<Label>($"{id}/amount");
            currency.onViewCurrencyChanged += ShowAmount;
            ShowAmount(currency.Currency, 0, currency.Amount, 0);
            services.rewardAnimationManager.SubscribeElementTarget(
                id,
                Object.Find($"top/{id}")!.GetBelow<AnimatedRewardTarget>().First()
            );
        }

        goals =
        [
            .. Enumerable
                .Range(0, 3)
                .Select(slot => new PlainGoal(Find<TzoButton>($"goal{slot}"), slot, loaded.currentEpisode!, services)),
        ];
        isSeasonOver = Object.Find("goals/end")!.IsActiveSelf = false;
    }

    public void UnloadSeason()
    {
        foreach (var id in amounts.Keys)
            services.currencyManager.GetCurrencyConnector(id).onViewCurrencyChanged -= ShowAmount;
        foreach (var goal in goals)
            goal.Leave();
        goals = [];
        content = null;
    }

    protected override void OnCreated()
    {
        Find<TzoButton>("sound").onClick += SwitchSound;
        ShowSound();
    }

    protected override void OnUpdate()
    {
        if (Clock.UnscaledNow < nextLook)
            return;

        nextLook = Clock.UnscaledNow + SecondsBetweenLooks;
        foreach (var goal in goals)
            goal.Refresh();
        var shown = goals.Where(goal => goal.IsShown).ToArray();
        if (content is not null && shown.Length == 0 && !isSeasonOver)
            ShowEnd();
        for (var i = 0; i < shown.Length; i++)
            shown[i].Place = (i - (shown.Length - 1) / 2f) * TileWidth;
    }

    /// <summary>The schemes go on, but there is nothing left to reach.</summary>
    private void ShowEnd()
    {
        isSeasonOver = Object.Find("goals/end")!.IsActiveSelf = true;
        var number = content!.vantorContentSavedData.totalSeasonsCompleted + 1;
        Find<Label>("end/text").Text = string.Format(
            CultureInfo.InvariantCulture,
            new LocalizableString("SeasonEnd.header"),
            number
        );
    }

    private T Find<T>(string path)
        where T : Component =>
        Object
            .GetBelow<T>(includeInactive: true)
            .FirstOrDefault(found => found.Object.Path.EndsWith($"/{path}", StringComparison.Ordinal))
        ?? throw new InvalidDataException($"PlainBars.xml has no {typeof(T).Name} \"{path}\".");

    private void ShowAmount(ICurrency currency, double oldAmount, double newAmount, double difference) =>
        amounts[currency.currencyData.id].Text = NumberFormatter.FormatDouble(newAmount);

    private void SwitchSound()
    {
        sounds.ToggleSound();
        ShowSound();
    }

    private void ShowSound() => Find<TzoButton>("sound").anim!.SetBool("Off", sounds.muted);
}
