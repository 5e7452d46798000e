/*
 * Turns one waiting DialogData into a window and deals with the player's answer. Open records data
 * and window in _shown and _dialog, then sets colour, text, buttons, size and place. Buttons and
 * the ways to close lead to Answer, which closes the dialog, tells the server if it asked, and
 * opens storage or post on a yes.
 */
namespace yxMobile;

public sealed partial class CInfoDialogManager
{
    public const int MB_NONE = 0, MB_OK = 1, MB_YESNO = 2, MB_CUSTOM = 3;

    /// <summary>
    /// Single bits, joined with |. Has is true when at least one of the bits it is given is set.
    /// </summary>
    public const int DIALOG_FLAG_NONE = 0, DIALOG_FLAG_CENTER = 0x1, DIALOG_FLAG_AUTO_SIZE = 0x2, DIALOG_FLAG_CENTER_POS = 0x4, DIALOG_FLAG_NO_WAIT = 0x8,
        DIALOG_FLAG_ENABLE_CLOSE = 0x10, DIALOG_FLAG_WINDOW_TYPE = 0x20, DIALOG_FLAG_NPCTALK_POS = 0x40, DIALOG_FLAG_BTN_DELIVERY = 0x80,
        DIALOG_FLAG_FORCE_OPEN = 0x100, DIALOG_FLAG_OPEN_STORAGE = 0x200, DIALOG_FLAG_OPEN_POST = 0x400, DIALOG_FLAG_LEFT = 0x800;

    /// <summary>
    /// The button numbers are also what the server receives as the answer; -1 means closed without
    /// a button.
    /// </summary>
    private const int ClientOnly = 2001, NoButton = -1, Yes = 0, No = 1;
    private const int AtFoot = -180;
    private const int NearlyWhite = 230;

    /// <summary>Servers choose colours for a dark ground; on paper they are that much darker.</summary>
    private const float OnPaper = 0.55f;

    /// <summary>Units of the interface for one of the virtual screen.</summary>
    private static Vector2 Unit => UiRoot.ScreenSize / new Vector2(LayoutObject.VirtualScrWidth, LayoutObject.VirtualScrHeight);

    private void Open(DialogData data)
    {
        if (Dialog_confirm.CreateWindow() is not { Window: { } paper } dialog)
        {
            // Nothing is marked as shown here, so the next in line can still come.
            return;
        }
        (_shown, _dialog) = (data, dialog);
        paper.IsLeft = data.Has(DIALOG_FLAG_LEFT);
        // One part below 230 is enough to recolour: 255, 255, 200 becomes about 0.55, 0.55, 0.43.
        // Lighter colours leave the paper's own, since near white could not be read there.
        if (data is { r: < NearlyWhite } or { g: < NearlyWhite } or { b: < NearlyWhite })
        {
            paper.Message.Colour = paper.Detail.Colour = new(data.r / 255f * OnPaper, data.g / 255f * OnPaper, data.b / 255f * OnPaper, 1);
        }
        dialog.SetMessageText(Game is { m_enableZozavurView: true } ? ZozavurUtil.convertZozavurControlMessage(data.Message) : data.Message);
        if (data.btnType != MB_NONE)
        {
            // The delivery flag makes two buttons of whatever type has any; types other than
            // MB_YESNO otherwise get one.
            bool isQuestion = data.btnType == MB_YESNO || data.Has(DIALOG_FLAG_BTN_DELIVERY);
            Offer(dialog, Yes, isQuestion ? "MES_INDEX_DRAWLIB_03001" : "MES_INDEX_COMMON_CONFIRM_STR");
            if (isQuestion)
            {
                Offer(dialog, No, "MES_INDEX_DRAWLIB_03002");
            }
        }
        if (data.Has(DIALOG_FLAG_ENABLE_CLOSE))
        {
            dialog.SetCancelAction(() => Answer(NoButton));
            dialog.Node.Child("Dimmer")!.Get<Widget>()!.Click(() => Answer(NoButton));
        }
        if (data.defBtnIdx >= 0)
        {
            dialog.SetDefaultButton(data.defBtnIdx);
        }
        else
        {
            paper.FocusNoAnswer();
        }
        if (data.Has(DIALOG_FLAG_AUTO_SIZE))
        {
            paper.Least = Vector2.Min(SizeOf(data), UiRoot.ScreenSize - new Vector2(2 * Sizes.ScreenEdgePage));
        }
        // Comes last because PlaceOf reads the size of the paper, which depends on what was set
        // above.
        dialog.SetPosition(PlaceOf(data, paper));
    }

