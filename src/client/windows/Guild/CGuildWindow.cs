namespace yxMobile;

/// <summary>The guilds of the player.</summary>
public sealed partial class CGuildWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_GUILD_WINDOW, "CGuildWindow")
{
    /// <summary>The player is back from a page about the guild.</summary>
    public void resumeOpenWeb() => NotBuilt.Yet();

    public bool m_isOpenLayer;

    /// <summary>Null while it is closed.</summary>
    public GuildWindow? m_guildWindow;
}
