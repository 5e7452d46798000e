using yxMobile;

namespace Scenes.Settings;

/// <summary>The help book, turned by keys.</summary>
public sealed class HelpDemo : Demo
{
    public override void Build()
    {
        foreach (string language in Sample.Languages[..2])
        {
            Step(language, () => Sample.Show(HelpWindowControl.Path, language));
            Step($"keys, {language}", static () =>
            {
                RawInput.InjectPress(KeyCode.Down);
                Host.Frame(1 / 30.0);
                RawInput.InjectPress(KeyCode.Down);
                Host.Frame(1 / 30.0);
                RawInput.InjectPress(KeyCode.Return);
            });
        }
    }
}
