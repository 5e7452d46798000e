namespace yxMobile;

/// <summary>Shows what the player did today, after the logout, and leads back to the title.</summary>
public sealed class CPlayDiaryWindow
{
    private ResultWindowController? m_resultWindowController;

    /// <summary>False in the frame of its opening: the key that led here must not close it.</summary>
    private bool _takesKeys;

    public void open()
    {
        m_resultWindowController = ResultWindowController.Open();
        _takesKeys = false;
        if (Game.m_emuratorFlag && BootOption.isAppPlatformTypeZQ())
        {
            Game.setMiniMailRecvNum(1); // an emulator has no mailbox to ask
        }
    }

    public void proceed() => _takesKeys = true;

    public void keyEventProceed(MultiKeyInput keys)
    {
        if (!_takesKeys)
        {
            return;
        }
        ResultWindowController? view = m_resultWindowController.Live() ? m_resultWindowController : null;
        if (view is not null && keys.oneCheckKey(DisplayKeyCode.KEY_SELECT))
        {
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Select);
            view.IsTapTitleButton = true;
        }
        if (view is null || view.IsTapTitleButton) // without a view there is no button to wait for
        {
            Guard.Run(this, nameof(CPlayDiaryWindow), static _ => Game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, nameof(CPlayDiaryWindow)));
        }
    }

    public void close()
    {
        ZQUITools.DestroyGameObject(m_resultWindowController);
        m_resultWindowController = null;
    }
}
