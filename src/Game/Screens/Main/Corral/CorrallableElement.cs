namespace Vantor;

/// <summary>A piece of the screen that is hidden until the season reveals it.</summary>
public class CorrallableElement : LivingComponent, ICorrallable
{
    private string id = "";

    public virtual string corralId => id;

    public virtual CorralType corralType => CorralType.Hides;

    public virtual bool isCorralled => !Object.IsActiveSelf;

    public virtual void Init(string corralId) => id = corralId;

    public virtual void ToggleCorral(bool activateCorral) => Object.IsActiveSelf = !activateCorral;
}
