namespace Vantor;

/// <summary>An event's view data that takes the place of one entry in a list.</summary>
public interface IViewDataOverrider
{
    bool WillOverrideSelector(IViewData viewData);
}
