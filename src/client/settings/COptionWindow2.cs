using Data = yxMobile.GameOptionDataSet.SaveData;

namespace yxMobile;

/// <summary>The settings, in the world and where characters are chosen. Each change counts at once; all are stored when the window closes.</summary>
public sealed class COptionWindow2() : ExclusiveLayer(GameDataSet.CTRLMODE_OP_WINDOW, "OptionWindow"), IGameOptionObserver
{
    /// <summary>The window's old number of the weather, which others still use.</summary>
    private const int WeatherItem = 53;

    /// <summary>Opened in the world. Set it before opening.</summary>
    public bool m_isGameMain;

    public bool m_bOpenFlag;

    private OptionsView? _view;
    private int _screenBefore;
    private bool _ends, _returns;

    private static GameOptionDataSet? Options => Services.Find<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET);

    private static GameDataSet? Game => Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET);

    public void cleanup() => closeLayer();

    public override bool isOpenLayer() => m_bOpenFlag;

    /// <param name="param">Bit 0: there is a menu to go back to.</param>
    public override bool openLayer(int param)
    {
        if (Options is not { } options || ZQUITools.OpenPrefab(null, Template.Find(OptionsView.Path), once: true, addDepth: 1)?.Get<OptionsView>() is not { } view)
        {
            return false;
        }
        (_view, m_bOpenFlag, _ends, _returns, _screenBefore) = (view, true, false, false, options.getScreenSetting());
        view.Back.SetButtonActive((param & 1) != 0);
        view.Fill(options, updateOptionValue, returns => (_ends, _returns) = (true, returns));
        return true;
    }

    public override void closeLayer()
    {
        if (!m_bOpenFlag)
        {
            return;
        }
        m_bOpenFlag = false;
        ZQUITools.DestroyGameObject(_view);
        _view = null;
        Options?.save(false);
        LocalNotify.clearAll();
        LocalNotify.setLocalNotifyAll();
        if (Options?.getScreenSetting() is { } screen && screen != _screenBefore)
        {
            ResolutionSetting.SetScreenMode(screen);
        }
        if (m_isGameMain)
        {
            Services.Find<ModeGameMain>(INSTANCEID.GAMEMODE_GAMEMAIN)?.rotateSetting(); // its buttons may stand elsewhere now
        }
    }

    public override void exitLayer() => closeLayer();

    /// <param name="keys">May be null.</param>
    /// <returns>False when the window has ended; whoever opened it closes it.</returns>
    public override bool keyEventProceed(MultiKeyInput? keys)
    {
        if (_view.Live() && _view.CheckFocus() && keys?.oneCheckBack() == true)
        {
            (_ends, _returns) = (true, _view.Back.m_buttonList[0]?.Node.Active == true);
        }
        return m_bOpenFlag && !_ends;
    }

    public override bool proceed(float oneFrameSpeed) => m_bOpenFlag && !_ends;

    public override bool isReturnMenu() => _returns;

    /// <summary>Changes one option; the game follows at once.</summary>
    public void updateOptionValue(int item, int value)
    {
        int id = item == WeatherItem ? Data.ID_WEATHER_EFFECT_ENABLE : item;
        if (Options is not { } options || Data.Find(id) is null)
        {
            return;
        }
        if (id == Data.ID_SIMPLE_MAP)
        {
            options.setSimpleMap(value != 0);
        }
        else
        {
            options.Set(id, value);
        }
        if (m_isGameMain)
        {
            TellWorld(id, value != 0);
        }
        options.optionUpdated();
    }

    /// <summary>The window itself reads the options whenever it opens.</summary>
    public void optionUpdated()
    {
    }

    private static void TellWorld(int id, bool on)
    {
        InstanceManager instances = InstanceManager.getInstance();
        switch (id)
        {
            case Data.ID_CAMERA_SETTING or Data.ID_CAMERA_PITCH_SETTING:
                instances.getInstance<CameraController>(INSTANCEID.GAMEMODE_GAMEMAIN_CAMERAMOVE)?.cameraReset();
                break;
            case Data.ID_WEATHER_EFFECT_ENABLE when on:
                Game?.m_weather?.changeWeather();
                break;
            case Data.ID_WEATHER_EFFECT_ENABLE:
                Game?.m_weather?.initialize();
                break;
            case Data.ID_FPV_MODE_ENABLE:
                Game?.setFpvViewMode(on);
                break;
        }
    }
}
