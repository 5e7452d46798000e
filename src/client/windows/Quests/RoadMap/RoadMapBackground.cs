/*
 * Sets up the land seen behind the quest markers and the camera that looks at it. Create copies
 * the model under a new root, moves its renderers to the layer of WorldMap3DObjectControl and sets
 * the fog range of their materials, then adds the behaviour, whose constructor makes the camera.
 * Look can then be called for each view.
 */
namespace QuestRoadMap;

/// <summary>The land behind the markers, seen by a camera of its own. The model is that of the world map.</summary>
public sealed class RoadMapBackground : Behaviour
{
    private const string Model = "WorldMap/area1";

    private static readonly Property s_fogNear = "_FogNear", s_fogFar = "_FogFar";

    private readonly Node _place;

    private RoadMapBackground(Node root)
    {
        _place = new Node("CameraPlace", root);
        Camera = WorldMap3DObjectControl.AddCamera(_place);
    }

    public Camera Camera { get; }

    public static RoadMapBackground Create()
    {
        var root = new Node("qm0");
        Node land = BuiltIn.Load<Node>(Model)!.Copy(root);
        List<Renderer> renderers = [];
        land.CollectBelow(renderers);
        foreach (Renderer renderer in renderers)
        {
            renderer.Node.Layer = WorldMap3DObjectControl.Layer;
            foreach (Material material in renderer.Shared.OfType<Material>())
            {
                material.Set(s_fogNear, 500);
                material.Set(s_fogFar, 1200);
            }
        }
        return root.Add(new RoadMapBackground(root));
    }

    /// <param name="rotation">Degrees.</param>
    public void Look(Vector3 position, Vector3 rotation)
    {
        // The place takes the position and the camera's node the rotation, so either can change
        // without recomputing the other.
        _place.LocalPosition = position;
        Camera.Node.LocalEuler = rotation;
    }
}
