using System.Collections;

namespace ScreenShot;

/// <summary>Takes the picture: asks first, hides all that is no part of it, saves, and says how it went.</summary>
public sealed partial class ScreenShotControl
{
    private const int Saved = 1510, NotSaved = 1511;
    private const float FreezeSeconds = 1, MessageSeconds = 3;

    private bool m_isSuccess, _isFrozen;

    public void OnClickShutter()
    {
        ChangeLogoAlpha(shouldTranslucent: false);
        CloseList();
        DisplayDialog(true);
        HideAllButton();
        m_log.Node.Active = false;
    }

    public void OnClickNo()
    {
        ChangeLogoAlpha(shouldTranslucent: true);
        DisplayDialog(false);
        UpdatePage();
    }

    public void OnClickYes()
    {
        m_dialog.Active = false; // the cross stays hidden: it is no part of the picture
        Begin(TakePicture);
    }

    /// <param name="seconds">Until the message begins to fade.</param>
    /// <param name="callback">When it is gone.</param>
    public void DrawSystemMessage(int index, float seconds, Action? callback = null) =>
        PhotoButtons.ShowAndFade(m_log, Util.getGameMessage(index), seconds, callback);

    private void DrawSystemMessage() => DrawSystemMessage(m_isSuccess ? Saved : NotSaved, MessageSeconds);

    private void DisplayDialog(bool show)
    {
        m_dialog.Active = show;
        m_crossPointer.Active = !show && !m_enableAR;
    }

    /// <summary>Runs outside the view, which may be closed meanwhile.</summary>
    private IEnumerator TakePicture()
    {
        yield return null; // the ripple of a quick click on the answer comes only at the end of its frame, and is no part of the picture
        ScreenCapture.Prepare();
        yield return Wait.EndOfFrame;
        bool isSaved = ScreenCapture.Capture();
        if (!this.Live())
        {
            yield break;
        }
        m_isSuccess = isSaved;
        HideAllButton();
        DisplayDialog(false);
        m_crossPointer.Active = false;
        _isFrozen = true;
        FrameTime.Scale = 0;
        yield return Wait.RealSeconds(FreezeSeconds);
        if (!_isFrozen || !this.Live())
        {
            yield break; // the mode was closed, and has let time go on
        }
        UpdatePage();
        m_crossPointer.Active = !m_enableAR;
        EndFreeze();
        DrawSystemMessage();
        m_isSuccess = false;
        ChangeLogoAlpha(shouldTranslucent: true);
    }

    private void EndFreeze()
    {
        if (_isFrozen)
        {
            _isFrozen = false;
            FrameTime.Scale = 1;
        }
    }
}
