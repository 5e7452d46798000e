/*
 * Opens the account windows from the character choice and carries them on until they are closed.
 * TapAccount puts the ACCOUNT mode on the menu stack, and FollowAccountWindows takes it off again.
 */
namespace mainMode;

/// <summary>The windows of the account. They take the place of the screen while one is open.</summary>
public sealed partial class ModeCharaSel2
{
    public void TapAccount()
    {
        if (m_mode == CHRSEL_MODE.SELECT)
        {
            CloseScreen();
            StartBackground.loadBgImage();
            PushMenu(CHRSEL_MODE.ACCOUNT);
            Game.m_accountDataOperationWindow.openLayer(0);
        }
    }

    public void TapAccountDelete() => Game.m_accountDataDeleteWindow.openLayer(0);

    private void FollowAccountWindows(GameDataSet game)
    {
        Follow(game.m_accountDataOperationWindow);
        Follow(game.m_accountDataDeleteWindow);
        // The deletion window can lie over the other, so the menu returns only when both are
        // closed.
        if (!game.m_accountDataOperationWindow.isOpenLayer() && !game.m_accountDataDeleteWindow.isOpenLayer())
        {
            PopMenu();
        }

        void Follow(ExclusiveLayer window)
        {
            // A false from either call closes the window; after a false from the keys, proceed is
            // not called.
            if (window.isOpenLayer() && !(window.keyEventProceed(m_keys) && window.proceed(game.m_oneFlameSpeed)))
            {
                window.closeLayer();
            }
        }
    }
}
