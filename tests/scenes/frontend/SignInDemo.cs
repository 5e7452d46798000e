namespace Scenes.Frontend;

/// <summary>The first screen in each language.</summary>
public sealed class SignInDemo : Demo
{
    public override void Build()
    {
        foreach (string language in Sample.Languages)
        {
            Step(language, () => Sample.Show("AccountAuthMirel", language));
        }
        Step("keys", static () =>
        {
            EventCamera.Scheme = Scheme.Controller;
            EventCamera.Hovered = Scene.Find("Guest");
        });
    }
}
