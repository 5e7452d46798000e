/*
 * Builds a dialog with two buttons from the current event data: one warps to the event, the other
 * closes. Open works out whether a warp is possible and sets text, buttons and focus to match.
 * Join reads the event data anew when pressed, closes the window and sends the request to the
 * server.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>Tells about the event that runs now, and leads there.</summary>
public sealed class CEventJoinWindow() : WindowLayer<Dialog_EventJoin>(GameDataSet.CTRLMODE_EVENT_JOIN_WINDOW, "EventJoinWindow")
{
    private const int NoWarp = -1;

    protected override Dialog_EventJoin Open(int param)
    {
        GameDataSet.EventDataSet about = Game.m_eventDataSet;
        bool mayWarp = about is { IsCanEventWarp: true, IsAllowEventWarpZone: true, AreaWarpID: not NoWarp, Name.Length: > 0 };
        // The first reason that fits is told: no event, then a zone that does not allow the warp,
        // then anything else that bars it.
        string state = about.Name.Length == 0 ? Texts.EVENT_NONE
            : !about.IsAllowEventWarpZone ? Texts.EVENT_NOT_FROM_HERE
            : !mayWarp ? Texts.EVENT_CLOSED
            : Texts.EVENT_ASK;
        Dialog_EventJoin dialog = Dialog_EventJoin.CreateWindow(once: false);
        dialog.SetMessageText(about.Name.Length == 0 ? state
            : $"{about.Name}\n{Texts.EVENT_UNTIL.Replace("<TIME>", about.EndTime.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture))}\n{state}");
        dialog.SetButtonText(0, Texts.EVENT_GO);
        dialog.SetButtonText(1, mayWarp ? Texts.EVENT_LATER : Texts.MES_INDEX_COMMON_CLOSE_STR);
        if (!mayWarp)
        {
            dialog.ButtonDisable(0);
        }
        dialog.SetButtonAction(0, Join);
        dialog.SetButtonAction(1, dialog.Close);
        // Focus goes to a button that works, which is the second one when the first is disabled.
        dialog.SetFocus(mayWarp ? 0 : 1);
        return dialog;
    }

    /// <summary>The event may have ended since the window opened.</summary>
    private void Join()
    {
        GameDataSet.EventDataSet about = Game.m_eventDataSet;
        View?.Close();
        // Only the warp id and the name are looked at again; if either is missing, nothing is sent
        // and the window has just closed.
        if (about.AreaWarpID == NoWarp || about.Name.Length == 0)
        {
            return;
        }
        Game.setAreaWarpInfo(about.AreaWarpID, about.Name, "", isJump: false);
        Vector3 at = Game.m_myPos.m_value;
        // The casts cut off the fraction towards zero, so a position of 12.9 is sent as 12.
        Requests.clientAreaWarpRequest(about.AreaWarpID, (int)at.X, (int)at.Y, (int)at.Z, flag: 1, korb: 0, isEventWarp: true);
    }
}
