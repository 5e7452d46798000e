namespace ContentBuilder.Models.Scenes;

/// <summary>A piece of land and the things that stand on it. All is in metres.</summary>
/// <param name="height">Of the ground above the water, by x and z.</param>
public sealed class Landscape(Func<double, double, double> height)
{
    private readonly List<(Shape Shape, float Reach, float Ground, bool Bakes)> _things = [];

    public double Height(double x, double z) => height(x, z);

    /// <param name="turn">About y, in radians.</param>
    /// <param name="raise">Below 0 sinks it into the ground.</param>
    /// <param name="reach">How far its own parts shade each other.</param>
    public void Put(Shape shape, double x, double z, double turn = 0, double scale = 1, double raise = 0, double reach = 1.4)
    {
        double y = height(x, z) + raise;
        _things.Add((shape.Scaled(scale).TurnedY(turn).Moved(x, y, z), (float)reach, (float)y, true));
    }

    /// <summary>For flowers and grass: they sway and do not shade themselves.</summary>
    public void Sow(Shape shape, double x, double z, double scale = 1) =>
        _things.Add((Props.Plants.Swaying(shape.Scaled(scale)).Moved(x, height(x, z), z), 0, 0, false));

    /// <summary>Everything in one shape, with its own shade baked in.</summary>
    public Shape Bake(DayLight light) => Shape.Of(_things.AsParallel().AsOrdered().Select(t =>
        t.Bakes ? ShadeBaker.Bake(t.Shape, light, t.Reach, t.Ground) : t.Shape).ToArray());
}
