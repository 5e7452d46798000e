namespace yxMobile;

/// <summary>Notices and questions of the servers that wait for the player, one after the other.</summary>
public sealed partial class CInfoDialogManager
{
    private readonly List<DialogData> _waiting = [];
    private readonly MarkerUtil _markers = MarkerUtil.WithDefaultActions();
    private Dialog_confirm? _dialog;
    private DialogData? _shown;
    private int _lastKey;

    /// <summary>Kept for developers who switch it; there is only one kind of dialog.</summary>
    public static bool UseToolkitDialog
    {
        get;
        set => field = Game is { isEnableGMDev: true } ? value : field;
    } = true;

    /// <summary>One is shown or waits.</summary>
    public bool IsDialogList => isOpenDialog() || _waiting.Count > 0;

    /// <param name="dlgId">Who asks; nothing depends on it.</param>
    /// <param name="defBtnIdx">Where keys begin; -1 for nowhere.</param>
    /// <param name="r">Colour of the text, 0 to 255 as the other two.</param>
    /// <param name="x">Upper left corner on the virtual screen; 0 and 0 for the middle.</param>
    /// <param name="w">0 for as large as the text.</param>
    /// <param name="msgId">Above 0 the server gets the answer.</param>
    /// <returns>A number for this dialog.</returns>
    public int startDialog(int dlgId, string message, int btnType, int defBtnIdx, int wndType, int r, int g, int b, int flags, int x, int y,
        int w, int h, int msgId)
    {
        _lastKey = _lastKey == int.MaxValue ? 1 : _lastKey + 1;
        var data = new DialogData(_lastKey, dlgId, message, btnType, defBtnIdx, wndType, r, g, b, flags, x, y, w, h, msgId);
        if (data.Has(DIALOG_FLAG_FORCE_OPEN))
        {
            closeDialog();
            _waiting.Insert(0, data);
        }
        else
        {
            _waiting.Add(data);
        }
        return data.key;
    }

    /// <param name="canClose">KEY_CLEAR or a tap beside it closes it too.</param>
    /// <param name="noWait">Not even guidance holds it back.</param>
    public int startClientOnlyDialog(string message, bool canClose, bool noWait) => startDialog(
        ClientOnly, message, MB_OK, 0, UI_ResourceManager.RS_WINDOW_TYPE_SMT1, 255, 255, 255,
        DIALOG_FLAG_AUTO_SIZE | (canClose ? DIALOG_FLAG_ENABLE_CLOSE : 0) | (noWait ? DIALOG_FLAG_NO_WAIT : 0), 0, 0, 0, 0, 0);

    public bool isOpenDialog() => _shown is not null;

    /// <summary>Ends the one that is shown. The others still come.</summary>
    public void closeDialog()
    {
        _dialog?.Close();
        (_dialog, _shown) = (null, null);
        _markers.reset();
    }

    /// <summary>Another character plays: nothing waits any more.</summary>
    public void cleanup()
    {
        closeDialog();
        _waiting.Clear();
    }

    public void proceed(float frameTime)
    {
        _markers.proceed(frameTime);
        if (_shown is not null && !_dialog.Live())
        {
            _shown = null; // the scene took it away
            _markers.reset();
        }
        if (_shown is null && _waiting.Count > 0 && (_waiting[0].Has(DIALOG_FLAG_NO_WAIT | DIALOG_FLAG_FORCE_OPEN) || !MustWait()))
        {
            DialogData next = _waiting[0];
            _waiting.RemoveAt(0);
            Open(next);
        }
    }

    public void keyEventProceed(MultiKeyInput keys, int ctrl = 0) => _dialog?.KeyInput(keys);

    /// <summary>The scene draws the dialog; this runs the effects of its page.</summary>
    public void draw(Graphics g, int glock = 0) => _markers.draw(g, glock, dcFlags: 0, _dialog?.GetNowText());

    /// <summary>The player looks at something else now.</summary>
    private static bool MustWait() =>
        (Game.m_AdventureNotifier.containsEffect(CAdventureNotifier.EFFECT_TYPE.QUEST_TARGET) || Game.m_gameMenu.m_menuNavi.enable);
}
