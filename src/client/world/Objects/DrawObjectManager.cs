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

    public int getCharaListNum() => NotBuilt.Yet<int>();

    public DrawObjectManagerObject? getCharaByIndex(int index) => NotBuilt.Yet<DrawObjectManagerObject?>();
}
