namespace yxMobile;

/// <summary>What can be seen, and how much of it.</summary>
public sealed partial class GameOptionDataSet
{
    /// <summary>0 portrait, 1 landscape, 2 as the device is held.</summary>
    public int getScreenSetting() => Number(SaveData.ID_SCREEN_SETTING);

    /// <summary>The most characters that are drawn.</summary>
    public int getCharaCreateMax() => Number(SaveData.ID_CHARA_CREATE_MAX);

    public void setCharaCreateMax(int value) => Set(SaveData.ID_CHARA_CREATE_MAX, value);

    /// <summary>The clothes of others.</summary>
    public bool isDispEquipOther() => Flag(SaveData.ID_DISP_EQUIP_OTHER);

    public bool isDrawShadow() => Flag(SaveData.ID_DRAW_SHADOW);

    /// <summary>A dark figure until the real one is there.</summary>
    public bool isDispSilhouette() => Flag(SaveData.ID_DISP_SILHOUETTE);

    public bool isEnableTextureFilter() => Flag(SaveData.ID_TEXTURE_FILTER_ENABLE);

    /// <summary>On, the camera sees as far as the map says; off, only what is near.</summary>
    public bool isSimpleMap() => Flag(SaveData.ID_SIMPLE_MAP);

    public bool isWeatherEffect() => Flag(SaveData.ID_WEATHER_EFFECT_ENABLE);

    /// <summary>Whose skills have effects: 0 the party's, 1 the own, 2 all.</summary>
    public int getSkillEffectTarget() => Number(SaveData.ID_SKILL_EFFECT_TARGET);

    /// <summary>0 over characters, 1 on the main screen, 2 both.</summary>
    public int getDispBuffIcon() => Number(SaveData.ID_DISP_BUFF_ICON);

    /// <summary>0 shown, 1 hidden but for the menu's mark, 2 hidden.</summary>
    public int getHUDType() => Number(SaveData.ID_HUD_TYPE);

    public bool isMiniMapOnInBattle() => Flag(SaveData.ID_MINI_MAP_ON_IN_BATTLE);

    /// <summary>The position beside the map.</summary>
    public bool isDispMapPos() => Flag(SaveData.ID_DISP_MAP_POS);

    /// <summary>Windows open with a movement.</summary>
    public bool isAnimation() => Flag(SaveData.ID_ANIMATION);

    /// <summary>Pictures of the items instead of icons.</summary>
    public bool isThumbnail() => Flag(SaveData.ID_THUMBNAIL);

    /// <summary>One notice less on the screen.</summary>
    public bool isOneLineLog() => Flag(SaveData.ID_ONE_LINE_LOG);

    /// <summary>Always on.</summary>
    public bool isDisp3dEffect() => true;

    /// <summary>The camera sees as far at once.</summary>
    public void setSimpleMap(bool on)
    {
        Set(SaveData.ID_SIMPLE_MAP, on);
        Services.Find<ZQ3DMapManager_Adapter>(INSTANCEID.STAGEMAP_MANAGER)?.setCameraFarClip();
    }
}
