namespace Tessaro.Engine;

/// <summary>One element of an authored file.</summary>
internal sealed class Element(string name, Place place)
{
    public string Name => name;

    public Place Place => place;

    public List<ElementAttribute> Attributes { get; } = [];

    public List<Element> Children { get; } = [];

    /// <summary>Attributes that a condition may change while the view is shown.</summary>
    public List<string>? Adapts { get; set; }

    /// <summary>A capital letter makes an object, a small letter fills a field.</summary>
    public bool IsObject => char.IsAsciiLetterUpper(name[0]);

    public string? this[string attribute] => Get(attribute)?.Value;

    public ElementAttribute? Get(string attribute) => Attributes.Find(one => one.Name == attribute);

    public void Set(ElementAttribute attribute)
    {
        Remove(attribute.Name);
        Attributes.Add(attribute);
    }

    public void Remove(string attribute) => Attributes.RemoveAll(one => one.Name == attribute);

    /// <summary>What the file calls this object: its name, else the first field that it fills.</summary>
    public string? GivenName => this["name"] ?? this["field"]?.Split(',')[0].Trim();

    /// <summary>The nearest object of this name below, not counting this one.</summary>
    public Element? FindBelow(string wanted)
    {
        var level = Children.Where(child => child.IsObject).ToList();
        while (level.Count > 0)
        {
            if (level.Find(one => one.GivenName == wanted) is { } found)
                return found;

            level = [.. level.SelectMany(one => one.Children).Where(child => child.IsObject)];
        }

        return null;
    }

    public void MarkAdapting(string attribute)
    {
        if (FindTarget(attribute) is { } target)
            (target.Adapts ??= []).Add(attribute.Split('.')[^1]);
    }

    /// <summary>"label.text" is the text of the object "label" inside.</summary>
    public void SetInside(ElementAttribute attribute, Problems problems)
    {
        var target = this;
        var names = attribute.Name.Split('.');
        foreach (var wanted in names.SkipLast(1))
        {
            if (target.FindBelow(wanted) is not { } inner)
            {
                problems.Add(attribute.Place, $"There is no object \"{wanted}\" inside for {attribute.Name}.");
                return;
            }

            // Another field must not change what it is called here.
            if (names[^1] is "field" && inner["name"] is null)
                inner.Set(new ElementAttribute("name", wanted, attribute.Place));
            target = inner;
        }

        // A label has one text: whichever way it is given, it replaces the one that was there.
        if (names[^1] is "text" or "plain")
            target.Remove(names[^1] is "text" ? "plain" : "text");
        target.Set(attribute with { Name = names[^1] });
    }

    /// <summary>The object that an attribute like "label.text" is meant for, or null if there is none.</summary>
    public Element? FindTarget(string attribute) =>
        attribute.Split('.').SkipLast(1).Aggregate((Element?)this, (element, wanted) => element?.FindBelow(wanted));

    /// <summary>A copy of its own, which remembers where it is used.</summary>
    public Element Copy(Place? usedAt = null)
    {
        var copy = new Element(name, At(place, usedAt));
        foreach (var attribute in Attributes)
            copy.Attributes.Add(attribute with { Place = At(attribute.Place, usedAt) });
        foreach (var child in Children)
            copy.Children.Add(child.Copy(usedAt));
        return copy;
    }

    private static Place At(Place place, Place? usedAt) =>
        usedAt is null || place.UsedAt is not null ? place : place with { UsedAt = usedAt };
}

internal sealed record ElementAttribute(string Name, string Value, Place Place);
