/*
 * Puts one person at a time on the stage of the select scene, with the shadows centred there; the
 * second step finds the first figure by the name "chosen" and removes it.
 */
namespace Scenes.World;

/// <summary>The stone on which players look at their characters.</summary>
public sealed class SelectDemo : Demo
{
    public override void Build()
    {
        BuiltIn.Load<Node>("select")!.Copy();
        Node stage = Scene.Find("stage")!;
        SceneLook.ShadowFocus = stage;
        SceneLook.ShadowRange = 60;
        Step("a swordswoman", () => Cast.Person(11, "stand", stage.Position, stage.Euler.Y).Name = "chosen");
        Step("a mage", () =>
        {
            Scene.DestroyNow(Scene.Find("chosen"));
            Cast.Person(9, "cheer", stage.Position, stage.Euler.Y).Name = "chosen";
        }, 0.7);
    }
}
