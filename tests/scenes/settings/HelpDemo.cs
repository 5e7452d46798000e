/*
 * Shows the help window, then presses Down twice and Return, with a frame after each Down so that
 * the presses are handled separately.
 */
using yxMobile;

namespace Scenes.Settings;

/// <summary>The help book, turned by keys.</summary>
public sealed class HelpDemo : Demo
{
    public override void Build()
    {
        Step("open", () => Sample.Show(HelpWindowControl.Path));
        Step("keys", static () =>
        {
            RawInput.InjectPress(KeyCode.Down);
            Host.Frame(1 / 30.0);
            RawInput.InjectPress(KeyCode.Down);
            Host.Frame(1 / 30.0);
            RawInput.InjectPress(KeyCode.Return);
        });
    }
}
