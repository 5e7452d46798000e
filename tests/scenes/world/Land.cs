namespace Scenes.World;

/// <summary>The first zone in plain weather, with a camera to fly: what scenes of the world stand on.</summary>
public sealed class Land
{
    private const uint Ground = 1 << 10;

    /// <param name="eye">Where the camera stands, seen from <see cref="Middle"/>.</param>
    /// <param name="down">Degrees that it looks down.</param>
    public Land(Vector3 eye, float down)
    {
        BuiltIn.Load<Node>("meadow")!.Copy();
        SceneLook.FogStart = 1000;
        SceneLook.FogEnd = 15500;
        Middle = Scene.Find("player_0")!.Position;
        Camera = new Node("camera") { Position = Middle + eye, Euler = new(down, 0, 0) }.Add(new Camera { IsMain = true, Clear = ClearMode.Sky, Fov = 44, Near = 5, Far = 40000 });
        Camera.Node.Add<FlyingCamera>();
        SceneLook.ShadowFocus = new Node("middle") { Position = Middle };
    }

    /// <summary>Where players arrive; the meadow is open there.</summary>
    public Vector3 Middle { get; }

    public Camera Camera { get; }

    /// <summary>On the ground, so far to the right of the middle and behind it.</summary>
    public Vector3 At(float x, float z)
    {
        Vector3 at = Middle + new Vector3(x, 0, z);
        return Casts.Ray(at + new Vector3(0, 500, 0), -Vector3.UnitY, out Hit hit, 2000, Ground) ? hit.Point : at;
    }
}