    /// <returns>Units of the interface; 0 where the sender names none.</returns>
    private static Vector2 SizeOf(DialogData data) => Unit * new Vector2(
        data.w > 0 ? LayoutObject.getAdjustPositionX(data.w) : 0, data.h > 0 ? LayoutObject.getAdjustPositionY(data.h) : 0);

    private static Vector3 PlaceOf(DialogData data, DialogFrame paper)
    {
        if (data.Has(DIALOG_FLAG_NPCTALK_POS))
        {
            return new(0, AtFoot, 0);
        }
        if (data.Has(DIALOG_FLAG_CENTER_POS) || data is { x: 0, y: 0 })
        {
            return default;
        }
        // The box that the sender thought of may be smaller than this one: both have the same middle.
        Vector2 screen = UiRoot.ScreenSize, unit = Unit, named = SizeOf(data);
        Widget ground = paper.Node.Get<Widget>()!;
        Vector2 size = new(ground.Width, ground.Height), free = (screen - size) / 2;
        Vector2 wanted = new(named.X > 0 ? named.X : size.X, named.Y > 0 ? named.Y : size.Y);
        // From an upper left corner to an offset from the middle, y upwards. With one unit per
        // point, a screen of 1000 x 600 and a box of 400 x 200 at 100, 50, x is 100 - 300 = -200
        // and y is 200 - 50 = 150.
        float x = data.x * unit.X + (wanted.X - screen.X) / 2, y = (screen.Y - wanted.Y) / 2 - data.y * unit.Y;
        // Keeps the paper on the screen. If it is larger than that, free is negative and both
        // limits become 0, which centres it and spares Clamp a minimum above its maximum.
        return new(Math.Clamp(x, Math.Min(-free.X, 0), Math.Max(free.X, 0)), Math.Clamp(y, Math.Min(-free.Y, 0), Math.Max(free.Y, 0)), 0);
    }

    private void Offer(Dialog_confirm dialog, int button, string label)
    {
        dialog.SetButtonText(button, Util.getGameMessageFromLabel(label));
        dialog.SetButtonAction(button, () =>
        {
            // Yes turns to the next page while there is one and answers after the last; No answers
            // from any page.
            if (button == No || !dialog.PageChangeNext(1)) // nobody agrees to pages that they have not seen
            {
                Answer(button);
            }
        });
    }

    private void Answer(int button)
    {
        if (_shown is not { } data)
        {
            return;
        }
        // Clears _shown, so data was taken before. A second press then finds nothing and cannot
        // answer twice.
        closeDialog();
        if (data.msgId > 0)
        {
            Requests.clientPlayerOnlyMessageResponse(data.msgId, button);
        }
        if (button == Yes && data.Has(DIALOG_FLAG_OPEN_STORAGE))
        {
            Game.openStorageWindow(0, 1);
        }
        if (button == Yes && data.Has(DIALOG_FLAG_OPEN_POST))
        {
            Game.openPostWindow(0, 0);
        }
    }

    public sealed record DialogData(int key, int dlgId, string Message, int btnType, int defBtnIdx, int wndType, int r, int g, int b,
        int flags, int x, int y, int w, int h, int msgId)
    {
        public bool Has(int flag) => (flags & flag) != 0;
    }
}
