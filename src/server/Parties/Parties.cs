namespace Server;

/// <summary>Keeps the parties of the world together: values are told each second, and companions come along into other zones.</summary>
public sealed class Parties : IFeature
{
    /// <summary>The client shows what has to do with recruitments.</summary>
    private const int Recruiting = 1 << 11;

    /// <summary>Seconds after which a player who is away loses the place.</summary>
    private const float Patience = 120;

    private static readonly Words s_gone = new("{0}さんがゲームからいなくなりました。", "{0} has left the game.", "{0}離開了遊戲。"),
        s_noAnswer = new("{0}さんがいなくなったので、招待は終わりました。", "{0} has gone, so your invitation has ended.", "{0}離開了，你的邀請已失效。");

    private float _untold;

    public int ClientFlags => Recruiting;

    /// <summary>Who gets the credit for a victory: a companion's blow counts for the player whom it follows.</summary>
    public static Being Credited(Being by) => by is Traveller && Party.Of(by)?.Players.FirstOrDefault(player => player.Zone == by.Zone) is { } player ? player : by;

    public void Entered(Character character)
    {
        character.State<Membership>().Away = 0;
        if (Party.Of(character) is not { } party)
        {
            return;
        }
        foreach (Traveller companion in party.Members.OfType<Traveller>().Where(_ => party.Leader == character))
        {
            companion.Follow(character);
        }
        party.Tell();
    }

    public void Leaving(Character character)
    {
        foreach (Character invited in character.Zone.World.Characters.Where(one => one.State<Membership>().InvitedBy == character))
        {
            invited.State<Membership>().InvitedBy = null;
            invited.Player!.Send(Wire.ProtocolIds.SV_PARTY_INVITE_INVITERLEAVE_NOTIFY, static to => to.Number("unused", 0));
        }
        (character.State<Membership>().InvitedBy as Character)?.Player?.Inform(s_noAnswer.Naming(character.Name));
        character.State<Membership>().InvitedBy = null;
    }

    public void LevelChanged(Character character)
    {
        foreach (Traveller companion in Party.Of(character) is { } party && party.Leader == character ? party.Members.OfType<Traveller>() : [])
        {
            companion.KeepUpWith(character);
        }
    }

    public void Gone(Character character) => Party.Of(character)?.Inform(s_gone, character);

    /// <summary>Nobody waits for it to come back, and its companions go home.</summary>
    public void Deleted(Character character) => Party.Of(character)?.Remove(character);

    public void Step(LocalWorld world, float seconds)
    {
        _untold += seconds;
        if (_untold < 1)
        {
            return;
        }
        foreach (Party party in world.Rosters.SelectMany(static roster => roster.All).Select(Party.Of).OfType<Party>().Distinct().ToArray())
        {
            foreach (Character absent in party.Members.OfType<Character>().Where(static one => one.Player is null).ToArray())
            {
                if ((absent.State<Membership>().Away += _untold) > Patience)
                {
                    party.Remove(absent);
                }
            }
            foreach (Character player in party.Members.Count > 1 ? party.Players : [])
            {
                PartyNews.SendValues(player, party.Members);
            }
        }
        _untold = 0;
    }
}
