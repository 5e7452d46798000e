namespace Scenes.Drawing;

/// <summary>Sun, shade, shadows, fog and sky over simple shapes, by day and at dusk.</summary>
public sealed class MeadowDemo : Demo
{
    public override void Build()
    {
        _ = new Meadow();
        Step("day", static () => SceneLook.Mood = LightMood.Day);
        Step("dusk", static () => SceneLook.Mood = LightMood.Dusk);
    }
}
