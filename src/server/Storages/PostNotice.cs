namespace Server;

/// <summary>Tells who comes into the town that something lies at the post office; once each time the character plays.</summary>
public sealed class PostNotice : IFeature
{
    private const string Town = "town";

    private static readonly Words s_notice = new("郵便屋のフィーが、あなたあての荷物をあずかっています。", "Fee the Courier is holding something for you.",
        "郵差菲那裡有寄給你的東西。");

    public void Entered(Character character)
    {
        Told told = character.State<Told>();
        if (character.Zone.Key == Town && !told.IsTold && character.Roster.State<PostalStorage>().Bag.All.Any())
        {
            told.IsTold = true;
            character.Player?.Inform(s_notice);
        }
    }

    [NotKept]
    private sealed class Told
    {
        public bool IsTold { get; set; }
    }
}
