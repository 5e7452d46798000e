using System.Collections;

namespace ScreenShot;

/// <summary>Takes the picture: hides all that is no part of it, asks whether to keep it, saves, and says how it went.</summary>
public sealed partial class ScreenShotControl
{
    private const int Saved = 1510, NotSaved = 1511;
    private const float FreezeSeconds = 1, MessageSeconds = 3;

    private bool m_isSuccess, _isFrozen;
    private byte[]? m_pixels;

    public void OnClickShutter()
    {
        ChangeLogoAlpha(shouldTranslucent: false);
        CloseList();
        HideAllButton();
        m_log.Node.Active = m_crossPointer.Active = false;
        Begin(TakePicture);
    }

    public void OnClickNo()
    {
        ForgetPicture();
        ChangeLogoAlpha(shouldTranslucent: true);
        DisplayDialog(false);
        UpdatePage();
    }

    public void OnClickYes()
    {
        m_dialog.Active = false; // the cross stays hidden: it is no part of the picture
        Begin(KeepPicture);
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

    /// <summary>The question shows what it asks about: the world behind it goes on. Runs outside the view, which may be closed meanwhile.</summary>
    private IEnumerator TakePicture()
    {
        yield return null; // the ripple of a quick click on the shutter comes only at the end of its frame, and is no part of the picture
        ScreenCapture.Prepare();
        yield return Wait.EndOfFrame;
        byte[] pixels = ScreenCapture.Read();
        if (this.Live())
        {
            m_still.Texture = new Texture(Screen.Width, Screen.Height, m_pixels = pixels) { Filter = TextureFilter.Point };
            m_still.Node.Active = true;
            DisplayDialog(true);
        }
    }

    private IEnumerator KeepPicture()
    {
        m_isSuccess = m_pixels is not null && ScreenCapture.Save(m_pixels, m_still.Texture!.Width, m_still.Texture.Height);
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
        ForgetPicture();
        UpdatePage();
        m_crossPointer.Active = !m_enableAR;
        EndFreeze();
        DrawSystemMessage();
        m_isSuccess = false;
        ChangeLogoAlpha(shouldTranslucent: true);
    }

    private void ForgetPicture()
    {
        m_still.Node.Active = false;
        Scene.Destroy(m_still.Texture);
        (m_still.Texture, m_pixels) = (null, null);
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
