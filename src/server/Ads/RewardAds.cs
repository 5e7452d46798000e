namespace Server;

/// <summary>Tells whoever comes into a zone which ads pay.</summary>
public sealed class RewardAds : IFeature
{
    public void Entered(Character character)
    {
        if (character.Player is { } player)
        {
            player.Roster.State<WatchedAds>().Tell(player);
        }
    }
}
