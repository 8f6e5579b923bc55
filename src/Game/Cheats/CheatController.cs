using System.Globalization;
using Tessaro.Engine;

namespace Vantor;

/// <summary>One cheat: a button, and the inputs that it reads. With input that makes no sense it does nothing.</summary>
public abstract class CheatController : LivingComponent
{
    [Authored]
    protected TzoButton button { get; private set; } = null!;

    protected CheatScreen cheatScreen { get; private set; } = null!;

    protected ScreenServices services { get; private set; } = null!;

    protected VantorContent Content => services.screenController.content;

    public virtual void Initialize(CheatScreen cheatScreen, ScreenServices services)
    {
        (this.cheatScreen, this.services) = (cheatScreen, services);
        lifetime.Follow(button, nameof(button.onClick), () =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
            DoCheat();
        });
    }

    public abstract void DoCheat();

    protected void Queue(IAction action) => services.actionManager.QueueAction(action);

    protected static double? NumberIn(InputField field) =>
        double.TryParse(field.Text, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number : null;
}
