namespace ContentBuilder.Models.Files;

/// <summary>
/// The bones of a figure. Figures are drawn up small and looking toward -z, which makes their right side the one at -x;
/// <see cref="Stand(Shape)"/> brings them to their size and turns them forward.
/// </summary>
/// <param name="prefix">Before the name of each bone in the file.</param>
/// <param name="size">Metres for each unit that the figure is drawn up in.</param>
/// <param name="bones">Where each begins, in the figure's own space. The first is the root.</param>
public sealed class Rig(string prefix, double size, params (string Name, string Parent, Vector3 At)[] bones)
{
    public string Prefix => prefix;

    public Vector3 At(string bone) => Array.Find(bones, b => b.Name == bone) is { Name: not null } found ? found.At
        : throw new ContentException($"There is no bone \"{bone}\".");

    /// <returns>Empty for the root.</returns>
    public string ParentOf(string bone) => Array.Find(bones, b => b.Name == bone).Parent;

    /// <summary>From the figure's own space into the one of the game.</summary>
    public Shape Stand(Shape shape) => shape.Scaled(size).TurnedY(Math.PI);

    public Vector3 Stand(Vector3 place) => new Vector3(-place.X, place.Y, -place.Z) * (float)size;

    /// <summary>All bones as nodes, without turns in the bind pose, so that motions turn them about the axes of the world.</summary>
    public ModelNode Nodes() => Node(bones[0].Name, Vector3.Zero);

    private ModelNode Node(string name, Vector3 parentAt)
    {
        Vector3 at = At(name);
        return new(prefix + name, Stand(at - parentAt)) { Children = [.. bones.Where(b => b.Parent == name).Select(b => Node(b.Name, at))] };
    }
}
