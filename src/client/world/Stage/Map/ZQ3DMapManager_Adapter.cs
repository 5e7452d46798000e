/*
 * Builds a zone from its downloads and owns the result until destroy. The method initialize checks
 * the downloads, takes down what an earlier call left, sets the small map's picture, has
 * MapManager build the model and sky, and lets BuildWalls make the wall mesh and the route grid
 * from the same cells. It holds a reference on the package from the end of the build until
 * ReleasePackage. The other methods mostly pass through to m_map and give a default or do nothing
 * while it is null.
 */
using yxLibTest;

namespace yxMobile;

/// <summary>Turns a zone's downloaded files into the drawn map, the picture of the small map, the walls and the grid for routes.</summary>
public sealed class ZQ3DMapManager_Adapter : IORV3DStageMap
{
    private const int Built = 1, NoMap = -1, NoPackage = -2, EmptyMinimap = -3, EmptyWalls = -4, OutOfMemory = -4, BuildFailed = -5, ShortWalls = -6;

    /// <summary>A wall file begins with its columns, its rows and a spare byte.</summary>
    private const int WallHeadSize = 3;

    /// <summary>
    /// The name under which the package reference is counted. Taking and giving back must use the
    /// same one.
    /// </summary>
    private const string Owner = nameof(ZQ3DMapManager_Adapter);

    private readonly ImageHolder m_minimapImage = new();
    private IDownloadResource? m_drMap;
    private MapManager? m_map;
    private AStarMap? m_astarMap;

    /// <param name="createSky">Not looked at: the package says whether there is a sky.</param>
    public int initialize(
        IDownloadResource? mapData, IDownloadResource? minimapData, IDownloadResource? mapWallData,
        bool createSky, ZoneInNotifyDataSet? zind, IProgressObserver obs)
    {
        if (mapData?.assetBundle is not { } package)
        {
            return mapData is null ? NoMap : NoPackage;
        }
        // A missing resource passes, as a zone may come without a picture. The pattern matches a
        // resource that is there but has no bytes. The wall check below works the same way.
        if (minimapData is { getbyte: null or [] })
        {
            return EmptyMinimap;
        }
        if (mapWallData is { getbyte: null or [] })
        {
            return EmptyWalls;
        }

        // A way into a zone that broke off after the build never reached the world, whose exit takes the map down.
        destroy();
        // Progress is polled between the heavy steps, as the build runs in one call.
        obs.poll();
        if (minimapData?.texture is { } picture)
        {
            picture.Filter = TextureFilter.Bilinear;
            m_minimapImage.setImage(picture, "minimap");
        }
        obs.poll();
        try
        {
            m_map = new();
            // The first asset whose name contains this text is the model. Without one, mapCreate
            // gets null in its place.
            string? model = package.AssetNames.FirstOrDefault(static name => name.Contains("prefab.prefab"));
            m_map.mapCreate(model is null ? null : package.Load<Node>(model), new(), scale: 1, rotation: 0, SkyOf(package), zind);
            obs.poll();
        }
        catch (Exception e)
        {
            // A failed build, which includes a "sky" of the wrong type, is logged and turned into
            // a result code. The half-built map is taken down here, so that m_map is null for the
            // other methods.
            Log.Exception("Building the zone", e);
            m_map?.destroy();
            m_map = null;
            return e is OutOfMemoryException ? OutOfMemory : BuildFailed;
        }
        obs.poll();

        m_drMap = mapData;
        m_drMap.incRefCounter(Owner);
        // The grid of the last zone must not outlive the change, and destroy does not clear it. A
        // zone without a wall file keeps null here and still counts as built.
        m_astarMap = null;
        if (mapWallData?.getbyte is { } walls && !BuildWalls(m_map, walls))
        {
            // The map stays up and the package stays held on this way out, until destroy releases
            // both.
            return ShortWalls;
        }
        ReleasePackage();
        return Built;
    }

    public void destroy()
    {
        // The sky's colour is cleared through the map, so this must come before the map goes.
        m_map?.clearSkyCameraBgColor();
        m_map?.destroy();
        m_map = null;
        ReleasePackage();
        // The texture is reached through the holder, so it goes before the holder is disposed.
        Scene.DestroyNow(m_minimapImage.m_image?.texture);
        m_minimapImage.dispose();
    }

    public bool draw()
    {
        m_map?.draw();
        return true;
    }

    public ImageHolder getMinimapRes() => m_minimapImage;

    public int getCreateErrorCount() => m_map?.getCreateErrorCount() ?? 0;

    public AStarMapInterface? getAstarMap() => m_astarMap;

    public void setCameraFarClip() => m_map?.setCameraFarClip();

    public Node? GetMapWallObject() => m_map?.mapWallObject;

    public void enableMapLight(bool enable) => m_map?.enableMapLight(enable);

    /// <summary>
    /// No flag is kept: the walls count as shown when a renderer is found below their node.
    /// </summary>
    public bool isDispMapWallHit() => GetMapWallObject()?.GetBelow<MeshRenderer>() is not null;

    public void setDispMapWallHit(bool disp)
    {
        if (GetMapWallObject() is not { } walls)
        {
            return;
        }
        foreach (Node piece in walls.Children)
        {
            if (disp)
            {
                piece.GetOrAdd<MeshRenderer>().Shared = [StandIn.Material];
            }
            else
            {
                Scene.DestroyNow(piece.Get<MeshRenderer>());
            }
        }
    }

    public bool addExitArrow(int areaWarpId, int exitArrowType, Vector3D pos, float rotate) =>
        m_map?.addExitArrow(areaWarpId, exitArrowType, pos, rotate) == true;

    /// <summary>
    /// The second load tells a missing sky, which gives null, from an asset of that name with
    /// another type, which throws.
    /// </summary>
    private static Material? SkyOf(AssetPackage package) => package.Load<Material>("sky")
        ?? (package.Load<object>("sky") is null ? null : throw new InvalidDataException("The zone's \"sky\" is no material."));

    /// <returns>False for a file that is cut short.</returns>
    private bool BuildWalls(MapManager map, byte[] file)
    {
        // Files longer than needed pass, and the rest is ignored. With 16 columns and 20 rows the
        // file needs 3 + 320 = 323 bytes. The product is an int, so two bytes cannot overflow it.
        if (file is not [byte columns, byte rows, _, ..] || file.Length < WallHeadSize + columns * rows)
        {
            return false;
        }
        byte[] cells = file.AsSpan(WallHeadSize, columns * rows).ToArray();
        Node walls = new("map_wall_collision");
        walls.Add<MapWallMesh>().Initialize(columns, rows, cells, MapLayers.Wall);
        map.addWallMesh(walls);
        if (map.mapWallObject is null)
        {
            Scene.DestroyNow(walls); // no map would take them down again
        }
        m_astarMap = new();
        m_astarMap.initialize(columns, rows, cells);
        return true;
    }

    /// <summary>
    /// Clearing the field makes a second call do nothing, so the reference is given back once,
    /// whether initialize or destroy comes first.
    /// </summary>
    private void ReleasePackage()
    {
        m_drMap?.decRefCounter(Owner);
        m_drMap = null;
    }
}
