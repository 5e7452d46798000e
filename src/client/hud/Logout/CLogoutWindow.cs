/*
 * Opens, drives and closes one LogoutWindowController as an exclusive layer. openLayer builds it
 * from its template and starts it, the key, server and damage calls are passed on to it, and
 * closeLayer destroys it and empties the field. The controller can also destroy its own node when
 * the player stays or the game leaves, so the calls passed on test Live() first.
 */
namespace yxMobile;

/// <summary>Leaves the world. An attack or the player stops it while the seconds run.</summary>
public sealed class CLogoutWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_LOGOUT, "LogoutWindow"), IBattleEffectObserver
{
    private LogoutWindowController? m_logoutWindowController;

    /// <summary>The request is on its way.</summary>
    public bool isLogoutWait => m_logoutWindowController.Live() && m_logoutWindowController.isLogoutWait;

    public override bool isOpenLayer() => m_logoutWindowController.Live() && m_logoutWindowController.IsOn;

    /// <param name="param">Not used.</param>
    public override bool openLayer(int param)
    {
        // A second call while the window lives changes nothing, so the running countdown does not
        // start again.
        if (m_logoutWindowController.Live())
        {
            return false;
        }
        m_logoutWindowController = ZQUITools.OpenPrefab(null, ZQResources.Load<Template>(LogoutWindowController.Path), addDepth: Sizes.WindowDepth)
            ?.Get<LogoutWindowController>();
        m_logoutWindowController?.Run();
        return m_logoutWindowController is not null;
    }

    public override void closeLayer()
    {
        // Node is read only from a live controller, since the field may still hold one that has
        // destroyed itself.
        Scene.Destroy(m_logoutWindowController.Live() ? m_logoutWindowController.Node : null);
        m_logoutWindowController = null;
    }

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => !m_logoutWindowController.Live() || m_logoutWindowController.keyEventProceed(mkeyInput);

    /// <summary>The server has let the player go.</summary>
    public void setLogoutCmdReceived(bool recv)
    {
        if (m_logoutWindowController.Live())
        {
            m_logoutWindowController.setLogoutCmdReceived(recv);
        }
    }

    public void cleanup() => closeLayer();

    public void cancelLogout() => closeLayer();

    public void startDamageMeEffect(int attackGroupId, int attackCharaId)
    {
        if (m_logoutWindowController.Live())
        {
            // The message goes first, because closeLayer gives up the controller.
            m_logoutWindowController.startDamageMeEffect(attackGroupId, attackCharaId);
            closeLayer();
        }
    }

    public void changeBattleMode(bool battle)
    {
    }

    public void startDamageTgtEffect()
    {
    }
}
