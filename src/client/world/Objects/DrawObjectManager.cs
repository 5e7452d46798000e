namespace yxMobile;

/// <summary>The characters and things around the player.</summary>
public sealed partial class DrawObjectManager
{
    public bool m_showShadow;

    public void initialize(bool optLimitedGC, int cacheMax, int cacheMaxPC) => NotBuilt.Yet();

    public void setLight(int rgb, int type) => NotBuilt.Yet();

    public void addGroup(int groupViewId, int total, int oneSpriteInPalette) => NotBuilt.Yet();

    public void addObserver(IDrawObjectObserver observer) => NotBuilt.Yet();

    public void cleanUp() => NotBuilt.Yet();

    public void destroy() => NotBuilt.Yet();

    public DrawObjectManagerObject? getSelect() => NotBuilt.Yet<DrawObjectManagerObject?>();

    public bool isUserSelect() => NotBuilt.Yet<bool>();

    public void setSelect(int groupId, int characterId, bool userSelect) => NotBuilt.Yet();

    public DrawObjectManagerObject? getObject(int groupId, int characterId) => NotBuilt.Yet<DrawObjectManagerObject?>();

    /// <returns>Null when it is not shown.</returns>
    public DrawObjectManagerObject? getChara(int groupId, int characterId) => NotBuilt.Yet<DrawObjectManagerObject?>();

    /// <summary>The most characters that the server should tell of.</summary>
    public int getRequestCharaCreateMax() => NotBuilt.Yet<int>();

    /// <param name="resultY">The height of the ground; y when there is none.</param>
    /// <param name="noHitGround">Answers at once that y is the ground.</param>
    public static bool testHitGround(float x, float y, float z, out float resultY, bool checkGroundMesh, bool noHitGround)
    {
        resultY = y;
        return NotBuilt.Yet<bool>();
    }

    /// <param name="highMeshY">The height of what lies over the ground; y when there is nothing.</param>
    /// <returns>False when there is no ground; then both heights are y.</returns>
    public bool getHitGroundInfo(float x, float y, float z, out float groundY, out float highMeshY)
    {
        groundY = highMeshY = y;
        return NotBuilt.Yet<bool>();
    }

    public int getCharaListNum() => NotBuilt.Yet<int>();

    public DrawObjectManagerObject? getCharaByIndex(int index) => NotBuilt.Yet<DrawObjectManagerObject?>();
}
