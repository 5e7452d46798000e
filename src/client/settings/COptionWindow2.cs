using Data = yxMobile.GameOptionDataSet.SaveData;

namespace yxMobile;

/// <summary>The settings, in the world and where characters are chosen. Each change counts at once; all are stored when the window closes.</summary>
public sealed class COptionWindow2() : WindowLayer<OptionsView>(GameDataSet.CTRLMODE_OP_WINDOW, "OptionWindow")
{
    /// <summary>Opened in the world. Set it before opening.</summary>
    public bool m_isGameMain;

    private int _screenBefore;

    /// <summary>The view of the last opening, to be asked after it has closed.</summary>
    private OptionsView? _opened;

    public void cleanup() => closeLayer();

    /// <summary>Changes one option; the game follows at once.</summary>
    public void updateOptionValue(int id, int value)
    {
        if (Data.Find(id) is null)
        {
            return;
        }
        if (id == Data.ID_SIMPLE_MAP)
        {
            Options.setSimpleMap(value != 0);
        }
        else
        {
            Options.Set(id, value);
        }
        if (m_isGameMain)
        {
            TellWorld(id, value != 0);
        }
        Options.optionUpdated();
    }

    /// <param name="param">Bit 0: there is a menu to go back to.</param>
    protected override OptionsView Open(int param)
    {
        _screenBefore = Options.getScreenSetting();
        OptionsView view = OpenTemplate(OptionsView.Path);
        view.Window.HasBack = (param & 1) != 0;
        view.Changed += updateOptionValue;
        view.Show(inWorld: m_isGameMain);
        return _opened = view;
    }

    protected override void Closed()
    {
        Options.save(false);
        LocalNotify.clearAll();
        LocalNotify.setLocalNotifyAll();
        if (Options.getScreenSetting() != _screenBefore)
        {
            ResolutionSetting.SetScreenMode(Options.getScreenSetting());
        }
        if (m_isGameMain)
        {
            Game.m_MainUI.m_cameraDrag?.Reset();
            Game.m_MainUI.m_zoomDrag?.Reset();
            MainGame.rotateSetting(); // its buttons may stand elsewhere now
        }
        if (_opened is { WantsControlGuide: true })
        {
            Game.m_gameMenu.m_menuNavi.registerRudIzuOperation(RudIzuNaviControl.DispMode.All, "");
        }
        _opened = null;
    }

    private static void TellWorld(int id, bool on)
    {
        switch (id)
        {
            case Data.ID_CAMERA_SETTING or Data.ID_CAMERA_PITCH_SETTING:
                PlayerCamera.cameraReset();
                break;
            case Data.ID_WEATHER_EFFECT_ENABLE when on:
                Game.m_weather?.changeWeather();
                break;
            case Data.ID_WEATHER_EFFECT_ENABLE:
                Game.m_weather?.initialize();
                break;
            case Data.ID_FPV_MODE_ENABLE:
                Game.setFpvViewMode(on);
                break;
        }
    }
}
