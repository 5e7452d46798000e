using static Wire.ProtocolIds;

namespace Server;

/// <summary>Invites a newcomer to a first play that is free and guided. The client tells how far it has come.</summary>
public sealed class GachaLesson : IFeature, IGameRequest
{
    /// <summary>Then the menu has the gacha.</summary>
    private const int FromLevel = 9;

    private const int Ended = 0, Invited = 10, Waiting = 20, Played = 30;

    public int Id => CL_GACHA_TUTORIAL_STATUS_RESPONSE;

    public void Answer(ref MessageFields fields, Player player)
    {
        GachaAccount account = player.Roster.State<GachaAccount>();
        int state = fields.Number("state");
        account.HasReadInvitation |= state >= Invited;
        account.HasLearned |= state >= Played;
        if (state < Ended)
        {
            // The play has failed, which the client had already told as played. The next visit begins again while the free play is left.
            account.HasLearned = GachaKind.Find(GachaType.DressUp, GachaKind.Tutorial) is { } first && account.Of(first).Plays > 0;
            player.Send(SV_GACHA_TUTORIAL_STATUS_NOTIFY, static to => to.Number("state", Ended));
        }
    }

    /// <summary>The client forgets the invitation with each zone.</summary>
    public void Entered(Character character) => character.State<Invitation>().IsDue = true;

    public void LevelChanged(Character character) => character.State<Invitation>().IsDue = true;

    /// <summary>Nobody reads under attack.</summary>
    public void Step(LocalWorld world, float seconds)
    {
        foreach (Character me in world.GuidesNewcomers ? world.Characters : [])
        {
            if (me.State<Invitation>() is { IsDue: true } invitation && me.State<HateList>().IsEmpty)
            {
                invitation.IsDue = false;
                Invite(me);
            }
        }
    }

    private static void Invite(Character me)
    {
        if (me is { Level: >= FromLevel, Player: { } player }
            && player.Roster.State<GachaAccount>() is { HasLearned: false } account)
        {
            int state = account.HasReadInvitation ? Waiting : Invited; // its words cover the screen: once is enough
            player.Send(SV_GACHA_TUTORIAL_STATUS_NOTIFY, to => to.Number("state", state));
        }
    }

    [NotKept]
    private sealed class Invitation
    {
        public bool IsDue { get; set; }
    }
}
