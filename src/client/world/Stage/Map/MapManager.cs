namespace yxLibTest;

/// <summary>Puts the map of one zone into the scene, keeps it hidden until its first draw, and takes it down again. Main thread.</summary>
public sealed partial class MapManager
{
    private const string REF_NAME = nameof(MapManager);
    private const string ExitArrowTemplate = "effect/eff_map/eff_arrow_001a/eff_arrow_001a_prefab";
    private const int UsualFarClip = 6000, ShortFarClip = 1500;

    private static readonly List<Renderer> ms_renderersWork = new(100);

    private readonly List<LightSource> m_pushLightList = [];

    /// <summary>The package's materials whose shaders were changed. They get them back, as the package may serve the next visit too.</summary>
    private readonly Dictionary<Material, Shader> _shadersBefore = [];

    private Node? mapData, mapObject;
    private bool mapDrawFlag;
    private int m_NormalFarClip = UsualFarClip;

    public Node? mapWallObject { get; private set; }

    /// <param name="rotation">Degrees about the vertical axis.</param>
    /// <param name="zind">What stands on a player's land; null for other zones.</param>
    public void mapCreate(Node? map, Vector3D pos, float scale, float rotation, Material? skybox_mate, ZoneInNotifyDataSet? zind)
    {
        destroy();
        mapData = map;
        if (mapData is null)
        {
            return;
        }
        try
        {
            mapObject = mapData.CopyAsleep();
            mapObject.SetLocalPose(pos.getEngine(), Angles.ToRotation(new(0, rotation, 0)), new(scale));
            mapObject.EnterScene();
            Build(mapObject, skybox_mate, zind);
        }
        catch (Exception e) when (e is FormatException or InvalidDataException)
        {
            Log.Warning($"The map {mapData.Name} is only partly set up: {e.Message}");
        }
    }

    public void draw()
    {
        if (!mapDrawFlag)
        {
            setVisible(true, mapObject);
            mapDrawFlag = true;
        }
    }

    public void destroy()
    {
        if (mapData is null)
        {
            return;
        }
        destroyMaterials();
        Scene.DestroyNow(mapObject);
        mapData = mapObject = mapWallObject = null;

        // Else the zone's fog, light and glow would lie on whatever is shown next.
        SceneLook.Reset();
        SwitchEffectsOff(MainCameraBehaviour.Find());
    }

    [Spare]
    public void cleanup() => destroy();

    /// <summary>Faults in a map are logged, not counted.</summary>
    public int getCreateErrorCount() => 0;

    public void clearSkyCameraBgColor() => MainCameraUtil.SetSkyCameraBackgroundColor(Colour.Black);

    public void setCameraFarClip()
    {
        MainCameraUtil.setFarClip(!Options.isSimpleMap() ? ShortFarClip : m_NormalFarClip);
    }

    public void addWallMesh(Node wallMeshObj)
    {
        if (mapObject.Live())
        {
            wallMeshObj.SetParent(mapObject, keepWorld: true);
            mapWallObject = wallMeshObj;
        }
    }

    /// <summary>Switches off the map's lights, and later exactly those on again.</summary>
    public void enableMapLight(bool enable)
    {
        if (!enable && m_pushLightList.Count > 0)
        {
            return;
        }
        if (!enable)
        {
            mapObject?.CollectBelow(m_pushLightList);
            m_pushLightList.RemoveAll(static light => !light.Enabled);
        }
        foreach (LightSource light in m_pushLightList.Where(static light => light.Live()))
        {
            light.Enabled = enable;
        }
        if (enable)
        {
            m_pushLightList.Clear();
        }
    }

