namespace Server;

/// <summary>The one guild there is, so that guild chat can be tried. All made-up players are in it.</summary>
public sealed class ChatGuild : IChatCommand
{
    public const string Id = "lamplighters";

    public static Words Name { get; } = new("灯り守", "Lamplighters", "守燈人");

    public string Usage => "!guild";

    public Words Help => new("ギルドに 入る・抜ける", "joins a guild to chat in, or leaves it", "加入或退出公會");

    public static bool Has(Being being) => being is Traveller || being.State<Membership>().IsMember;

    public bool Run(Character me, string argument)
    {
        me.State<Membership>().IsMember ^= true;
        me.IsChanged = true;
        me.Player!.Inform(Has(me)
            ? new Words("ギルドに 入りました。", "You have joined the guild.", "你加入了公會。")
            : new Words("ギルドを 抜けました。", "You have left the guild.", "你退出了公會。"));
        return true;
    }

    private sealed class Membership
    {
        public bool IsMember { get; set; }
    }
}
