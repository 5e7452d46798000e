namespace yxMobile;

/// <summary>The map of the zone on the main screen, small or large.</summary>
public sealed partial class MiniMapNewControl : Behaviour
{
    public MiniMapType m_mapType;
    public bool m_isEnabledWorldMap;
    public bool m_isCloseLargeMap;

    public bool IsEnableMiniMap => NotBuilt.Yet<bool>();

    /// <summary>Makes the window from its template "MiniMap/WindowMiniMapNew".</summary>
    public static MiniMapNewControl? Open(Node parent) => NotBuilt.Yet<MiniMapNewControl?>();

    public void SetMiniMapTexture(Texture tex) => NotBuilt.Yet();

    public void SetType(MiniMapType type, bool enable) => NotBuilt.Yet();

    public void EnableMiniMap(bool f) => NotBuilt.Yet();

    public void TapMiniMapFrame() => NotBuilt.Yet();

    public void TapCloseBigMap() => NotBuilt.Yet();

    public void setTutorial(bool enable, string msg) => NotBuilt.Yet();

    public void SetUIScale(Vector3 scale, Vector3 normalScale) => NotBuilt.Yet();

    /// <summary>The pad's button on its switch.</summary>
    public GPadBtnBadge? m_switchPadIcon;
}
