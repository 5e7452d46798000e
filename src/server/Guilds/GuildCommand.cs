/*
 * Switches the player's membership in the guild that Guilds.Kept gives: a member leaves, anyone
 * else joins. With the word for an invitation, it has a master or vice master nearby invite the
 * player instead. Run returns false when it could do neither.
 */
namespace Server;

/// <summary>The quick way into the guild of the made-up players, or an invitation from one of them.</summary>
public sealed class GuildCommand : IChatCommand
{
    private const string Invitation = "invite";

    public string Usage => $"!guild [{Invitation}]";

    public Words Help => new("ギルドに入る・抜ける、さそってもらう", "joins or leaves the guild of the made-up players, or has them invite you", "加入或退出公會，或請對方邀請你");

    public bool Run(Character me, string argument)
    {
        LocalWorld world = me.Zone.World;
        Guild kept = Guilds.Kept(world);
        if (argument == Invitation)
        {
            // Plain members do not count, nor does anyone in another zone.
            Being? member = SmallTalk.Around(me).FirstOrDefault(one => one.Zone == me.Zone && Guilds.RoleOf(one) is GuildRole.Master or GuildRole.Vice);
            if (member is not null)
            {
                world.Feature<GuildInvitations>().Invite(member, me);
            }
            return member is not null;
        }
        // Refuses unknown arguments, and players of another guild, who would otherwise join a
        // second one.
        if (argument.Length > 0 || (Guilds.Of(me) is { } own && own != kept))
        {
            return false;
        }
        // Membership goes by account, so another character of a member's account leaves here
        // rather than joins.
        if (kept.Find(me.AccountId) is { } membership)
        {
            world.Feature<Guilds>().Leave(kept, membership, world);
            me.Player!.Inform(new Words("ギルドを抜けました。", "You have left the guild.", "你退出了公會。"));
        }
        else
        {
            Guilds.Join(kept, me);
            me.Player!.Inform(new Words("ギルドに入りました。", "You have joined the guild.", "你加入了公會。"));
        }
        return true;
    }
}
