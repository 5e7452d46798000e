/*
 * Gives developers a list whose rows bring up dialogs through CInfoDialogManager. Open keeps one
 * live window in m_instance, which the static methods work on. OnClickedItem tells the rows apart
 * by their texts; the rows for button type and flags move on to the next choice and then show the
 * dialog again through Repeat. StartDialog takes a typed description instead and fills what it
 * lacks from the present choice. Both ways end in ChangeInfoDialog, which adds a random colour and
 * the place.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>For developers: brings up the servers' notices and questions in every form, or one that the developer describes.</summary>
public sealed class GMInfoDialogTestWindow : SimpleMessageListWindow
{
    public const string Path = "prefabs/orvLUMO/GM/GMInfoDialogTestWindow";

    /// <summary>Comes back with the description that was typed.</summary>
    public const int TextGroup = 0x20110F01;

    private const int BTNTYPE_LENGTH = 4;
    private const int Width = 300, Height = 184, Top = 80;
    private const int CloseableAtOnce =
        CInfoDialogManager.DIALOG_FLAG_AUTO_SIZE | CInfoDialogManager.DIALOG_FLAG_NO_WAIT | CInfoDialogManager.DIALOG_FLAG_ENABLE_CLOSE;

    private static GMInfoDialogTestWindow? m_instance;

    /// <summary>
    /// m_flagIdx points into this list and is written in the dialog, so a tester can tell which
    /// entry is being shown.
    /// </summary>
    private readonly int[] m_flags =
    [
        CInfoDialogManager.DIALOG_FLAG_NONE,
        CInfoDialogManager.DIALOG_FLAG_AUTO_SIZE,
        CInfoDialogManager.DIALOG_FLAG_BTN_DELIVERY,
        CInfoDialogManager.DIALOG_FLAG_NPCTALK_POS,
        CloseableAtOnce,
        CInfoDialogManager.DIALOG_FLAG_AUTO_SIZE | CInfoDialogManager.DIALOG_FLAG_NO_WAIT | CInfoDialogManager.DIALOG_FLAG_OPEN_STORAGE,
        CInfoDialogManager.DIALOG_FLAG_AUTO_SIZE,
    ];

    private const int m_wndType = 0;

    private int m_btnType, m_flag, m_flagIdx;

    private GMInfoDialogTestWindow(Node root) : base(root, Texts.GM_DIALOGS_TITLE, "glyph_chat", dims: false)
    {
        m_convertGameMsg = false; // the rows are known by their texts
        RegisterMenu();
        Window.OnClose.Add(static () => Close());
    }

    private static CInfoDialogManager Dialogs => Game.m_InfoDlgMan;

    /// <summary>
    /// Reading this changes it: each read stores the next type, and 3 is followed by 0. Read it
    /// once for each click.
    /// </summary>
    private int NextBtnType => m_btnType = (m_btnType + 1) % BTNTYPE_LENGTH;

    /// <summary>
    /// Reading this moves the index on as well and stores the flags found there. The index starts
    /// at 0, so the first read gives entry 1; after the last entry comes entry 0.
    /// </summary>
    private int NextFlag => m_flag = m_flags[m_flagIdx = (m_flagIdx + 1) % m_flags.Length];

    public static void Open()
    {
        // A second call while the window is there changes nothing, so the choices made in it are
        // kept.
        if (!m_instance.Live())
        {
            m_instance = ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(true), ZQResources.Load<Template>(Path), addDepth: 1)?.Get<GMInfoDialogTestWindow>();
        }
    }

    public static void Close()
    {
        Scene.Destroy(m_instance?.Node);
        // Cleared at once, so that Open can bring up a new window without waiting for Destroyed.
        m_instance = null;
    }

    /// <summary>Queues a dialog while the tester is open.</summary>
    /// <param name="exParam">The text; before it, with colons between them: type of the buttons, of the window, and flags in hex.</param>
    public static void StartDialog(string exParam)
    {
        if (!m_instance.Live() || !Game.isMyPermissionDev)
        {
            return;
        }
        string text = Utilzq3d.urlDecode(exParam);
        Log.Info(text);
        // Every colon divides, also one inside the text. "1:0:0x0A:Hello" gives buttons 1, window
        // 0, flags 10 and the text "Hello"; "1:0x0A:Hello" leaves out the window, "1:Hello" the
        // flags too, and "Hello" takes everything from the tester.
        string[] parts = text.Replace("action_param_string=", "").Split(':');
        GMInfoDialogTestWindow tester = m_instance;
        int buttons = parts.Length > 1 ? Number(parts[0], NumberStyles.Integer, CInfoDialogManager.MB_OK) : tester.m_btnType;
        int window = parts.Length == 4 ? Number(parts[1], NumberStyles.Integer, 0) : m_wndType;
        // The flags stand just before the text, whether there are three parts or four. The 0x has
        // to go because HexNumber does not accept it; flags that cannot be read become 0xA.
        int flags = parts.Length > 2 ? Number(parts[^2].Replace("0x", ""), NumberStyles.HexNumber, 0xA) : tester.m_flag;
        // With more than four parts it is unclear what belongs to the text, so no dialog is shown.
        if (parts.Length <= 4)
        {
            tester.ChangeInfoDialog(buttons, window, flags, msgId: 0, parts[^1], isDebug: false);
        }
    }

    /// <summary>
    /// Writes the form with three parts that StartDialog reads; the type of the window is not in
    /// it.
    /// </summary>
    [Spare]
    public static string CreateDebugParams(CInfoDialogManager.DialogData dlg) => $"{dlg.btnType}:0x{dlg.flags:x8}:{dlg.Message}";

    /// <summary>
    /// Runs when the module is loaded, so the template is known under Path before Open can ask for
    /// it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new GMInfoDialogTestWindow(root)));

    protected override void Destroyed()
    {
        // Open may have stored a newer window by now, and that one has to stay.
        if (m_instance == this)
        {
            m_instance = null;
        }
    }

    protected override void OnClickedItem(int row)
    {
        base.OnClickedItem(row);
        // The dividing row has no case here, so a click on it brings up nothing.
        switch (m_messages[row])
        {
            case MenuTitle.Close:
                Dialogs.closeDialog();
                break;
            case MenuTitle.Test:
                Game.m_ActionParamInput.start(TextGroup, 0, hexMode: false, "", multiLine: true, forceSubmit: false, sendActEx: true, uintMode: false);
                break;
            case MenuTitle.Repeat:
                Repeat();
                break;
            case MenuTitle.BtnType:
                _ = NextBtnType;
                Repeat();
                break;
            case MenuTitle.Flags:
                _ = NextFlag;
                Repeat();
                break;
            case MenuTitle.Toolkit:
                CInfoDialogManager.UseToolkitDialog = !CInfoDialogManager.UseToolkitDialog;
                // The value was switched just before, so the notice tells the new one.
                Dialogs.startDialog(2001, $"{MenuTitle.Toolkit} = {CInfoDialogManager.UseToolkitDialog}", CInfoDialogManager.MB_OK, defBtnIdx: 0, m_wndType,
                    r: 255, g: 0, b: 0, CloseableAtOnce, x: 0, y: 0, w: 0, h: 0, msgId: 0);
                break;
            case MenuTitle.Example1:
                ShowExample(3000, Texts.STATUS_NOT_FALLEN, top: 180, height: 60);
                break;
            case MenuTitle.Example2:
                ShowExample(2000, GameDataSet.m_stOthrePlayerInfoNoTarget, Top, Height);
                break;
        }
        GameMenu.resetCharacterControllerEvent(); // or the click would move the character too
    }

    /// <summary>
    /// Gives the other value instead of an exception, since the text is typed by hand: "x" as the
    /// type of the window becomes 0.
    /// </summary>
    private static int Number(string text, NumberStyles style, int otherwise) =>
        int.TryParse(text, style, CultureInfo.InvariantCulture, out int number) ? number : otherwise;

    /// <summary>
    /// Unlike ChangeInfoDialog, this has a fixed colour, no flags and the first button as default,
    /// so an example looks the same each time.
    /// </summary>
    private static void ShowExample(int dialogId, string text, int top, int height) => Dialogs.startDialog(dialogId, text, CInfoDialogManager.MB_OK,
        defBtnIdx: 0, wndType: 0, r: 255, g: 255, b: 255, CInfoDialogManager.DIALOG_FLAG_NONE,
        (int)LayoutObject.getCenterPositionX(Width, true), top, Width, height, msgId: 0);

    /// <summary>
    /// The order matters only for the eye; a row can be moved without a change in OnClickedItem.
    /// </summary>
    private void RegisterMenu() => m_messages.AddRange([MenuTitle.Close, MenuTitle.Test, MenuTitle.Repeat, MenuTitle.Line, MenuTitle.BtnType,
        MenuTitle.Flags, MenuTitle.Toolkit, MenuTitle.Example1, MenuTitle.Example2]);

    private void Repeat() => ChangeInfoDialog(m_btnType, m_wndType, m_flag, msgId: 0, "", isDebug: true);

    /// <param name="isDebug">The text tells the values too.</param>
    private void ChangeInfoDialog(int btnType, int wndType, int flag, int msgId, string msg, bool isDebug)
    {
        // A question with two buttons gets either of them, 0 or 1, as its default by chance; other
        // types get the first.
        int button = btnType == CInfoDialogManager.MB_YESNO ? Random.Shared.Next(2) : 0;
        if (isDebug)
        {
            // A given text comes first and the values after it. Repeat passes an empty text, so
            // its dialog shows the values alone, with flags of 10 as 0x0000000a.
            msg = (msg.Length > 0 ? $"@n{msg}@n@n" : "")
                + $" btnType={btnType}@n defBtnIdx={button}@n wndType={wndType}@n flags=0x{flag:x8}@n flagIdx={m_flagIdx}";
        }
        // Next(256) gives 0 to 255, the full range of a colour part; a new colour each time also
        // shows that the dialog is a new one.
        Dialogs.startDialog(1000, msg, btnType, button, wndType, Random.Shared.Next(256), Random.Shared.Next(256), Random.Shared.Next(256), flag,
            (int)LayoutObject.getCenterPositionX(Width, true), Top, Width, Height, msgId);
    }

    /// <summary>The rows.</summary>
    private static class MenuTitle
    {
        /// <summary>
        /// These have to be constants to serve as case labels, and must differ from each other, as
        /// the text is all that tells the rows apart.
        /// </summary>
        public const string Close = "Close", Test = "Test", Repeat = "Repeat", Line = "-----", BtnType = "BtnType", Flags = "Flags";
        public const string Toolkit = nameof(CInfoDialogManager.UseToolkitDialog), Example1 = "Example1", Example2 = "Example2";
    }
}
