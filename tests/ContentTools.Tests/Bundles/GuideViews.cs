/*
 * Gives the reader shapes to fill for the guide's examples: a view component with its parts, the
 * data asset that refers to a view template, and a config that nests details, groups and types.
 * Hardly anything here runs by itself, so the authored members keep their initial values until
 * they are filled. The null! on many of them only quiets the compiler: read too early, such a
 * reference is null.
 */
using Tessaro.Engine;

namespace Vantor.ContentTools.Tests.Guide;

#pragma warning disable CS0169, CS0414, IDE0044, IDE0051 // only the reader fills them

/// <summary>Gathers nothing: the guide's examples only need a field of this kind.</summary>
public sealed class LayerableComponentSet : IDrawnSet
{
    /// <summary>
    /// Counts calls, not distinct items: adding the same graphic twice gives 2, and canvases go
    /// into the same count.
    /// </summary>
    public int Count { get; private set; }

    public void Add(Graphic graphic) => Count++;

    public void Add(Canvas canvas) => Count++;
}

[Authored]
public sealed class SchemeActiveViewData : DataAsset
{
    [Authored] private ObjectTemplate viewRef = null!;
    [Authored] private string schemeLevelLoc = null!;
    [Authored] private string perSecondLocId = null!;

    public ObjectTemplate View => viewRef;
}

public sealed class SchemeActiveView : Component
{
    /// <summary>
    /// Both layers are plain integers that stay 0 until filled; they carry Layer in addition to
    /// Authored.
    /// </summary>
    [Authored, Layer] private int schemeHudLayer;
    [Authored, Layer] private int schemeHudTextLayer;
    [Authored] private Transform backgroundContainer = null!;
    [Authored] private Sprite schemeIcon = null!, nonAutoCashIcon = null!, autoCollectIcon = null!, progressIcon = null!, customerIcon = null!;
    [Authored] private Label schemeName = null!, schemeLevel = null!, payoutAmount = null!, payoutRate = null!, payoutCountdown = null!;
    [Authored] private Label progressAmount = null!, progressGain = null!, progressCost = null!;
    [Authored] private ProgressBar payoutProgressBar = null!;
    [Authored] private CustomerProgressPreviewBar progressProgressBar = null!;
    [Authored] private SceneObject collectPayoutButtonContainer = null!;
    [Authored] private Animator cashReadyReminderAnimator = null!, attractAnimation = null!;
    [Authored] private TzoButton collectPayoutButton = null!, buyProgressButton = null!;
    [Authored] private Transform customerIconRectTransform = null!, cashIconRectTransform = null!, effectContainer = null!;

    /// <summary>
    /// The private setters of these sets keep other classes from replacing a set in ordinary code,
    /// though its content can still change through Add.
    /// </summary>
    [Authored] public LayerableComponentSet LayerableBG { get; private set; } = null!;

    [Authored] public LayerableComponentSet LayerableElements { get; private set; } = null!;

    [Authored] public LayerableComponentSet LayerableText { get; private set; } = null!;

    [Authored] public LayerableComponentSet LayerableSchemeIcon { get; private set; } = null!;

    [Authored] public LayerableComponentSet LayerableCashProgress { get; private set; } = null!;

    [Authored] public LayerableComponentSet LayerableCashCollectButton { get; private set; } = null!;

    [Authored] public LayerableComponentSet LayerableCustomerProgress { get; private set; } = null!;

    [Authored] public LayerableComponentSet LayerableBuyCustomerButton { get; private set; } = null!;
}

public sealed class CustomerProgressPreviewBar : ProgressBar
{
    [Authored] private Sprite fillPreview = null!;
}

[Authored]
public sealed class PresentationConfig : DataAsset
{
    [Authored] private List<PresentationDetails> details = [];

    /// <summary>
    /// Exposes the list itself and not a copy, so entries that are filled in later show up here.
    /// </summary>
    public IReadOnlyList<PresentationDetails> Details => details;
}

[Authored]
public sealed class PresentationDetails
{
    public Presentation type;

    /// <summary>
    /// The attribute carries the singular "group" while the field is called groups. The list starts
    /// empty, not null, so it can be walked before anything is filled in.
    /// </summary>
    [Authored("group")] public List<PresentationGroup> groups = [];
}

[Authored]
public sealed class PresentationGroup
{
    public PresentationBehaviour behaviour;

    public Presentation[] types = [];
}

/// <summary>
/// Plotpoint has the value 0, so details whose type is never set read as Plotpoint.
/// </summary>
public enum Presentation
{
    Plotpoint,
    Gacha,
    CardUnlock,
}

/// <summary>
/// Parallel has the value 0 and is therefore what a group has when it sets no behaviour.
/// </summary>
public enum PresentationBehaviour
{
    Parallel,
    QueuesBehind,
}
