using Scenes.Play;

namespace Scenes.Hud;

/// <summary>The field display in the running game.</summary>
public sealed class FieldDisplayDemo : PlayDemo
{
    protected override void Steps()
    {
        Act("chooses a boar", () =>
        {
            Play.Press(KeyCode.Right);
            Play.Run(0.5);
        });
    }
}
