namespace Scenes.World;

/// <summary>
/// Takes the pictures of creatures that players collect. After a change of the creatures, run it with --picture and put the results into
/// content/pictures/collection as JPEG, 640 by 480 from the middle, each under the name of its step. The postcards are cut from map2D.
/// </summary>
public sealed class CollectionPicturesDemo : Demo
{
    public override void Build()
    {
        Step("101", static () => Shoot(1000, "stand", distance: 75, height: 22, turn: 205));
        Step("102", static () => Shoot(1002, "stand", distance: 85, height: 24, turn: 190));
        Step("103", static () => Shoot(1001, "stand", distance: 130, height: 42, turn: 215));
        Step("104", static () => Shoot(1003, "stand", distance: 140, height: 40, turn: 150));
    }

    /// <param name="turn">180 looks into the camera.</param>
    private static void Shoot(int model, string motion, float distance, float height, float turn)
    {
        Scene.Clear(keep: true);
        SceneLook.Mood = LightMood.Day;
        var land = new Land(new(0, height, -distance), down: 8);
        Cast.Beast(model, motion, land.At(0, 0), turn, time: 0.4f);
    }
}
