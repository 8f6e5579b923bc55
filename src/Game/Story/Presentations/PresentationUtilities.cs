using Tessaro.Engine;

namespace Vantor;

/// <summary>Reads the rules of the <see cref="PresentationConfig"/>.</summary>
public static class PresentationUtilities
{
    /// <summary>Without one, each presentation plays alone.</summary>
    public static PresentationConfig? presentationConfig
    {
        get => Stage.Current.Get<Rules>().Config;
        set => Stage.Current.Get<Rules>().Config = value;
    }

    public static PresentationBehaviour[] presentationBehaviours { get; } = Enum.GetValues<PresentationBehaviour>();

    /// <summary>Without any groups for a type that has no rules.</summary>
    public static PresentationDetails GetGroup(PresentationType type) =>
        presentationConfig?.presentationDetails.FirstOrDefault(details => details.presentationType == type)
        ?? new PresentationDetails();

    /// <summary>The types that presentations of a type treat in this way.</summary>
    public static PresentationType[] GetCorrespondingTypes(PresentationType type, PresentationBehaviour behaviour, bool isFTUE)
    {
        var group = GetGroup(type).presentationGroups.FirstOrDefault(group => group.presentationBehaviour == behaviour);
        if (group is null)
            return [];

        return isFTUE && group.ftueBehaviours.Length > 0 ? group.ftueBehaviours : group.normalBehaviours;
    }

    private sealed class Rules
    {
        public PresentationConfig? Config { get; set; }
    }
}

/// <summary>The rules by which presentations wait for each other.</summary>
[Authored]
public sealed class PresentationConfig : DataAsset
{
    [Authored("details")]
    public PresentationDetails[] presentationDetails { get; private set; } = [];
}

/// <summary>How presentations of one type treat others.</summary>
[Authored]
public sealed class PresentationDetails
{
    [Authored("type")]
    public PresentationType presentationType { get; private set; }

    [Authored("group")]
    public PresentationGroup[] presentationGroups { get; private set; } = [];
}

/// <summary>The types that a presentation treats in one way.</summary>
[Authored]
public sealed class PresentationGroup
{
    private static readonly PresentationType[] AllTypes = Enum.GetValues<PresentationType>();

    [Authored]
    private PresentationType[] types = [];

    [Authored]
    private bool ofAllTypes;

    [Authored("behaviour")]
    public PresentationBehaviour presentationBehaviour { get; private set; }

    public PresentationType[] normalBehaviours => ofAllTypes ? AllTypes : types;

    /// <summary>Used instead of the others while a tutorial is played, if there are any.</summary>
    [Authored("tutorialTypes")]
    public PresentationType[] ftueBehaviours { get; private set; } = [];
}
