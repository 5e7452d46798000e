/*
 * Picks the first from SmallTalk.Around who is in the player's zone and no friend yet, and applies
 * in their name through Applications.Make, so the usual checks and messages follow.
 */
namespace Server;

/// <summary>Somebody wants to be the player's friend.</summary>
public sealed class BefriendCommand : IChatCommand
{
    public string Usage => "!befriend";

    public Words Help => new("だれかがフレンドを申しこむ", "somebody asks to be your friend", "有人向你提出好友申請");

    public bool Run(Character me, string argument)
    {
        if (SmallTalk.Around(me).FirstOrDefault(one => one.Zone == me.Zone && !Friendships.Are(me, one)) is { } traveller)
        {
            me.Zone.World.Feature<Applications>().Make(traveller, me);
        }
        return argument.Length == 0;
    }
}
