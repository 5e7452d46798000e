namespace yxMobile;

/// <summary>What the options and other parts of the game decide for all characters.</summary>
public sealed partial class DrawObjectManager
{
    public enum SILHOUETTE_TYPE
    {
        SILHOUETTE, SOUL
    }

    private bool m_showShadow, m_dispEquipOther = true, m_dispSilhouette = true;
    private SILHOUETTE_TYPE m_silhouetteType;

    /// <summary>Seconds that a silhouette stays when its model is ready.</summary>
    private float m_silhouetteShowTime;

    /// <summary>The time in the zone counts, from the first image on.</summary>
    private bool m_enableProceedTime;

    /// <summary>Lifts every limit on the number of characters.</summary>
    public static bool NoLimitProcessFlag { get; set; }

    /// <summary>Call when the player's options have changed.</summary>
    public void TakeOptions(GameOptionDataSet options)
    {
        setCharaCreateMax(options.getCharaCreateMax());
        setDispEquipOther(options.isDispEquipOther());
        setShowShadow(options.isDrawShadow());
        setDispSilhouette(options.isDispSilhouette());
    }

    public bool isDispEquipOther() => m_dispEquipOther;

    public void setDispEquipOther(bool show) => m_dispEquipOther = show;

    public bool isShowShadow() => m_showShadow;

    public void setShowShadow(bool show) => m_showShadow = show;

    public bool isDispSilhouette() => m_dispSilhouette;

    public void setDispSilhouette(bool show) => m_dispSilhouette = show;

    public SILHOUETTE_TYPE getSilhouetteType() => m_silhouetteType;

    public void setSilhouetteType(SILHOUETTE_TYPE type) => m_silhouetteType = type;

    public void setSilhouetteShowTime(int sec) => m_silhouetteShowTime = sec;

    /// <summary>Characters take their light from the zone, so this changes nothing.</summary>
    public void setLight(int rgb, int type)
    {
    }

    public void changeTextureFilterMode(TextureFilter filterMode)
    {
        foreach (DrawObjectManagerObject dobj in m_charaList.m_list)
        {
            dobj.m_sprite?.setTextureFilterMode(filterMode);
        }
    }

    /// <summary>The people that the client has turned stay so for a while longer.</summary>
    public void updateLocalControlAll()
    {
        foreach (DrawObjectManagerObject dobj in m_charaList.m_list)
        {
            if (dobj.isNPC())
            {
                dobj.updateLocalControl();
            }
        }
    }

    /// <summary>For developers: shows where characters can be touched.</summary>
    public void ShowTouchCollision(bool show)
    {
        MainCameraUtil.setCameraMaskForTouchCollision(show);
        foreach (DrawObjectManagerObject dobj in m_charaList.m_list)
        {
            dobj.m_sprite?.ShowTouchCollision(show);
        }
        Game.m_myCharacter?.ShowTouchCollision(show);
    }
}
