/*
 * Shows the day landscape and then the dusk one, clearing the scene before each; the empty step
 * between them only lets six seconds pass, so that movement can be seen.
 */
namespace Scenes.World;

/// <summary>The living landscape behind the first screen.</summary>
public sealed class TitleDemo : Demo
{
    public override void Build()
    {
        Step("day", static () => Show("title", LightMood.Day), 0.2);
        Step("six seconds later", static () => { }, 6);
        Step("dusk", static () => Show("title_dusk", LightMood.Dusk), 0.2);
    }

    private static void Show(string template, LightMood mood)
    {
        Scene.Clear(keep: true);
        SceneLook.Mood = mood;
        BuiltIn.Load<Node>(template)!.Copy();
    }
}
