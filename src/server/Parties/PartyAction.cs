namespace Server;

/// <summary>Invites, removes, leaves, or asks for any party.</summary>
public sealed class PartyAction : IAction
{
    private const int Invite = 1, Remove = 2, Leave = 3, AnyParty = 5, NoParty = 6;

    /// <summary>Seconds until a made-up player has thought about it, and how many of them a quick party has.</summary>
    private const double Thinks = 1.2;
    private const int QuickCompanions = 2;

    /// <summary>Seconds for which a player who has asked for any party takes others who do.</summary>
    private const double Seeks = 60;

    private static readonly Words s_asked = new("{0}さんをパーティにさそいました。", "You have invited {0} to the party.", "你邀請了{0}加入隊伍。"),
        s_full = new("パーティがいっぱいです。", "The party is full.", "隊伍已滿。"),
        s_notLeader = new("リーダーだけがさそえます。", "Only the leader can invite.", "只有隊長可以邀請。"),
        s_taken = new("その人はもうパーティに入っています。", "That player is in a party already.", "對方已經有隊伍了。"),
        s_busy = new("相手はいま、手がはなせないようです。", "The player is busy right now.", "對方目前忙碌中。"),
        s_nobody = new("近くに組める人がいません。", "There is nobody near to join.", "附近沒有可以組隊的人。"),
        s_removed = new("パーティからはずされました。", "You were removed from the party.", "你被移出了隊伍。"),
        s_coming = new("いいよ、いこう！", "Sure, let's go!", "好啊，走吧！");

    public int Group => 0x100000;

    /// <summary>Whether somebody can be asked now. If not, the player hears why.</summary>
    public static bool CanInvite(Character me, Being other)
    {
        Words? reason = null;
        if (Party.Of(me) is { } party && (party.Leader != me || party.IsFull))
        {
            reason = party.Leader != me ? s_notLeader : s_full;
        }
        else if (Party.Of(other) is not null)
        {
            reason = s_taken;
        }
        else if (other.State<Membership>().InvitedBy is not null)
        {
            reason = s_busy;
        }
        if (reason is { } text)
        {
            me.Player!.Inform(text);
        }
        return reason is null;
    }

    public bool Do(Character me, ActionCommand command)
    {
        switch (command.Action)
        {
            case Invite when (command.Target ?? Elsewhere(me, command.TargetId)) is { Group: Being.Players } other && other != me:
                Ask(me, other, command.Parameter);
                return true;
            case Invite:
                me.Player!.Inform(ChatRequest.Gone);
                return true;
            case Remove when Party.Of(me) is { } party && party.Leader == me:
                Being member = party.Members.FirstOrDefault(member => member.Id == command.TargetId && member != me) ?? throw Fields.Bad("target");
                SendAway(party, member);
                (member as Character)?.Player?.Inform(s_removed);
                return true;
            case Leave when Party.Of(me) is { } party:
                SendAway(party, me);
                return true;
            case AnyParty:
                FindCompany(me);
                return true;
            case NoParty:
                me.State<Membership>().SeeksUntil = 0;
                return true;
            default:
                return command.Action is Remove or Leave;
        }
    }

    /// <summary>The search finds players of all zones.</summary>
    private static Being? Elsewhere(Character me, int id) => ChatRequest.People(me.Zone.World).FirstOrDefault(one => one.Id == id);

    /// <summary>Out of the party's recruitment too.</summary>
    private static void SendAway(Party party, Being member)
    {
        member.Zone.World.Feature<Recruitments>().Leave(member);
        party.Remove(member);
    }

    private static void Ask(Character me, Being other, int purpose)
    {
        if (!CanInvite(me, other))
        {
            return;
        }
        if (!Questions.MayAsk(me, other))
        {
            me.Player!.Inform(s_busy); // who is blocked reads the same as who asks too often
            return;
        }
        me.Player!.Inform(s_asked.Naming(other.Name));
        if (other is Character player)
        {
            Invitation.Send(me, player, purpose);
            return;
        }
        LocalWorld world = me.Zone.World;
        world.Feature<SmallTalk>().After(Thinks, world, () =>
        {
            if (me.Player is not null && Party.Join(me, other))
            {
                Speech.Say(other, new(ChatKind.Party, s_coming));
            }
        });
    }

    /// <summary>Who would come along in a quick party: the nearest who are free, from elsewhere when nobody is here.</summary>
    internal static Being[] CompanyFor(Character me) =>
        [.. SmallTalk.Around(me).Where(static one => Party.Of(one) is null).Take(QuickCompanions)];

    /// <summary>Players who ask at the same place get each other, then made-up ones.</summary>
    private static void FindCompany(Character me)
    {
        double now = me.Zone.World.Time;
        if (Party.Of(me) is null && me.Zone.World.Characters.Any(one => one != me && one.Zone == me.Zone && one.State<Membership>().SeeksUntil > now && Party.Join(one, me)))
        {
            return;
        }
        me.State<Membership>().SeeksUntil = now + Seeks;
        Being[] free = CompanyFor(me);
        if (free.Length == 0)
        {
            me.Player!.Inform(s_nobody);
        }
        Array.ForEach(free, one => Party.Join(me, one));
    }
}
