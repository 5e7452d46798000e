namespace yxMobile;

/// <summary>The player's guild, or the way to found one.</summary>
public sealed class CGuildWindow() : WindowLayer<GuildWindow>(GameDataSet.CTRLMODE_GUILD_WINDOW, "CGuildWindow")
{
    /// <summary>Null while it is closed.</summary>
    public GuildWindow? m_guildWindow => View;

    /// <summary>The player is back from a page about the guild.</summary>
    public void resumeOpenWeb() => m_guildWindow?.isWebResume = true;

    /// <summary>The deposit needs to know that keys reach the window.</summary>
    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        m_guildWindow?.m_guildFundPaymentWindow.keyEventProceed(mkeyInput);
        return isOpenLayer();
    }

    /// <summary>Closes the window and leads to the menu.</summary>
    public void BackToMenu() => Back();

    protected override GuildWindow Open(int param)
    {
        GuildWindow view = OpenTemplate(GuildWindow.Path);
        view.initialize(Game.m_myStatus.isGuildInfo() ? GuildWindow.OpenMode.Info : GuildWindow.OpenMode.Create);
        return view;
    }
}
