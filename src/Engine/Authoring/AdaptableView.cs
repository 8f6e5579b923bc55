/*
 * Turns one element tree into view plans, one per combination of the "when" conditions found in
 * it. The constructor collects the conditions, and each one's position in the list becomes its bit
 * in a situation number. Callers take Situation, which tests them against the camera's aspect and
 * the event flag, and pass it to PlanFor, which reads an adapted copy of the tree and keeps the
 * plan.
 */
namespace Tessaro.Engine;

/// <summary>A view as its file describes it, with the conditions under which it looks different.</summary>
internal sealed class AdaptableView
{
    private readonly Element root;
    private readonly ValueReader values;
    private readonly List<(Element Owner, Condition Condition)> conditions = [];

    /// <summary>One for each combination of conditions that was needed.</summary>
    private readonly Dictionary<int, ViewPlan> plans = [];

    /// <summary>Reads the view, also as each condition by itself changes it, so that all problems show now.</summary>
    public AdaptableView(Element root, ValueReader values)
    {
        this.root = root;
        this.values = values;
        // Must come before the first plan, which depends on the conditions found and the marks set
        // here.
        FindConditions(root);
        PlanFor(0);
        // With two conditions this reads situations 1 and 2; 3, where both hold, waits until it is
        // asked for.
        for (var i = 0; i < conditions.Count; i++)
            PlanFor(1 << i);
    }

    public bool HasConditions => conditions.Count > 0;

    /// <summary>Which conditions hold now, a bit for each.</summary>
    public int Situation
    {
        get
        {
            var aspect = Stage.Current.Get<Screen>().Camera.Aspect;
            var situation = 0;
            for (var i = 0; i < conditions.Count; i++)
            {
                // If only conditions 0 and 2 hold, the result is 1 + 4 = 5.
                if (conditions[i].Condition.Holds(aspect, values.Library.IsEvent))
                    situation |= 1 << i;
            }

            return situation;
        }
    }

    public ViewPlan PlanFor(int situation)
    {
        if (plans.TryGetValue(situation, out var plan))
            return plan;

        return plans[situation] = new ViewReader(values).Read(HasConditions ? Adapt(situation) : root);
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

    /// <summary>
    /// Changes go into a copy, since each later situation starts from the root again.
    /// </summary>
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

            // A "when" changes the element around it, and its own children aren't searched for
            // further conditions.
            var condition = Condition.Read(child, values);
            conditions.Add((element, condition));
            foreach (var change in condition.Changes)
                element.MarkAdapting(change.Name);
        }
    }
}
