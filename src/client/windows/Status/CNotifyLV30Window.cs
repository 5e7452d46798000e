/*
 * Leads the player through two questions in a row: the notice of the next class, then the warp
 * itself. openLayer asks the first through Ask; its yes button runs AskToWarp, which asks the
 * second, and the yes button there runs Warp. _dialog and m_scene describe the question that is on
 * screen and change together in Ask and closeLayer.
 */
namespace yxMobile;

/// <summary>Tells that the character can take up the next class, and offers the warp to where that happens.</summary>
public sealed class CNotifyLV30Window() : ExclusiveLayer(GameDataSet.CTRLMODE_NOTIFY_LV30_WINDOW, "NotifyLV30Window")
{
    private const int AREA_WARP_ID = 10000000;

    private Dialog_NotifyLV30? _dialog;
    private Mode m_scene;

    public enum Mode
    {
        Non, Notify, Warp, End
    }

    public void initialize() => m_scene = Mode.Non;

    /// <summary>
    /// The pattern covers both modes before the &amp;&amp; applies. A no leaves m_scene as it is,
    /// so the state of the dialog has to be checked too.
    /// </summary>
    public override bool isOpenLayer() => m_scene is Mode.Notify or Mode.Warp && _dialog.Live();

    public override bool openLayer(int param)
    {
        if (isOpenLayer())
        {
            return false;
        }
        // In these zones the yes button is disabled and the other one reads as a plain close, so
        // the warp question can't be reached.
        bool inChallenge = Game.isChallengeMapZoneType_LW() || Game.isChallengeMapZoneType_BA();
        string notice = Texts.JOB_MASTERED.Replace("<CLASS>", GameDataSet.getClassName(Game.m_myClass, bFullName: true));
        Ask(Mode.Notify, notice, Texts.JOB_MASTERED_YES, inChallenge ? Texts.MES_INDEX_COMMON_CLOSE_STR : Texts.JOB_MASTERED_LATER, AskToWarp);
        if (inChallenge)
        {
            _dialog!.ButtonDisable(0);
        }
        return true;
    }

    /// <summary>A dialog that another window finds open goes too: it would stand there without a layer.</summary>
    public override void closeLayer()
    {
        if (_dialog.Live())
        {
            _dialog.Close();
        }
        (_dialog, m_scene) = (null, Mode.End);
    }

    private static void Warp()
    {
        // Sends the current position with the decimals cut off, then stops the automatic run and
        // resets the control.
        Vector3 at = Game.m_myPos.m_value;
        Requests.clientAreaWarpRequest(AREA_WARP_ID, (int)at.X, (int)at.Y, (int)at.Z, flag: 1);
        Attacks.stopAutoRun();
        Walker.resetControl(bResetTarget: true);
        Walker.saveCameraConfig();
    }

    private void AskToWarp() => Ask(Mode.Warp, Texts.JOB_MASTERED_WARP, Texts.JOB_MASTERED_WARP_YES, Texts.JOB_MASTERED_WARP_NO, Warp);

    private void Ask(Mode scene, string message, string yes, string no, Action onYes)
    {
        Dialog_NotifyLV30 dialog = Dialog_NotifyLV30.CreateWindow(once: false);
        (_dialog, m_scene) = (dialog, scene);
        dialog.SetMessageText(message);
        dialog.SetButtonText(0, yes);
        dialog.SetButtonText(1, no);
        // The handlers hold the local dialog, not the field, because onYes may put the next dialog
        // into _dialog. Closing comes first, so that the old question is gone before the new one
        // opens.
        dialog.SetButtonAction(0, () =>
        {
            dialog.Close();
            onYes();
        });
        dialog.SetButtonAction(1, dialog.Close);
        // The focus starts on the no button, so a hasty confirm does not accept.
        dialog.SetFocus(1);
    }
}
