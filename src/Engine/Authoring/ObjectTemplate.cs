namespace Tessaro.Engine;

/// <summary>An authored view, read once and ready to be made any number of times.</summary>
public sealed class ObjectTemplate
{
    private readonly Element root;
    private readonly ValueReader values;
    private readonly List<(Element Owner, Condition Condition)> conditions = [];

    /// <summary>One for each combination of conditions that was needed.</summary>
    private readonly Dictionary<int, ViewPlan> plans = [];

    internal ObjectTemplate(string name, Element root, ValueReader values)
    {
        Name = name;
        this.root = root;
        this.values = values;
        FindConditions(root);
    }

    /// <summary>Its whole path: "Assets/AssetBundles/_Global/Prefabs/Cards/Card.prefab".</summary>
    public string Name { get; }

    /// <summary>
    /// Makes the view as the parent's last child. Every field is set before the first callback runs, and all have
    /// run when the call returns.
    /// </summary>
    public SceneObject Make(SceneObject parent)
    {
        var situation = Situation;
        var made = PlanFor(situation).Make(parent, out var making);
        if (conditions.Count > 0)
            made.Add(new Adapting(this, making, situation));
        return made;
    }

    /// <summary>As <see cref="Make(SceneObject)"/>, and returns the component of the view's root.</summary>
    public T Make<T>(SceneObject parent)
        where T : class =>
        Make(parent).Get<T>() ?? throw new InvalidOperationException($"{Name} has no {typeof(T).Name} on its root.");

    public override string ToString() => Name;

    /// <summary>Which conditions hold now, a bit for each.</summary>
    internal int Situation
    {
        get
        {
            if (conditions.Count == 0)
                return 0;

            var aspect = Stage.Current.Get<Screen>().Camera.Aspect;
            var situation = 0;
            for (var i = 0; i < conditions.Count; i++)
            {
                if (conditions[i].Condition.Holds(aspect, values.Library.IsEvent))
                    situation |= 1 << i;
            }

            return situation;
        }
    }

    /// <summary>Reads the view, also as each condition by itself changes it, so that all problems show now.</summary>
    internal void Prepare()
    {
        PlanFor(0);
        for (var i = 0; i < conditions.Count; i++)
            PlanFor(1 << i);
    }

    internal ViewPlan PlanFor(int situation)
    {
        if (plans.TryGetValue(situation, out var plan))
            return plan;

        return plans[situation] = new ViewReader(values).Read(conditions.Count == 0 ? root : Adapt(situation));
    }

    private Element Adapt(int situation)
    {
        var changes = new Dictionary<Element, List<ElementAttribute>>();
        for (var i = 0; i < conditions.Count; i++)
        {
            var (owner, condition) = conditions[i];
            if (!changes.TryGetValue(owner, out var own))
                changes[owner] = own = [];
            if ((situation >> i & 1) != 0)
                own.AddRange(condition.Changes);
        }

        return Copy(root, changes);
    }

    private Element Copy(Element element, Dictionary<Element, List<ElementAttribute>> changes)
    {
        var copy = new Element(element.Name, element.Place) { Adapts = element.Adapts };
        copy.Attributes.AddRange(element.Attributes);
        foreach (var child in element.Children)
            copy.Children.Add(Copy(child, changes));
        foreach (var change in changes.GetValueOrDefault(element) ?? [])
            copy.SetInside(change, values.Problems);
        return copy;
    }

    private void FindConditions(Element element)
    {
        foreach (var child in element.Children)
        {
            if (child.Name is not "when")
            {
                FindConditions(child);
                continue;
            }

            var condition = Condition.Read(child, values);
            conditions.Add((element, condition));
            foreach (var change in condition.Changes)
                element.MarkAdapting(change.Name);
        }
    }
}
