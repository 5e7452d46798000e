namespace Server;

/// <summary>What a member may do. The master does everything, a vice master invites and sends away.</summary>
public enum GuildRole
{
    None, Master, Vice, Member
}
