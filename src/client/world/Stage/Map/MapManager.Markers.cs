/*
 * Walks the active nodes of a new map and turns the text after "NULL_I_" in their names into
 * settings of the scene and its cameras. mapSetting first puts fog, effects and far clip back to
 * their defaults, then lets ReadMarker and ReadName handle each node, and applies the far clip
 * last. If two markers set the same thing, the later node in the walk wins.
 */
namespace yxLibTest;

/// <summary>Marker nodes: their names hold the settings of sky, fog and camera for the whole map.</summary>
public sealed partial class MapManager
{
    private const string Marker = "NULL_I_";

    /// <summary>The active nodes of a tree, parents first.</summary>
    internal static IEnumerable<Node> ActiveNodes(Node root) => root.Active ? root.Children.SelectMany(ActiveNodes).Prepend(root) : [];

    /// <summary>Some markers count only on a node that is scaled to nothing.</summary>
    internal static bool IsFlattened(Node node) => node.LocalScale.X <= 1e-12f;

    private static void ReadSky(NameFields fields)
    {
        // Only the first letter of the field counts; any other letter leaves the sky camera as it
        // is.
        switch (fields[1])
        {
            case ['B', ..]:
                MainCameraUtil.SetSkyCameraClearFlags(ClearMode.Sky);
                break;
            case ['P', ..]:
                MainCameraUtil.SetSkyCameraClearFlags(ClearMode.Colour);
                break;
            case ['S', ..]:
                _ = fields.RequiredColour(2); // must be there, but the sky is black
                MainCameraUtil.SetSkyCameraClearFlags(ClearMode.Colour);
                MainCameraUtil.SetSkyCameraBackgroundColor(Colour.Black);
                break;
        }
    }

    private static void ReadFog(NameFields fields)
    {
        // In "NULL_I_FOG1_145_203_255_1000_10000" the colour starts at field 1, the start distance
        // is field 4 and the end is field 5. The new FogSettings has its fog on, which undoes the
        // switch-off in mapSetting.
        FogSettings fog = new() { m_fogColor = fields.RequiredColour(1), m_startDistance = fields.Required(4), m_endDistance = fields.Required(5) };
        fog.Apply();
        ModelBehaviour.SetMapFogParameter(fog.m_fogColor, fog.m_startDistance, fog.m_endDistance);
    }

    /// <summary>A marker that has too few fields counts as all zeros.</summary>
    private static NameFields OrZeros(NameFields fields, int count) =>
        fields.Count >= count ? fields : new(string.Join('_', Enumerable.Repeat(0, count)));

    private static void SwitchEffectsOff(MainCameraBehaviour? camera)
    {
        camera?.EnableEffectBloom(false);
        camera?.EnableEffectSunShafts(false);
    }

    private void mapSetting(Node map)
    {
        map.Get<ClipPlayer>()?.Wrap = WrapMode.Loop;
        MainCameraBehaviour? camera = MainCameraBehaviour.Find();
        SwitchEffectsOff(camera);
        SceneLook.Fog = false;
        m_NormalFarClip = UsualFarClip;
        // The array is taken before any node is read, because ReadName adds arrows and flares
        // below the nodes, and the walk must not run into them.
        foreach (Node node in ActiveNodes(map).ToArray())
        {
            if (node.Name.IndexOf(Marker, StringComparison.Ordinal) is >= 0 and int start)
            {
                // Text before the marker is ignored, so field 0 is the marker's word.
                ReadMarker(node, new(node.Name[(start + Marker.Length)..]), camera);
            }
            ReadName(node);
        }
        // Must follow the loop, as a CAM marker may have changed m_NormalFarClip.
        setCameraFarClip();
        Below<LightSource>(map).ForEach(static light => light.Mask |= 1 << MapLayers.AlwaysLit);
    }

    private void ReadMarker(Node node, NameFields fields, MainCameraBehaviour? camera)
    {
        // A word without any field after it matches no case and is ignored.
        switch (fields.Count > 1 ? fields[0] : "")
        {
            case "SKY":
                ReadSky(fields);
                break;
            case "CAM" when IsFlattened(node):
                m_NormalFarClip = (int)fields.Required(1);
                break;
            case "FOG1":
                ReadFog(fields);
                break;
            case "BGCOLOR":
                MainCameraUtil.SetSkyCameraBackgroundColor(OrZeros(fields, 4).RequiredColour(1));
                break;
            case "BLOOM":
                // "BLOOM_30_50" has three fields instead of seven, so even the 30 and 50 are
                // dropped and read as 0.
                fields = OrZeros(fields, 7);
                // Intensity and threshold are written in hundredths: 30 means 0.3.
                camera?.SetEffectBloom(
                    intensity: fields.Required(1) / 100,
                    threshold: fields.Required(2) / 100,
                    thresholdColor: fields.RequiredColour(3),
                    iterations: (int)fields.Required(6));
                break;
            case "SUNSHAFTS":
                fields = OrZeros(fields, 8);
                // The marker's own node is handed over as the sun, so its place in the map
                // matters.
                camera?.SetEffectSunShafts(
                    iterations: (int)fields.Required(1),
                    color: fields.RequiredColour(2),
                    blurRadius: fields.Required(5) / 100,
                    intensity: fields.Required(6) / 100,
                    maxRadius: fields.Required(7) / 100,
                    node);
                break;
        }
    }
}
