/*
 * Turns a message from the server into a dialog on the player's screen. ListenToDialogs registers
 * TakeQuestion, which reads the body field by field in the order sent, works out buttons and
 * window from the flag bits, and passes the lot to startDialog.
 */
namespace yxMobile;

/// <summary>What the server asks the player.</summary>
public sealed partial class RecvMessageMainGame
{
    private const int DialogWidth = 300, DialogHeight = 184;

    private void ListenToDialogs(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_PLAYERONLY_MESSAGE_NOTIFY, TakeQuestion);
    }

    /// <summary>A dialog for this player alone.</summary>
    private static void TakeQuestion(GameDataSet game, BinaryAdapter body)
    {
        const int dialogId = 1000, ownWindow = 0x20, twoButtons = 0x80, usualWindow = 13;
        int r = body.readInt32();
        int g = body.readInt32();
        int b = body.readInt32();
        body.skipInt32();
        int flags = body.readInt32();
        string message = body.readStringS();
        // These two stand at the end of the body and may be missing, so bytes left are checked
        // before either read; a body that stops at the message gives 0 for both.
        int id = body.leftSize() >= 1 ? body.readInt32() : 0, window = body.leftSize() >= 1 ? body.readInt16() : 0;
        (int buttons, int chosen) = (flags & twoButtons) != 0 ? (2, -1) : (1, 0);
        // Flags of 0xA0 carry both bits and give (2, -1) and the window the server named, while
        // flags of 0 give (1, 0) and window 13.
        game.m_InfoDlgMan.startDialog(dialogId, message, buttons, chosen, (flags & ownWindow) != 0 ? window : usualWindow, r, g, b, flags,
            (int)LayoutObject.getCenterPositionX(DialogWidth, true), (int)LayoutObject.getCenterPositionY(DialogHeight, true), DialogWidth, DialogHeight, id);
    }
}