    /// <summary>One arrow for each warp, however often it is asked for.</summary>
    /// <param name="exitArrowType">All kinds look the same.</param>
    /// <param name="pos">In the game's space.</param>
    public bool addExitArrow(int areaWarpId, int exitArrowType, Vector3D pos, float rotate)
    {
        if (!mapObject.Live() || ZQResources.Load<Node>(ExitArrowTemplate, true) is not { } template)
        {
            return false;
        }
        Node arrows = mapObject.Child("ExitArrow") ?? new Node("ExitArrow", mapObject);
        string name = $"ExitArrow_{areaWarpId}";
        if (arrows.Child(name) is null)
        {
            Node arrow = template.Copy(arrows);
            arrow.Name = name;
            arrow.LocalPosition = new(-pos.getX(), pos.getY(), pos.getZ());
            arrow.LocalEuler = new(0, rotate, 0);
        }
        return true;
    }

    private static List<T> Below<T>(Node? root, bool inactiveToo = false) where T : class
    {
        List<T> found = [];
        root?.CollectBelow(found, inactiveToo);
        return found;
    }

    private static void setVisible(bool f, Node? objdata)
    {
        if (!objdata.Live())
        {
            return;
        }
        objdata.CollectBelow(ms_renderersWork);
        foreach (Renderer renderer in ms_renderersWork)
        {
            if (!renderer.Name.ContainsNoCase("_col") && !renderer.Name.ContainsNoCase("_disable_renderer"))
            {
                renderer.Enabled = f;
            }
        }
        ms_renderersWork.Clear();
        setSkyBoxFlag(isDrawSkyBox());
    }

    /// <summary>How the sky's camera clears while the sky shows: a map with a sphere of its own needs no painted sky behind it.</summary>
    private static ClearMode SkyClearMode => Scene.FindTag(EngineUtil.Tag.skysphere) is null ? ClearMode.Sky : ClearMode.Colour;

    private static bool isDrawSkyBox() => MainCameraUtil.GetSkyCameraClearFlags() == SkyClearMode;

    private static void setSkyBoxFlag(bool draw)
    {
        if (Scene.FindTag(EngineUtil.Tag.sky) is { } sky)
        {
            Below<Renderer>(sky, inactiveToo: true).ForEach(renderer => renderer.Enabled = draw);
            MainCameraUtil.SetSkyCameraClearFlags(draw ? SkyClearMode : ClearMode.Colour);
        }
    }

    private void Build(Node map, Material? sky, ZoneInNotifyDataSet? zind)
    {
        ShaderUtil.ReplaceShader(map);
        MapBehaviour settings = map.Get<MapBehaviour>() ?? throw new InvalidDataException($"Its root has no {nameof(MapBehaviour)}.");
        MainCameraUtil.SetSkyCameraClearFlags(settings.skyBoxCameraClearFlags);
        SceneLook.Sky = sky ?? SceneLook.Sky;
        SceneLook.Mood = settings.mood;
        clearSkyCameraBgColor();
        ModelBehaviour.CharaAmbient.SetMapCollider();
        if (map.GetBelow<MapBehaviourPORV>() is null)
        {
            SceneLook.Ambient = SceneLook.PlainAmbient;
        }
        else
        {
            MainCameraUtil.SetSkyCameraBackgroundColor(settings.skyBoxBackGroundColor);
        }
        createLandObject(zind, map);
        mapSetting(map);
        setVisible(false, map);
        mapDrawFlag = false;
        foreach (Renderer renderer in Below<Renderer>(map, inactiveToo: true))
        {
            if (renderer.Shared is [{ Shader.Name: "MapAlphaCutout" } material, ..])
            {
                ChangeShader(material, "MapAlphaCO2");
            }
        }
    }

    private void ChangeShader(Material shared, string shader)
    {
        _shadersBefore.TryAdd(shared, shared.Shader);
        ShaderUtil.Swap(shared, shader);
    }

    /// <summary>The copies that renderers made for themselves; the shared ones belong to the package.</summary>
    private void destroyMaterials()
    {
        foreach (Renderer renderer in Below<Renderer>(Scene.FindTag(EngineUtil.Tag.sky)).Concat(Below<Renderer>(mapObject.Live() ? mapObject : null)))
        {
            Array.ForEach(renderer.Own, Scene.DestroyNow);
        }
        foreach ((Material material, Shader shader) in _shadersBefore)
        {
            material.Shader = shader;
        }
        _shadersBefore.Clear();
    }
}
