using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What the dialogs of an event share: a tent in the event's colours, and the sections that go into it.</summary>
public abstract class VantorEventDialog : GenericDialog
{
    /// <summary>The event's colours and pictures.</summary>
    protected PreShowViewData look { get; private set; } = null!;

    protected void Init(ScreenServices services, PreShowViewData look, float spacing = 0)
    {
        Init(services, spacing, closeOnUnderlayPress: true);
        this.look = look;
        panel?.Colour = look.dialogPanelTint;
    }

    protected void Init(ScreenServices services, ActiveEventData eventData, float spacing = 0) =>
        Init(services, PreShowViewData.Of(eventData.contentId, services.viewDataManager), spacing);

    /// <summary>The end of the event closes the dialog, like the cross.</summary>
    protected void AddCountdown(ActiveEventData eventData)
    {
        var section = AddSection<VantorEventCountdownSection>();
        section.Init(eventData, services, hasCloseButton: true);
        section.onCountdownComplete += HandleClosePress;
        section.onXButtonPressed += HandleClosePress;
    }

    protected void AddEventTitle(string title, bool hasCloseButton, Colour? colour = null, float panelPadding = 0)
    {
        var section = AddSection<GenericDialogTitle, VantorEventTitleSectionData>();
        section.Init(title, colour ?? Colour.White, hasCloseButton, panelPadding);
        section.UpdatePanel(
            services.viewDataManager.Get<VantorEventSharedDialogData>().tintableTitlePanelSprite,
            look.dialogPanelDarkTint
        );
        section.onXButtonPressed += HandleClosePress;
        if (title.Contains('\n', StringComparison.Ordinal))
            AddSpacer(20);
    }

    protected VantorEventHintTextSection AddHint(string text)
    {
        var section = AddSection<VantorEventHintTextSection>();
        section.Init(
            services.viewDataManager.Get<VantorEventHintTextSectionData>(),
            text,
            Colour.White,
            look.dialogPanelHeaderTint,
            look.dialogPanelDarkTint,
            paddingAroundText: 20
        );
        return section;
    }

    /// <summary>A headline, the event's picture, and a text on a panel.</summary>
    protected void AddPoster(string headline, string text)
    {
        AddText(headline, verticalPadding: 0, Colour.White, size: 40);
        AddSpacer(20);
        AddSection<VantorEventImageSection>().Init(look.preShowImage);
        AddSpacer(20);
        AddSection<VantorEventTextSection>()
            .Init(text, Colour.White, look.dialogPanelDarkTint, fontSize: 35, paddingAroundText: 20);
    }

    /// <param name="tints">Null takes the section's own colours.</param>
    protected VantorEventRewardsSection AddRewards(
        PreShowViewData? tints,
        List<CachedEventReward> rewards,
        int completed,
        int mainAmount
    )
    {
        var section = AddSection<VantorEventRewardsSection>();
        section.Init(tints, rewards, completed, mainAmount, services);
        return section;
    }

    /// <summary>The large button on the lower edge of the tent.</summary>
    protected GenericDialogButtonSingle AddLargeButton(string label, Action onPress)
    {
        var section = AddSection<GenericDialogButtonSingle, VantorEventLargeButtonData>();
        section.Init(services.viewDataManager.Get<VantorEventLargeButtonData>(), label, GenericButtonColor.Green);
        section.onPress += () => services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        section.onPress += onPress;
        AddSpacer(40);
        return section;
    }
}

/// <summary>What the dialogs of all events have in common.</summary>
[Authored]
public sealed class VantorEventSharedDialogData : DataAsset, IViewData
{
    public Picture tintableTitlePanelSprite = null!;
    public LocalizableString rewardMilestoneLocId = null!;
    public LocalizableString rewardBonusLocId = null!;
    public LocalizableString rewardAmountLocId = null!;

    public AssetReferencePrefab GetAssetReference() => new();
}

[Authored]
public sealed class VantorEventLargeButtonData : GenericDialogButtonBaseData;

[Authored]
public sealed class VantorEventTitleSectionData : ViewDataTemplate;

/// <summary>A text on a tinted panel, as high as the text needs.</summary>
public class VantorEventTextSection : GenericDialogSectionBase
{
    [Authored]
    private Sprite panel = null!;

    [Authored]
    protected Label tmp { get; private set; } = null!;

    public void Init(string text, Colour textColor, Colour subPanelTint, float fontSize, float paddingAroundText)
    {
        (tmp.Text, tmp.Colour, tmp.FontSize, panel.Colour) = (text, textColor, fontSize, subPanelTint);
        tmp.Transform.Size = tmp.Transform.Size with { Y = tmp.PreferredHeight };
        height = tmp.Transform.Size.Y + 2 * paddingAroundText; // the panel stretches with the section
    }
}

[Authored]
public sealed class VantorEventTextSectionData : ViewDataTemplate;

/// <summary>A text on a panel with a heading, which stands in the space above the section.</summary>
public sealed class VantorEventHintTextSection : VantorEventTextSection
{
    [Authored]
    private Label headerLabel = null!;

    [Authored]
    private Sprite headerPanel = null!;

    public void Init(
        VantorEventHintTextSectionData sectionData,
        string text,
        Colour textColor,
        Colour headerPanelTint,
        Colour subPanelTint,
        float paddingAroundText
    )
    {
        (headerLabel.Text, headerPanel.Colour) = (sectionData.localizedHeaderLabel, headerPanelTint);
        Init(text, textColor, subPanelTint, tmp.FontSize, paddingAroundText);
    }
}

[Authored]
public sealed class VantorEventHintTextSectionData : ViewDataTemplate
{
    [Authored("headerLabelLocId")]
    public LocalizableString localizedHeaderLabel { get; private set; } = null!;
}

/// <summary>A picture in its own size. Without one the section is empty.</summary>
public sealed class VantorEventImageSection : GenericDialogSectionBase
{
    [Authored]
    private Sprite image = null!;

    public void Init(Picture? picture)
    {
        (image.Picture, image.Object.IsActiveSelf) = (picture, picture is not null);
        if (picture is not null)
            image.SetNativeSize();
        height = picture is null ? 0 : image.Transform.Size.Y;
    }
}

[Authored]
public sealed class VantorEventImageSectionData : ViewDataTemplate;
